// The measuring tape: marks 1 to 10 that lie over the coloured fill, and its metal ends. One mark is one star.
import { colours as c, defs, gradient, picture, rectangle } from '../svg.mjs';

const upright = 52, lying = 88;  // from mark to mark

const digit = (x, y, text, size) =>
  `<text x="${x}" y="${y}" font-family="Manrope" font-weight="800" font-size="${size}" text-anchor="middle" ` +
  `fill="${c.ink}">${text}</text>`;

function marks(draw, label) {
  const lines = Array.from({ length: 49 }, (_, i) => {
    const big = (i + 1) % 5 === 0;
    return draw((i + 1) / 5, big ? 22 : 11, big ? 0.8 : 0.38);
  });
  const digits = Array.from({ length: 9 }, (_, i) => label(i + 1));
  return lines.join('') + digits.join('');
}

const metal = [[0, '#fbf9fd'], [0.5, '#b9b1c4'], [1, '#8e8499']];
const rivet = (x, y) => `<circle cx="${x}" cy="${y}" r="5" fill="${c.ink}" opacity=".5"/>`;

export default [
  picture('tape-marks-v', 64, 10 * upright, '', marks(
    (at, length, opacity) =>
      `<rect x="0" y="${(10 - at) * upright - 1.5}" width="${length}" height="3" rx="1.5" fill="${c.ink}" opacity="${opacity}"/>`,
    (number) => digit(41, (10 - number) * upright + 8, number, 22))),
  picture('tape-marks-h', 10 * lying, 64, '', marks(
    (at, length, opacity) =>
      `<rect x="${at * lying - 1.5}" y="0" width="3" height="${length}" rx="1.5" fill="${c.ink}" opacity="${opacity}"/>`,
    (number) => digit(number * lying, 50, number, 26))),
  picture('tape-end-v', 76, 30, '',
    defs(gradient('metal', metal).replace('x2="0" y2="1"', 'x2="1" y2="0"')),
    rectangle(0, 3, 76, 27, 8, '#6b6178'), rectangle(0, 0, 76, 26, 8, 'url(#metal)'), rivet(38, 13)),
  picture('tape-end-h', 30, 82, '',
    defs(gradient('metal', metal)),
    rectangle(0, 3, 30, 79, 8, '#6b6178'), rectangle(0, 0, 30, 78, 8, 'url(#metal)'), rivet(15, 39)),
];

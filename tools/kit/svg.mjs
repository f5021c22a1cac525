// What the drawings of the kit share: the palette and a few shapes.
import { readFileSync } from 'fs';

// The colours of assets/look/colours.json by name.
export const colours = JSON.parse(readFileSync(new URL('../../assets/look/colours.json', import.meta.url), 'utf8'));

// A gradient for <defs>, from top to bottom; stops are [offset, colour, opacity].
export const gradient = (id, stops) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">` +
  stops.map(([offset, colour, opacity = 1]) =>
    `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`).join('') +
  '</linearGradient>';

export const defs = (...content) => `<defs>${content.join('')}</defs>`;

export const rectangle = (x, y, width, height, radius, fill) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

export const circle = (x, y, radius, fill) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

// A five-pointed star as path data.
export function star(x, y, outer, inner) {
  const corners = Array.from({ length: 10 }, (_, i) => {
    const angle = -Math.PI / 2 + (i * Math.PI) / 5;
    const radius = i % 2 ? inner : outer;
    return `${(x + radius * Math.cos(angle)).toFixed(1)} ${(y + radius * Math.sin(angle)).toFixed(1)}`;
  });
  return `M${corners.join('L')}Z`;
}

// A picture of the kit. Slices are the margins that do not stretch, as "left right top bottom" in pixels.
export const picture = (name, width, height, slices, ...content) =>
  ({ name, width, height, slices, content: content.join('') });

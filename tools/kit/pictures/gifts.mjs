// Gift boxes, closed and open, and the heaps of coins and diamonds that come out of them.
import { circle, colours as c, defs, gradient, picture, rectangle } from '../svg.mjs';
import rewards from './rewards.mjs';

const path = (data, fill, more = '') => `<path d="${data}" fill="${fill}" ${more}/>`;
const line = (data, colour, width, more = '') =>
  path(data, 'none', `stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ${more}`);
const group = (transform, ...content) => `<g transform="${transform}">${content.join('')}</g>`;
const mirrored = (...content) => content.join('') + group('translate(400 0) scale(-1 1)', ...content);
const shadow = (x, y, width) => `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${width / 9}" fill="${c.ink}" opacity=".14"/>`;
const twinkle = (x, y, size, fill = '#fff') =>
  group(`translate(${x} ${y}) scale(${size / 32})`, path('M0-32Q4-4 32 0Q4 4 0 32Q-4 4-32 0Q-4-4 0-32Z', fill));

// --- Boxes. Paper and ribbon are three colours each: light, plain, dark ---

const shades = (name) => [c[`${name}-hi`], c[name], c[`${name}-lo`]];
const paints = (paper, ribbon) => defs(
  gradient('paper', [[0, paper[0]], [1, paper[1]]]), gradient('ribbon', [[0, ribbon[0]], [1, ribbon[1]]]),
  gradient('light', [[0, '#fff6d0', 0], [1, '#fff6d0', 0.6]]));

const dots = [[96, 246], [142, 278], [96, 310], [142, 338]].map(([x, y]) => circle(x, y, 8, '#ffffff80'));
const stitch = (data) => line(data, '#fff', 4, 'stroke-dasharray="9 11" opacity=".8"');

const body = (paper, ribbon) => [
  shadow(200, 378, 164),
  rectangle(66, 200, 268, 178, 26, paper[2]), rectangle(66, 190, 268, 176, 26, 'url(#paper)'),
  mirrored(...dots),
  rectangle(170, 190, 60, 188, 0, ribbon[2]), rectangle(170, 190, 60, 176, 0, 'url(#ribbon)'), stitch('M200 204V358'),
].join('');

const lid = (paper, ribbon) => [
  mirrored(
    path('M196 140C170 76 118 36 92 66C68 96 100 146 196 146Z', ribbon[2]),
    path('M196 132C170 68 118 28 92 58C68 88 100 138 196 138Z', 'url(#ribbon)'),
    path('M184 128C164 96 134 76 122 88C114 102 140 124 184 128Z', ribbon[2], 'opacity=".75"'),
    line('M100 72Q108 56 126 62', '#fff', 6, 'opacity=".7"')),
  rectangle(46, 146, 308, 68, 22, paper[2]), rectangle(46, 136, 308, 68, 22, 'url(#paper)'),
  line('M70 154H132', '#fff', 8, 'opacity=".8"'),
  rectangle(166, 136, 68, 78, 0, ribbon[2]), rectangle(166, 136, 68, 68, 0, 'url(#ribbon)'), stitch('M200 166V200'),
  rectangle(172, 108, 56, 50, 20, ribbon[2]), rectangle(172, 102, 56, 48, 20, 'url(#ribbon)'),
].join('');

const box = (closed, open, paper, ribbon) => [
  picture(closed, 400, 400, '', paints(paper, ribbon), body(paper, ribbon),
    rectangle(66, 208, 268, 20, 0, `${c.ink}22`), lid(paper, ribbon), twinkle(338, 92, 24), twinkle(52, 262, 15)),
  picture(open, 400, 400, '', paints(paper, ribbon),
    path('M92 200L30 20H370L308 200Z', 'url(#light)'),
    path('M70 210L94 170H306L330 210Z', paper[2], `stroke="${paper[2]}" stroke-width="4" stroke-linejoin="round"`),
    path('M90 200L104 180H296L310 200Z', '#fff3c4'), body(paper, ribbon),
    line('M84 198H316', '#fff', 6, 'opacity=".7"'), twinkle(62, 110, 20), twinkle(346, 76, 26)),
  picture(`${open}Lid`, 400, 400, '', paints(paper, ribbon), lid(paper, ribbon)),
];

// --- Heaps ---

const drawing = (name) => rewards.find((one) => one.name === name).content;
const piece = (name) => (x, y, size, turn = 0) =>
  group(`translate(${x} ${y}) rotate(${turn}) scale(${size / 128}) translate(-64 -64)`, drawing(name));
const coin = piece('coin');
const diamond = piece('diamond');

// Coins that lie on each other, seen from the side.
const pile = (x, y, count) => Array.from({ length: count }, (_, i) => group(`translate(${x + (i % 2) * 6 - 3} ${y - i * 22})`,
  path('M-58 0V18A58 22 0 0 0 58 18V0Z', '#d98a12'), line('M-38 22V30M-14 27V35M14 27V35M38 22V30', '#b96c0b', 4),
  '<ellipse rx="58" ry="22" fill="#ffd863"/><ellipse cy="1" rx="41" ry="14" fill="#f6ab22"/>',
  ...[[-12, -3], [12, -3], [-12, 6], [12, 6]].map(([across, down]) =>
    `<ellipse cx="${across}" cy="${down}" rx="7" ry="3" fill="#9a5a08"/>`))).join('');

const heap = (name, ...content) => picture(name, 400, 320, '', ...content);
const grey = (name) => picture(`${name}-off`, 400, 320, '',
  defs('<filter id="grey"><feColorMatrix type="saturate" values=".08"/></filter>'),
  `<g filter="url(#grey)" opacity=".6">${heaps.find((one) => one.name === name).content}</g>`);

const heaps = [
  heap('coins-few', pile(148, 256, 3), coin(250, 214, 170, 12), twinkle(330, 124, 22, c['tape-hi'])),
  heap('coins-many', pile(200, 216, 8), pile(96, 252, 5), pile(304, 252, 3), coin(204, 226, 156, -10),
    twinkle(316, 112, 26, c['tape-hi']), twinkle(84, 88, 16, c['tape-hi'])),
  heap('diamonds-one', diamond(200, 176, 250), twinkle(304, 84, 30), twinkle(96, 220, 16, c['aqua-hi'])),
  heap('diamonds-few', diamond(132, 220, 160, -18), diamond(244, 192, 220, 10), twinkle(332, 104, 26, c['aqua-hi'])),
  heap('diamonds-many', diamond(96, 226, 150, -22), diamond(304, 226, 150, 22), diamond(200, 170, 250),
    twinkle(296, 76, 30, c['aqua-hi']), twinkle(70, 118, 18, c['aqua-hi'])),
  heap('riches', pile(170, 216, 8), pile(82, 254, 4), diamond(290, 186, 200, 14), coin(186, 234, 140, -10),
    twinkle(320, 66, 24, c['aqua-hi']), twinkle(66, 112, 18, c['tape-hi'])),
];

export default [
  ...box('Gift_SilverShine2', 'Gift_SilverOpen', ['#f6f2fb', '#cfc6e2', '#a196bd'], shades('peony')),
  ...box('Gift_GoldShine2', 'Gift_GoldOpen', shades('tape'), shades('iris')),
  ...box('Gift_Peony', 'Gift_PeonyOpen', shades('peony'), shades('tape')),
  ...box('Gift_Jade', 'Gift_JadeOpen', shades('jade'), ['#ffffff', c['blush-deep'], c['lip-deep']]),
  ...box('Gift_Iris', 'Gift_IrisOpen', shades('iris'), shades('aqua')),
  ...heaps, grey('coins-many'), grey('diamonds-many'),
  picture('twinkle', 64, 64, '', twinkle(32, 32, 32)),
  picture('snippet', 32, 20, '', rectangle(1, 1, 30, 18, 6, '#fff')),
];

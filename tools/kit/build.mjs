// Draws the pictures of the interface: node build.mjs --out FOLDER --work FOLDER
//
// The out folder receives <name>.png, icons/<name>.png and kit.json, which lists each picture with its size and its
// slices. The work folder keeps the icon sets that npm installs.
import { execFile, execFileSync } from 'child_process';
import { copyFileSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'fs';
import { availableParallelism } from 'os';
import { parseArgs, promisify } from 'util';
import { icons } from './icons.mjs';
import buttons from './pictures/buttons.mjs';
import games from './pictures/games.mjs';
import gifts from './pictures/gifts.mjs';
import hand from './pictures/hand.mjs';
import levels from './pictures/levels.mjs';
import mentor from './pictures/mentor.mjs';
import panels from './pictures/panels.mjs';
import promotions from './pictures/promotions.mjs';
import results from './pictures/results.mjs';
import rewards from './pictures/rewards.mjs';
import shapes from './pictures/shapes.mjs';
import tape from './pictures/tape.mjs';

const { out, work } = parseArgs({ options: { out: { type: 'string' }, work: { type: 'string' } } }).values;

function installIconSets() {
  mkdirSync(work, { recursive: true });
  const wanted = readFileSync(new URL('package.json', import.meta.url), 'utf8');
  let installed = '';
  try {
    installed = readFileSync(`${work}/installed.json`, 'utf8');
  } catch {}
  if (installed === wanted) return;
  writeFileSync(`${work}/package.json`, wanted);
  execFileSync('npm', ['install', '--no-audit', '--no-fund', '--no-package-lock', '--ignore-scripts', '--prefer-offline'],
    { cwd: work, stdio: ['ignore', 'ignore', 'inherit'] });
  copyFileSync(`${work}/package.json`, `${work}/installed.json`);
}

async function draw({ name, width, height, content }) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
    `viewBox="0 0 ${width} ${height}">${content}</svg>`;
  const running = promisify(execFile)('rsvg-convert', ['-o', `${out}/${name}.png`]);
  running.child.stdin.end(svg);
  await running;
}

installIconSets();
const pictures = [...buttons, ...shapes, ...panels, ...tape, ...rewards, ...results, ...mentor, ...hand, ...levels,
  ...gifts, ...games, ...promotions, ...icons(`${work}/node_modules`)];

rmSync(out, { recursive: true, force: true });
for (const folder of ['icons', 'games', 'promotions']) mkdirSync(`${out}/${folder}`, { recursive: true });
const waiting = [...pictures];
await Promise.all(Array.from({ length: availableParallelism() }, async () => {
  while (waiting.length) await draw(waiting.pop());
}));

// Written last: the build takes it as the sign that all pictures are there.
const lines = pictures.map(({ name, width, height, slices }) =>
  `  ${JSON.stringify(name)}: ${JSON.stringify({ width, height, slices: slices || '0 0 0 0' })}`);
writeFileSync(`${out}/kit.json`, `{\n${lines.join(',\n')}\n}\n`);

// The icons of icons.json, drawn white so that layouts can colour them: each is taken from an icon set ("package" and
// "icon") or is a drawing of our own on a field of 24 x 24.
import { readFileSync } from 'fs';
import { picture } from './svg.mjs';

const size = 96;

// The sets are read from a folder in which npm has installed them.
export function icons(modules) {
  const sets = {};
  const set = (name) => (sets[name] ??= JSON.parse(readFileSync(`${modules}/${name}/icons.json`, 'utf8')));
  const chosen = JSON.parse(readFileSync(new URL('icons.json', import.meta.url), 'utf8'));
  return Object.entries(chosen).map(([name, { package: from, icon, drawing }]) => {
    let body = drawing, field = 24;
    if (from) {
      const found = set(from).icons[icon];
      if (!found) throw new Error(`${name}: ${from} has no icon "${icon}"`);
      body = found.body;
      field = found.height ?? set(from).height ?? 16;
    }
    return picture(`icons/${name}`, size, size, '', `<g color="#fff" transform="scale(${size / field})">${body}</g>`);
  });
}

// Draws the pictures of the mark that the phone and the browser ask for: `npx node tools/brand.ts`.
import { readFileSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { CADRE_SPLASH, COTE_IMAGE_SPLASH, SILHOUETTE_LOGO } from '#/ui/brand/silhouette';
import { TRACES_NEUTRES, TRACES_VERTS } from '#/ui/brand/traces';

const root = new URL('../', import.meta.url);
const ground: string = JSON.parse(readFileSync(new URL('app.json', root), 'utf8')).expo.backgroundColor;

const WHITE = '#FFFFFF';
const GREEN = '#10B981';
const ON_GREEN = '#04140D';

const side = COTE_IMAGE_SPLASH;
const paths = (traces: readonly string[], fill: string) =>
  traces.map((d) => `<path d="${d}" fill="${fill}"/>`).join('');
const twoInks = `<svg viewBox="${CADRE_SPLASH}" width="${side}" height="${side}">${paths(TRACES_NEUTRES, WHITE)}${paths(TRACES_VERTS, GREEN)}</svg>`;
const oneInk = (fill: string) => paths([SILHOUETTE_LOGO], fill);

/** The launch picture's mark, grown or shrunk about the middle. */
const scaled = (scale: number, drawing: string) =>
  `<g transform="translate(${side / 2} ${side / 2}) scale(${scale}) translate(${-side / 2} ${-side / 2})">${drawing}</g>`;
const square = (fill: string, radius = 0) => `<rect width="${side}" height="${side}" rx="${radius}" fill="${fill}"/>`;

function write(name: string, body: string, width = side) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${side}" height="${side}">${body}</svg>`;
  const picture = new Resvg(svg, { fitTo: { mode: 'width', value: width } }).render().asPng();
  writeFileSync(new URL(`assets/brand/${name}.png`, root), picture);
  console.log(`${name}.png ${width} × ${width}, ${picture.length} bytes`);
}

write('icon', square(ground) + scaled(1.04, twoInks));
// Launchers cut adaptive icons to any shape that holds a circle of 66 of the 108 units: the mark's corners stay in it.
write('adaptive-foreground', scaled(0.81, twoInks));
write('adaptive-monochrome', scaled(0.81, oneInk(WHITE)));
// The status bar draws only the outline of a notification's icon.
write('notification', scaled(1.5, oneInk(WHITE)), 96);
// The opening animation takes over from this picture, point for point.
write('splash', twoInks);
write('favicon', square(GREEN, (side * 2) / 7) + scaled(1.2, oneInk(ON_GREEN)), 96);

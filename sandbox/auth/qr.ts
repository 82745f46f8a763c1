import { renderAsync } from '@resvg/resvg-js';
import { qrMatrix } from '#/ui/qr/qrMatrix';

/** A code as a picture that a page can show at once. */
export async function qrPicture(text: string) {
  const rows = qrMatrix(text, 'M');
  if (!rows) throw new Error('This text is too long for a code.');
  const squares = rows.flatMap((row, y) => row.flatMap((dark, x) => (dark ? [`M${x + 2} ${y + 2}h1v1h-1Z`] : [])));
  const side = rows.length + 4;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${side * 8}" height="${side * 8}" viewBox="0 0 ${side} ${side}"
    shape-rendering="crispEdges"><rect width="100%" height="100%" fill="#fff"/><path d="${squares.join('')}"/></svg>`;
  const image = await renderAsync(svg, { font: { loadSystemFonts: false } });
  return `data:image/png;base64,${image.asPng().toString('base64')}`;
}

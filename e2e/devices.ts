import type { Page } from '@playwright/test';
import { encode } from 'uqr';

const SIDE = 480;

/** Prints a QR code on the sheet that the page's camera looks at, and answers the sheet as a PNG. */
export async function holdCode(page: Page, text: string | null) {
  const picture = await page.evaluate(
    ({ dots, side }) => {
      const held = globalThis as { sheet?: HTMLCanvasElement };
      if (!held.sheet) {
        const sheet = Object.assign(document.createElement('canvas'), { width: side, height: side });
        // A canvas gives a frame only when it is drawn on.
        setInterval(() => sheet.getContext('2d')?.drawImage(sheet, 0, 0), 100);
        navigator.mediaDevices.getUserMedia = async () => sheet.captureStream();
        held.sheet = sheet;
      }
      const pen = held.sheet.getContext('2d') as CanvasRenderingContext2D;
      pen.fillStyle = 'white';
      pen.fillRect(0, 0, side, side);
      pen.fillStyle = 'black';
      const [margin, dot] = [side / 4, Math.floor(side / 2 / dots.length)];
      for (const [y, row] of dots.entries()) {
        for (const [x, isDark] of row.entries()) if (isDark) pen.fillRect(margin + x * dot, margin + y * dot, dot, dot);
      }
      return held.sheet.toDataURL().split(',')[1] ?? '';
    },
    { dots: text ? encode(text).data : [], side: SIDE },
  );
  return { name: 'code.png', mimeType: 'image/png', buffer: Buffer.from(picture, 'base64') };
}

/** Gives the browser the contact picker of a phone, in which the member chooses these. Call it before `goto`. */
export const withContacts = (page: Page, contacts: { name: string[]; tel?: string[]; email?: string[] }[]) =>
  page.addInitScript((chosen) => void Object.assign(navigator, { contacts: { select: async () => chosen } }), contacts);

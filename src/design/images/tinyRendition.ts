import { type BmpImage, lireBmp } from './bmp';
import { type Adresse, remplacerTransformations, withCloudinaryTransform } from './cdn';

/** Enough for the one colour that a picture leaves in mind. */
export const TRANSFORMATION = 'w_8,h_8,c_scale,f_bmp';
/** Enough to tell parts of a picture apart. */
export const TRANSFORMATION_TEINTE = 'w_32,h_32,c_scale,f_bmp';

const TIMEOUT = 5000;

/** Null for a picture that the CDN can't shrink for us. */
export function adresseDeLecture(address: Adresse): string | null {
  const rendition = withCloudinaryTransform(address, TRANSFORMATION);
  return rendition && rendition !== address ? rendition : null;
}

export const adresseDeTeinte = (address: Adresse) => remplacerTransformations(address, TRANSFORMATION_TEINTE);

/** Fetches a tiny picture and reads it. Fails with a message that begins with the subject of the reading. */
export async function lireRendition(address: string, subject: string, get = fetch): Promise<BmpImage> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), TIMEOUT);
  try {
    const answer = await get(address, { signal: abort.signal });
    if (!answer.ok) throw new Error(`${subject} : image illisible (${answer.status})`);
    const image = lireBmp(new Uint8Array(await answer.arrayBuffer()));
    if (!image) throw new Error(`${subject} : BMP illisible`);
    return image;
  } finally {
    clearTimeout(timer);
  }
}

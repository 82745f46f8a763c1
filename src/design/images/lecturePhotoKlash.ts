/*
 * Finds the dominant colour of a photo and shares the reading among all views that show it.
 * Finished readings go into memo and unfinished ones into underWay, both keyed by the original
 * address, not by the rendition. The hook takes a known colour on first render and otherwise
 * starts or joins a reading in an effect.
 */
import { useEffect, useState } from 'react';
import type { BmpImage } from './bmp';
import type { Adresse } from './cdn';
import { dominanteDesPixels } from './imageColors';
import { adresseDeLecture, lireRendition } from './tinyRendition';

interface LecturePhoto {
  dominante: string;
}
type Resultat = LecturePhoto | 'echec';

const MEMO_SIZE = 300;
const memo = new Map<string, LecturePhoto>();
const underWay = new Map<string, Promise<Resultat>>();

export function lireLaPhoto(image: BmpImage | null | undefined): LecturePhoto | null {
  // An image without pixels has no dominant colour either, so it also ends as null.
  const dominante = image && image.largeur > 0 && image.hauteur > 0 ? dominanteDesPixels(image.pixels) : null;
  return dominante === null ? null : { dominante };
}

export async function lirePhotoKlash(address: Adresse, get = fetch): Promise<Resultat> {
  const rendition = adresseDeLecture(address);
  if (!rendition) return 'echec';
  return lireRendition(rendition, 'photo', get).then(
    (image) => lireLaPhoto(image) ?? 'echec',
    () => 'echec',
  );
}

export const lectureConnue = (address: Adresse) => memo.get(address ?? '') ?? null;

function remember(address: string, reading: LecturePhoto) {
  // A Map iterates in insertion order, so its first key is the oldest entry and makes room at 300.
  const [oldest] = memo.keys();
  if (memo.size >= MEMO_SIZE && oldest !== undefined) memo.delete(oldest);
  memo.set(address, reading);
}

/** All views that show a photo share one reading of it. A failure is forgotten: the next view tries again. */
async function lireUneFois(address: string): Promise<Resultat> {
  const known = memo.get(address) ?? underWay.get(address);
  if (known) return known;
  const reading = lirePhotoKlash(address);
  // Registered before the await, so that a second caller in the meantime joins this reading
  // instead of fetching again.
  underWay.set(address, reading);
  const result = await reading;
  if (result !== 'echec') remember(address, result);
  // oublierLecturesPhoto may have cleared the map during the wait and a newer reading taken this
  // address; that entry must stay.
  if (underWay.get(address) === reading) underWay.delete(address);
  return result;
}

export function prechargerLecturePhoto(address: Adresse) {
  // The promise can be left alone because a failed read resolves to 'echec' rather than rejecting.
  if (address && adresseDeLecture(address)) lireUneFois(address);
}

export function oublierLecturesPhoto() {
  memo.clear();
  underWay.clear();
}

const firstSight = (address: Adresse) => ({ address, connue: lectureConnue(address) });

export function useLecturePhotoKlash(address: Adresse) {
  const [seen, setSeen] = useState(() => firstSight(address));
  const [read, setRead] = useState<{ address: Adresse; lecture: Resultat } | null>(null);
  // Setting state during render makes React render again at once with the new address. What was
  // known at first sight then stays fixed, so tardive doesn't flip when memo fills later.
  if (seen.address !== address) setSeen(firstSight(address));
  const mesurable = adresseDeLecture(address) !== null;
  const needed = mesurable && !seen.connue;

  useEffect(() => {
    if (!address || !needed) return;
    let isShown = true;
    lireUneFois(address).then((lecture) => {
      if (isShown) setRead({ address, lecture });
    });
    return () => {
      isShown = false;
    };
  }, [address, needed]);

  // A result for the previous address is ignored, so a changed photo doesn't briefly wear the old
  // colour.
  const late = address && read?.address === address ? read.lecture : null;
  // tardive is also true after a late failure, when lecture is 'echec'.
  return { lecture: seen.connue ?? late, mesurable, tardive: !seen.connue && late !== null };
}

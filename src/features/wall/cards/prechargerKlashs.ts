import type { QueryClient } from '@tanstack/react-query';
import { Image } from 'expo-image';
import { Dimensions } from 'react-native';
import { prechargerLecturePhoto } from '#/design/images/lecturePhotoKlash';
import { getOptimizedImageUrl } from '#/design/images/sizedRenditions';
import { prechargerHabillageDe } from '#/features/shop/skins';
import type { Klash } from '#/features/wall/klash';
import { imageEvenement } from './cardModel';

export const KLASHS_PRECHARGES = 4;
const PHOTOS_RETENUES = 200;

const dejaDemandees = new Set<string>();

export const oublierPhotosPrechargees = () => dejaDemandees.clear();

export const adressePhotoDeCarte = (klash: Klash, largeur: number) =>
  getOptimizedImageUrl(imageEvenement(klash), largeur);

function prechargerPhotos(adresses: (string | null)[]) {
  const nouvelles = [...new Set(adresses)].flatMap((adresse) =>
    adresse && !dejaDemandees.has(adresse) ? adresse : [],
  );
  if (nouvelles.length === 0) return;
  if (dejaDemandees.size > PHOTOS_RETENUES) oublierPhotosPrechargees();
  for (const adresse of nouvelles) dejaDemandees.add(adresse);
  Image.prefetch(nouvelles, 'disk').catch(() => {});
}

/** Warms the photos and skins of the next klashs of a list. The member's own skin comes from elsewhere. */
export function prechargerKlashs(client: QueryClient, klashs: readonly Klash[], saufMembre?: string | null) {
  const prochains = klashs.slice(0, KLASHS_PRECHARGES);
  if (prochains.length === 0) return;
  const { width } = Dimensions.get('window');
  for (const klash of prochains) prechargerLecturePhoto(imageEvenement(klash));
  prechargerPhotos(prochains.map((klash) => adressePhotoDeCarte(klash, width)));
  for (const id of new Set(prochains.map(({ poster }) => poster?.id))) {
    if (id && id !== saufMembre) prechargerHabillageDe(client, id);
  }
}

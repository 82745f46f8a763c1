import { clipboard } from '#/platform/clipboard';

export const LONGUEUR_CODE = 6;

export const chiffresSaisis = (texte: string) => texte.replace(/\D/g, '').slice(0, LONGUEUR_CODE);

/** Apps and mails like to write a code in two halves. */
export const codeDansLePressePapiers = (texte: string | null | undefined) =>
  (texte ?? '').replace(/\s/g, '').match(/\d{6}/)?.[0] ?? null;

/** Null where there is no code, or nothing may be read. */
export const lireCodeCopie = () => clipboard.read().then(codeDansLePressePapiers, () => null);

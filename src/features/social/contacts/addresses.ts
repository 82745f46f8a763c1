import type { AddressBookEntry } from '#/platform/addressBook';
import { peopleOf } from './entries';

export const PLAFOND_ADRESSES = 2000;
export const TAILLE_LOT_ADRESSES = 500;
const LONGEST_ADDRESS = 254;
const LONGEST_LOCAL_PART = 64;

/** The e-mail side of the address book. Only `adresses` may leave the phone. */
export interface RepertoireAdresses {
  adresses: string[];
  fichesParAdresse: ReadonlyMap<string, readonly string[]>;
  nomParFiche: ReadonlyMap<string, string>;
}

const RUN = "[a-z0-9!#$%&'*+/=?^_`{|}~-]+";
const LABEL = '[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?';
const LAST_LABEL = '(?:[a-z]{2,63}|xn--[a-z0-9-]{1,58}[a-z0-9])';
const ADDRESS = new RegExp(`^${RUN}(?:\\.${RUN})*@(?:${LABEL}\\.)+${LAST_LABEL}$`);

export const normaliserAdresse = (text: string) => text.trim().toLowerCase();

/** For an address that is normalised already. */
export const adresseValide = (address: string) =>
  address.length <= LONGEST_ADDRESS && address.indexOf('@') <= LONGEST_LOCAL_PART && ADDRESS.test(address);

export function adressesDuRepertoire(entries: readonly AddressBookEntry[]): RepertoireAdresses {
  const fichesParAdresse = new Map<string, string[]>();
  const nomParFiche = new Map<string, string>();
  for (const { fiche, nom, emails = [] } of peopleOf(entries)) {
    for (const { email } of emails) {
      const address = typeof email === 'string' ? normaliserAdresse(email) : '';
      const holders = fichesParAdresse.get(address);
      if (!holders && (!adresseValide(address) || fichesParAdresse.size >= PLAFOND_ADRESSES)) continue;
      fichesParAdresse.set(address, [...new Set([...(holders ?? []), fiche])]);
      if (nom) nomParFiche.set(fiche, nom);
    }
  }
  return { adresses: [...fichesParAdresse.keys()], fichesParAdresse, nomParFiche };
}

export const lotsDe = <Item>(items: readonly Item[], size = TAILLE_LOT_ADRESSES) =>
  Array.from({ length: Math.ceil(items.length / size) }, (_, lot) => items.slice(lot * size, (lot + 1) * size));

/** Changes when an address comes, goes or moves (djb2). */
export function empreinteDesAdresses(addresses: readonly string[]) {
  const text = addresses.map((address) => `${address}\n`).join('');
  let hash = 5381;
  for (let at = 0; at < text.length; at++) hash = (hash * 33 + text.charCodeAt(at)) | 0;
  return `${addresses.length}:${(hash >>> 0).toString(36)}`;
}

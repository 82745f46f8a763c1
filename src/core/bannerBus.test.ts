import {
  abonnerBanniere,
  banniereCourante,
  banniereDisponible,
  declarerHoteBanniere,
  declarerRelaisBanniere,
  enregistrerModaleOuverte,
  fermerBanniere,
  type InAppBanner,
  montrerBanniere,
  reinitialiserBanniere,
} from './bannerBus';
import { purgerEtatsDeSession } from './session/purge';

const banniere = (id: string): InAppBanner => ({ id, type: '', titre: id, texte: '', acteur: null, ouvrir() {} });

beforeEach(reinitialiserBanniere);

test('a banner needs a host, a relay and no modal on top', () => {
  const quitter = declarerHoteBanniere();
  expect(banniereDisponible()).toBe(false);
  declarerRelaisBanniere();
  expect(banniereDisponible()).toBe(true);

  const [feuille, dialogue] = [enregistrerModaleOuverte(), enregistrerModaleOuverte()];
  feuille();
  feuille();
  expect(banniereDisponible()).toBe(false);
  dialogue();
  expect(banniereDisponible()).toBe(true);
  quitter();
  expect(banniereDisponible()).toBe(false);
});

test('the next member is shown nothing of the last one', () => {
  montrerBanniere(banniere('a'));
  purgerEtatsDeSession();
  expect(banniereCourante()).toBeNull();
});

test('closing an older banner leaves the newer one', () => {
  const vues: (string | undefined)[] = [];
  const partir = abonnerBanniere((recue) => vues.push(recue?.id));
  montrerBanniere(banniere('a'));
  montrerBanniere(banniere('b'));
  fermerBanniere('a');
  expect(banniereCourante()?.id).toBe('b');
  fermerBanniere();
  partir();
  montrerBanniere(banniere('c'));
  expect(vues).toEqual(['a', 'b', undefined]);
});

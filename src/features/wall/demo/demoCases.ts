import { HEURE } from '#/core/format/dates';
import type { Klash, KlashPoster } from '#/features/wall/klash';
import { IMAGES_DEMO } from './demoPictures';

/** For a review that looks the same every day. */
export const INSTANT_GELE = Date.parse('2026-08-22T12:00:00.000Z');

const membre = (id: string, displayName: string, username = displayName.toLowerCase()): KlashPoster => ({
  id,
  displayName,
  username,
  avatarUrl: null,
});

export const masque = (numero: string): KlashPoster => ({
  id: null,
  displayName: `Anonyme #${numero}`,
  username: null,
  avatarUrl: null,
});

export const MOI = membre('moi', 'Vous', 'moi');

export const KLASH_NU = {
  outcomeId: 'out-demo',
  issue: 'A',
  rangeMin: null,
  rangeMax: null,
  isAnonymous: false,
  isNegotiable: false,
  taunt: null,
  status: 'OPEN',
  isOwn: false,
} satisfies Partial<Klash>;

export const SANS_CONTEXTE = { eventTitle: undefined, eventClosesAt: undefined, outcomeLabel: undefined };

export const mise = (amount: number, minMatchAmount = 5000, remaining = amount) => ({
  amount,
  remaining,
  minMatchAmount,
});

export interface CasDemo {
  libelle: string;
  note: string;
  klash: Klash;
}

export function construireCasDemo(now: number): CasDemo[] {
  const dans = (heures: number) => new Date(now + heures * HEURE).toISOString();
  const evenement = (nom: string, eventTitle: string, outcomeLabel: string, heures: number) => ({
    eventId: `evt-demo-${nom}`,
    eventTitle,
    outcomeLabel,
    eventClosesAt: dans(heures),
  });
  const inconnu = { ...SANS_CONTEXTE, eventId: 'evt-demo-sans-contexte' };
  const anonyme = { isAnonymous: true, poster: masque('837860') };
  const cas = (id: string, libelle: string, note: string, autrement: Partial<Klash> = {}): CasDemo => ({
    libelle,
    note,
    klash: {
      ...KLASH_NU,
      ...mise(50_000),
      ...evenement('match', 'Valbrume – Port-Céleste, dimanche', 'Valbrume gagne', 30),
      id,
      createdAt: dans(-2),
      poster: membre('user-1', 'Inès', 'ines'),
      ...autrement,
    },
  });

  return [
    cas('demo-1', 'Référence', 'Un poseur nommé, rien de relevé.'),
    cas('demo-1b', 'Avec photo', 'Le texte reste lisible sur la photo.', {
      ...mise(25_000, 1250),
      ...evenement('match', 'Joueur du mois : Diallo ou Marchetti ?', 'Diallo', 72),
      isNegotiable: true,
      eventImageUrl: IMAGES_DEMO.football,
      poster: membre('user-5', 'Sacha'),
    }),
    cas('demo-2', 'Poseur masqué', 'Ni photo ni profil.', { ...mise(25_000, 2500), ...anonyme, createdAt: dans(-5) }),
    cas('demo-2b', 'Masqué, avec une pique', 'La pique ne doit pas se voir.', {
      ...mise(50_000, 2500, 12_800),
      ...anonyme,
      ...evenement('xaf', 'Le taux EUR/XAF dépassera-t-il 700 avant le 31 décembre 2026 ?', 'Non', 4),
      eventImageUrl: IMAGES_DEMO.politique,
      taunt: 'Personne n’ose prendre le contre ?',
      createdAt: dans(-6),
    }),
    cas('demo-3', 'Mon klash', 'Il se retire, il ne se relève pas.', {
      ...mise(100_000, 10_000),
      ...evenement('tennis', 'Finale de tennis : Okafor contre Lindqvist', 'Okafor gagne', 52),
      isOwn: true,
      poster: MOI,
      createdAt: dans(-1),
    }),
    cas('demo-4', 'En partie relevé', '180 ZUV relevés sur 500.', { remaining: 32_000, createdAt: dans(-8) }),
    cas('demo-5', 'Première prise bornée', 'De 100 à 250 ZUV.', {
      ...mise(80_000),
      ...evenement('election', 'Présidentielle — premier tour', 'Participation > 70 %', 96),
      rangeMin: 10_000,
      rangeMax: 25_000,
      createdAt: dans(-12),
    }),
    cas('demo-6', 'Négociable', 'Seul le filtre le distingue.', {
      ...mise(15_000, 2000),
      ...evenement('cinema', 'Prix du meilleur film', 'Le favori l’emporte', 200),
      isNegotiable: true,
      createdAt: dans(-20),
      poster: membre('user-2', 'Théo', 'theo'),
    }),
    cas('demo-7', 'Sans événement', 'Ni titre, ni échéance, ni camp.', {
      ...mise(30_000),
      ...inconnu,
      createdAt: dans(-30),
    }),
    cas('demo-8', 'Masqué, sans événement', 'La carte la plus nue.', {
      ...mise(7500, 1000),
      ...inconnu,
      isAnonymous: true,
      poster: masque('114203'),
      createdAt: dans(-40),
    }),
    cas('demo-9', 'Échéance proche', 'Ferme dans 30 minutes.', {
      ...mise(200_000, 20_000),
      ...evenement('combat', 'Combat principal : Mbeki contre Sorel', 'Victoire avant la limite', 0.5),
      createdAt: dans(-0.2),
      poster: membre('user-3', 'Yanis'),
    }),
    cas('demo-10', 'Entièrement relevé', 'Plus aucune action.', {
      ...mise(40_000, 5000, 0),
      status: 'COMPLETED',
      eventImageUrl: IMAGES_DEMO.course,
      eventClosesAt: dans(-3),
      outcomeLabel: 'Port-Céleste gagne',
      createdAt: dans(-26),
      poster: membre('user-4', 'Maya'),
    }),
  ];
}

export const construireKlashsDemo = (now: number) => construireCasDemo(now).map(({ klash }) => klash);

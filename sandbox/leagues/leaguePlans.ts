/*
 * Holds the plain data for a world's first leagues: who sits in them, how they are set and what
 * has been said. Members are named by username in strings separated by spaces, and the order of
 * the names carries the roles. Tests lean on some entries: 'GOURMET26' has to lead to four
 * members, so that one more makes five, 'CERCLE26' to a league that asks for approval, and
 * 'COMPLET26' to a full one.
 */
import type { Settings } from './league.ts';

/**
 * In `talk`, the first colon ends the name and later ones belong to the words: '!noor: La règle de
 * la maison : le dernier…' is a pinned line by noor that holds a second colon.
 */
export type Plan = {
  name: string;
  /** The owner, then `admins` admins, then the members. */
  members: string;
  /**
   * With 1, 'noor malo awa …' makes noor the owner, malo an admin and awa the first plain member.
   * Left out, as in 'Peloton', nobody stands between the owner and the members.
   */
  admins?: number;
  /**
   * Three plans have none, so whoever reads a league's cover must cope with its absence.
   */
  cover?: string;
  /**
   * Passed to the store's `add`, these lie over its defaults, so a plan states only what differs.
   * `add` seats each name without looking at `maxMembers`; a plan has to keep within it, as 'Dix
   * sur dix' does with ten names for 10.
   */
  settings?: Partial<Settings>;
  /** Joins it. */
  code?: string;
  /** Whom its owner has invited. */
  invites?: string;
  /** Each line is « name: words »; one that starts with « ! » is pinned. */
  talk?: string[];
  /** How long ago the last line was said, and how many the ready member hasn't read. */
  minutes?: number;
  /**
   * Counted back from the end of `talk`. The 2 of the first plan are the lines of jade and ines,
   * which both come after noor's own last words.
   */
  unread?: number;
};

/** The ready member holds each role and meets each bet visibility; the last four can be asked to join. */
export const PLANS: Plan[] = [
  {
    name: 'Les Lions du dimanche',
    members: 'noor malo awa jade ines thomas_r sohan lea_m oumou ewen yasmine gaspard_v',
    admins: 1,
    cover: 'football-stade',
    settings: { emoji: '🦁', description: 'On parie le dimanche, on se chambre toute la semaine.' },
    code: 'LIONS2026',
    minutes: 26,
    unread: 2,
    talk: [
      '!noor: La règle de la maison : le dernier du mois apporte les croissants.',
      'malo: Je réserve déjà la boulangerie pour thomas_r',
      'thomas_r: Parle, parle. On se revoit dimanche',
      "awa: Quelqu'un a un avis sur celui-là ?",
      'noor: Je regarde ce soir, mais je sens la surprise',
      'jade: Tu sens toujours la surprise 😄',
      "ines: Moi j'ai choisi mon camp, et je n'en bouge plus",
    ],
  },
  {
    name: 'Ciné-club',
    members: 'jade noor capucine anouk mirabelle celestin lison romy_ly',
    admins: 1,
    cover: 'cinema-plein-air',
    settings: {
      emoji: '🎬',
      description: 'Les montants restent secrets, les avis beaucoup moins.',
      betVisibility: 'AMOUNT_HIDDEN',
      minBetAmount: 200_000,
      maxBetAmount: 2_000_000,
      chatWallpaper: 'dots',
    },
    minutes: 260,
    talk: [
      'jade: Séance jeudi à 20 h, qui vient ?',
      'capucine: Présente !',
      "noor: J'apporte le pop-corn",
      'anouk: Et celui-ci, vous y croyez ?',
      'celestin: Pas une seconde',
    ],
  },
  {
    name: 'Bureau 4B',
    members: 'bastien_k fatou_s noor marius_77 pauline_g noe_b ousmane salome_j brice_n',
    admins: 1,
    settings: {
      description: 'Ici, personne ne sait qui a misé quoi.',
      betVisibility: 'ANONYMOUS',
      leaderboardVisibility: 'HIDDEN',
      invitePolicy: 'OWNER',
      eventCreationPolicy: 'ADMINS',
      chatWallpaper: 'grid',
    },
    minutes: 1750,
    talk: [
      '!bastien_k: Pas de paris pendant les réunions, merci.',
      'fatou_s: Même celle du lundi ?',
      'bastien_k: Surtout celle du lundi',
      'marius_77: Un sujet pour la pause café',
      'noor: Je ne dirai rien 🤐',
    ],
  },
  {
    name: 'Les Astronomes',
    members: 'maya_rv youri noor nawel titouan eloise_m perrine sacha_l driss_a amadou_d',
    admins: 1,
    cover: 'science-observatoire',
    settings: {
      emoji: '🔭',
      description: 'Les paris se dévoilent à la fermeture.',
      betVisibility: 'AFTER_CLOSE',
      leaderboardVisibility: 'TOP_3',
      invitePolicy: 'MEMBERS',
      allowedThematics: ['SCIENCE_SPACE', 'TECH', 'OTHER', 'INSOLITE'],
      chatWallpaper: 'waves',
    },
    minutes: 3100,
    talk: [
      'maya_rv: Ciel dégagé samedi, on sort les télescopes ?',
      'youri: Si la météo tient',
      "noor: La météo, c'est mon rayon",
      'nawel: À suivre de près',
      'titouan: Réponse à la fermeture 👀',
    ],
  },
  {
    name: 'Peloton',
    members: 'awa ewen soizic tidiane ilan_d',
    cover: 'cyclisme-peloton',
    settings: { emoji: '🚴', description: 'Toute la saison, étape par étape.' },
    invites: 'noor',
    talk: ['awa: Bienvenue aux nouveaux !'],
  },
  {
    name: 'Les Gourmets',
    members: 'oumou zelie hugo_vrn rosalie',
    cover: 'cuisine-table',
    settings: { emoji: '🍲', description: 'On parie entre le plat et le dessert.' },
    code: 'GOURMET26',
    talk: ['oumou: À table !'],
  },
  { name: 'Le Cercle', members: 'imene_k clemence_t bakary_s', settings: { requireApproval: true }, code: 'CERCLE26' },
  {
    name: 'Dix sur dix',
    members: 'theo_dlc nine_a augustin_p lea_m sohan ines zelie youri lison soizic',
    settings: { emoji: '🎯', maxMembers: 10 },
    code: 'COMPLET26',
  },
];

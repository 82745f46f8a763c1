/** What friends have written to the member that a person signs in as. A line that starts with « > » is the member's. */
export const SMALL_TALK = [
  {
    minutes: 4,
    unread: 2,
    lines: [
      '> Alors, cette mairie de Valbrume ?',
      'Second tour assuré, je te dis',
      '> Tu disais déjà ça la dernière fois…',
      "La dernière fois j'avais raison, non ?",
      "Je t'ai envoyé un défi, si tu y crois tant que ça",
    ],
  },
  {
    minutes: 47,
    unread: 1,
    lines: [
      'Tu regardes la finale où ce soir ?',
      '> À la maison, il reste de la place sur le canapé',
      "J'apporte les chips. Et le perdant fait la vaisselle !",
    ],
  },
  {
    minutes: 190,
    unread: 0,
    lines: [
      "Bravo pour ton pari d'hier, je n'y croyais pas du tout",
      '> Moi non plus, pour être honnête',
      '> Mais la météo, ça ne ment jamais',
    ],
  },
  {
    minutes: 1620,
    unread: 0,
    lines: [
      '> Merci encore pour le coup de main dimanche',
      "Avec plaisir, c'était une belle journée",
      'On remet ça quand tu veux',
    ],
  },
] as const;

/** Members who are no friends of theirs have written too. */
export const REQUESTS = [
  { from: 'tidiane', minutes: 95, lines: ["Salut ! J'ai vu ton pari sur l'orage, bien joué", 'Tu te fies à quoi ?'] },
  { from: 'zelie', minutes: 2900, lines: ["On s'est croisées à la fête du lac, non ?"] },
] as const;

export const OPENERS = [
  'Tu as vu comme ça bouge depuis ce matin ?',
  'Tu paries sur quoi cette semaine ?',
  "J'hésite encore pour la finale. Un avis ?",
  'Des nouvelles de ton dernier pari ?',
  'On se fait un défi ce week-end ?',
];

export const ANSWERS = {
  toQuestions: [
    'Bonne question… je dirais oui',
    "Franchement, je n'en sais rien 😅",
    'Je te dis ça ce soir',
    'À ta place, je ne me presserais pas',
    'Oui, sans hésiter',
  ],
  toTheRest: [
    'Bien vu',
    "Ah, je ne l'avais pas vu comme ça",
    '😂',
    'On verra qui avait raison',
    'Ça marche 👍',
    'Tu me connais',
  ],
};

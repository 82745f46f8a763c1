import type { Period } from './calendar.ts';
import type { Said } from './scale.ts';

/** What a member does that counts, with the code under which a mission asks for it. */
export const MISSION_ACTIONS = {
  bet: 'PLACE_BET',
  win: 'WIN_BET',
  prediction: 'MAKE_PREDICTION',
  correctPrediction: 'WIN_PREDICTION',
  post: 'PUBLISH_POST',
  sharedBet: 'SHARE_BET',
  comment: 'COMMENT_POST',
  klash: 'POST_KLASH',
  challenge: 'SEND_CHALLENGE',
  status: 'PUBLISH_STATUS',
  league: 'CREATE_GROUP',
  leagueJoined: 'JOIN_GROUP',
  twoFactor: 'ENABLE_TWO_FACTOR',
  referral: 'REFER_FRIEND',
  visit: 'LOGIN',
};

export type Deed = keyof typeof MISSION_ACTIONS;

export type MissionPlan = {
  key: string;
  period: Period;
  deed: Deed;
  target: number;
  reward: number;
  /** How far the members who were there at the start have come. */
  headStart: number;
  title: Said;
  description?: Said;
};

const mission = (
  period: Period,
  deed: Deed,
  [headStart, target]: [number, number],
  reward: number,
  title: Said,
  description?: Said,
): MissionPlan => ({ key: `${period}-${deed}`, period, deed, headStart, target, reward, title, description });

export const MISSION_PLANS = [
  mission('daily', 'visit', [0, 1], 10, ['Passe dire bonjour', 'Drop by']),
  mission(
    'daily',
    'bet',
    [0, 2],
    40,
    ['Parie 2 fois', 'Bet twice'],
    ['Sur les événements de ton choix', 'On any events you like'],
  ),
  mission(
    'daily',
    'prediction',
    [1, 3],
    25,
    ['Donne 3 pronostics', 'Make 3 predictions'],
    ['Sans miser de ZUV', 'No ZUV needed'],
  ),
  mission('daily', 'comment', [0, 1], 15, ['Commente une publication', 'Comment on a post']),
  mission('weekly', 'win', [1, 3], 150, ['Gagne 3 paris', 'Win 3 bets']),
  mission('weekly', 'klash', [1, 2], 60, ['Pose 2 klashs', 'Post 2 klashes'], ['Sur le mur', 'On the wall']),
  mission('weekly', 'challenge', [0, 1], 50, ['Défie un ami', 'Challenge a friend']),
  mission('weekly', 'status', [1, 3], 40, ['Publie 3 statuts', 'Post 3 statuses']),
  mission('season', 'bet', [24, 25], 400, ['Parie 25 fois', 'Bet 25 times']),
  mission('season', 'post', [4, 10], 200, ['Écris 10 publications', 'Write 10 posts']),
  mission(
    'season',
    'referral',
    [1, 3],
    300,
    ['Parraine 3 amis', 'Invite 3 friends'],
    ['Avec ton lien', 'With your link'],
  ),
];

export type Measure = Deed | 'bestRun' | 'level' | 'friends';

export type AchievementPlan = {
  id: string;
  measure: Measure;
  target: number;
  reward: number;
  icon: string;
  name: Said;
  description: Said;
};

const achievement = (
  measure: Measure,
  target: number,
  reward: number,
  icon: string,
  name: Said,
  description: Said,
): AchievementPlan => ({ id: `${measure}-${target}`, measure, target, reward, icon, name, description });

export const ACHIEVEMENT_PLANS = [
  achievement(
    'bet',
    1,
    25,
    'rocket',
    ['Premier pas', 'First step'],
    ['Place ton premier pari.', 'Place your first bet.'],
  ),
  achievement('bet', 100, 150, 'trending-up', ['Centurion', 'Centurion'], ['Place 100 paris.', 'Place 100 bets.']),
  achievement('win', 1, 50, 'medal', ['Première victoire', 'First win'], ['Gagne un pari.', 'Win a bet.']),
  achievement('win', 25, 200, 'trophy', ['Main sûre', 'Steady hand'], ['Gagne 25 paris.', 'Win 25 bets.']),
  achievement(
    'bestRun',
    10,
    300,
    'flame',
    ['En feu', 'On fire'],
    ['Gagne 10 paris de suite.', 'Win 10 bets in a row.'],
  ),
  achievement(
    'prediction',
    1,
    15,
    'crystal-ball',
    ['Intuition', 'Hunch'],
    ['Donne un pronostic.', 'Make a prediction.'],
  ),
  achievement(
    'correctPrediction',
    25,
    150,
    'eye',
    ['Œil de lynx', 'Eagle eye'],
    ['Vois juste 25 fois.', 'Get 25 predictions right.'],
  ),
  achievement('post', 1, 15, 'star', ['Prise de parole', 'Speaking up'], ['Écris une publication.', 'Write a post.']),
  achievement(
    'comment',
    50,
    100,
    'sparkles',
    ['Plume agile', 'Quick pen'],
    ['Écris 50 commentaires.', 'Write 50 comments.'],
  ),
  achievement('klash', 1, 25, 'ribbon', ['Au pied du mur', 'Up on the wall'], ['Pose un klash.', 'Post a klash.']),
  achievement('challenge', 20, 150, 'people', ['Duelliste', 'Duellist'], ['Lance 20 défis.', 'Send 20 challenges.']),
  achievement(
    'status',
    30,
    100,
    'person-circle',
    ['Chronique', 'Chronicle'],
    ['Publie 30 statuts.', 'Post 30 statuses.'],
  ),
  achievement(
    'friends',
    25,
    100,
    'people-circle',
    ['Belle bande', 'Good company'],
    ['Réunis 25 amis.', 'Make 25 friends.'],
  ),
  achievement(
    'referral',
    15,
    300,
    'gift',
    ['Bouche-à-oreille', 'Word of mouth'],
    ['Parraine 15 amis.', 'Invite 15 friends.'],
  ),
  achievement(
    'level',
    5,
    50,
    'arrow-up-circle',
    ['En route', 'On the way'],
    ['Atteins le niveau 5.', 'Reach level 5.'],
  ),
  achievement(
    'level',
    20,
    300,
    'diamond',
    ['Sommet en vue', 'Summit in sight'],
    ['Atteins le niveau 20.', 'Reach level 20.'],
  ),
];

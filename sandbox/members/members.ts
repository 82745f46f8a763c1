import { hashPassword } from '../auth/passwords.ts';
import { type Clock, DAY } from '../base/clock.ts';
import type { Random } from '../base/random.ts';
import type { Member } from '../base/types.ts';
import { READY_MEMBERS } from './readyMembers.ts';

export const TERMS_VERSION = '3.1';
export const PRIVACY_VERSION = '2.4';

const CROWD = `ines awa malo jade thomas_r lea_m sohan mirabelle bastien_k oumou theo_dlc nine_a capucine gaspard_v
  yasmine ewen fatou_s marius_77 anouk ilan_d romy_ly soizic tidiane pauline_g noe_b celestin maya_rv ousmane lison
  augustin_p salome_j brice_n imene_k youri clemence_t amadou_d zelie hugo_vrn nawel titouan eloise_m bakary_s perrine
  sacha_l rosalie driss_a`.split(/\s+/);

const BIOS: Record<string, string> = {
  noor: 'Je parie sur la météo, jamais sur mon équipe.',
  awa: 'Le foot le samedi, la poésie le dimanche.',
  malo: 'Breton, têtu, souvent en retard, parfois devin.',
  jade: 'Cinéma, cuisine et beaucoup de mauvaise foi.',
  karim_b: 'Trois cafés, deux pronostics, une sieste.',
};

const PORTRAITS = ['noor', 'ines', 'awa', 'thomas_r', 'sohan', 'yasmine', 'ewen', 'maya_rv', 'tidiane', 'salome_j'];
const COVERS: Record<string, string> = { noor: 'meteo-orage', awa: 'football-stade', jade: 'cinema-plein-air' };

export function newMember(random: Random, joinedAt: number, username: string, email: string): Member {
  return {
    id: random.id(),
    username,
    email,
    currency: 'XAF',
    joinedAt,
    onboardingStep: 'USERNAME',
    acceptedTerms: null,
    acceptedPrivacy: null,
    interests: [],
    friends: [],
  };
}

export function createMembers(clock: Clock, random: Random): Member[] {
  const { ready, friend, twoFactor, blocked } = READY_MEMBERS;
  const members = [ready.username, twoFactor.username, blocked.username, ...CROWD].map((username): Member => {
    const joinedAt = clock.now() - random.between(70, 420) * DAY;
    return {
      ...newMember(random, joinedAt, username, `${username}@zebrolan.example`),
      bio: BIOS[username],
      avatar: PORTRAITS.includes(username) ? `portraits/${username}` : undefined,
      cover: COVERS[username] && `scenes/${COVERS[username]}`,
      onboardingStep: null,
      acceptedTerms: TERMS_VERSION,
      acceptedPrivacy: PRIVACY_VERSION,
    };
  });
  for (const { username, email, password } of [ready, friend, twoFactor, blocked]) {
    const member = members.find((one) => one.username === username);
    if (member) Object.assign(member, { email, password: hashPassword(password) });
  }
  for (const member of members) {
    if (member.username === blocked.username) member.blocked = true;
    if (member.username === twoFactor.username) {
      member.twoFactor = { secret: twoFactor.secret, enabled: true, backupCodes: [...twoFactor.backupCodes] };
    }
    while (member.friends.length < 5) befriend(member, random.pick(members));
  }
  const [first, second] = [ready, friend].map((named) => members.find((one) => one.username === named.username));
  if (first && second) befriend(first, second);
  return members;
}

function befriend(one: Member, other: Member) {
  if (one === other || one.friends.includes(other.id)) return;
  one.friends.push(other.id);
  other.friends.push(one.id);
}

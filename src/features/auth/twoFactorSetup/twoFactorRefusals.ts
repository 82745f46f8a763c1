// The requests fail with texts made to be shown, the server's own or ours: only their wording tells them apart.

type Message = string | null | undefined;

const MOTS = {
  motDePasse: /mot de passe|password/i,
  code: /verification code|invalid code|6 chiffres|code invalide/i,
  // The server also writes « Trop d'essais ».
  tropDEssais: /trop d(e|')|too many/i,
  dejaActive: /already enabled|déjà activ/i,
};

const dit = (mots: RegExp) => (message: Message) => mots.test(message ?? '');

const parleDuMotDePasse = dit(MOTS.motDePasse);
const parleDuCode = dit(MOTS.code);

export const tropDEssais = dit(MOTS.tropDEssais);
export const dejaActive = dit(MOTS.dejaActive);

export function erreurDeuxFacteurs(message: Message) {
  if (parleDuMotDePasse(message)) return 'motDePasse';
  return parleDuCode(message) ? 'code' : 'autre';
}

const CLES = {
  motDePasse: 'refonteV2.securiteAide.erreurMotDePasse',
  code: 'twoFactor.invalidCode',
  autre: 'refonteV2.securiteAide.erreurReseau',
} as const;

export const cleDeRefus = (message: Message) =>
  tropDEssais(message) ? 'refonteV2.securiteAide.erreurTropDEssais' : CLES[erreurDeuxFacteurs(message)];

/** Refusals of the code sent by e-mail, by the server's code. */
const CLES_DU_CODE_EMAIL = {
  email_otp_invalid: 'refonteV2.securiteAide.erreurCodeEmail',
  email_otp_expired: 'refonteV2.securiteAide.erreurCodeEmailExpire',
  email_otp_too_many_attempts: 'refonteV2.securiteAide.erreurCodeEmailEssais',
  two_factor_proof_required: 'refonteV2.securiteAide.erreurPreuveRequise',
} as const;

export const refusDuCodeEmail = (code: string | null | undefined): code is keyof typeof CLES_DU_CODE_EMAIL =>
  Object.hasOwn(CLES_DU_CODE_EMAIL, code ?? '');

export const cleDeRefusDeuxFacteurs = (code: string | null | undefined, message: Message) =>
  refusDuCodeEmail(code) ? CLES_DU_CODE_EMAIL[code] : cleDeRefus(message);

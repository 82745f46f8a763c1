import type { TwoFactorSetup } from '#/features/auth/twoFactorApi';

const present = (texte: string | undefined) => texte || null;

/** What an authenticator app can take the key from: a link, and a picture of it. */
export const sourceDuQr = ({ otpauthUrl, qrCode, qrCodeUrl }: TwoFactorSetup) => ({
  lien: otpauthUrl?.trim() ? otpauthUrl : null,
  image: present(qrCode) ?? present(qrCodeUrl),
});

export const cleDeLaReponse = (reponse: TwoFactorSetup) => ({
  secret: present(reponse.secret),
  ...sourceDuQr(reponse),
});

export type CleDeLApplication = ReturnType<typeof cleDeLaReponse>;

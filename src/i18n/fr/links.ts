export default {
  'deepLink.invalid': "Ce lien ne mène nulle part dans l'app.",
} as const;

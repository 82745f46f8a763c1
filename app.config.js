// What app.json can't say: the phone hands the links of the brand's site to the app.
const site = new URL(process.env.EXPO_PUBLIC_SITE_URL || 'https://www.zebrolan.example').hostname.replace(/^www\./, '');

export default ({ config }) => ({
  ...config,
  android: {
    ...config.android,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [site, `www.${site}`].map((host) => ({ scheme: 'https', host })),
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
});

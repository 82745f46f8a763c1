// What app.json can't say. Every command that builds the app reads this first, so a wrong setting stops it here.
const { EXPO_PUBLIC_API_URL: api, EXPO_PUBLIC_SITE_URL: site = 'https://www.zebrolan.example' } = process.env;

function refuse(message) {
  console.error(message);
  process.exit(1);
}

if (api && !/^https?:\/\/[^/\s]+(\/\S*)?\/api\/v\d+$/.test(api)) {
  refuse(`EXPO_PUBLIC_API_URL must be a web address that ends with /api/v1, not "${api}".`);
}
if (!URL.canParse(site) || !site.startsWith('https://')) {
  refuse(`EXPO_PUBLIC_SITE_URL must be an https:// address, not "${site}".`);
}
const domain = new URL(site).hostname.replace(/^www\./, '');

export default ({ config }) => ({
  ...config,
  android: {
    ...config.android,
    // The phone hands the links of the brand's site to the app.
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [domain, `www.${domain}`].map((host) => ({ scheme: 'https', host })),
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
});

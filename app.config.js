// What app.json can't say. Every command that builds the app reads this first, so a wrong setting stops it here.
const {
  EXPO_PUBLIC_API_URL: api,
  EXPO_PUBLIC_API_PINS: pins,
  EXPO_PUBLIC_PUSH_PROJECT_ID: pushProject,
  EXPO_PUBLIC_SITE_URL: site = 'https://www.zebrolan.example',
  GOOGLE_SERVICES_FILE: googleServicesFile,
  UPDATES_URL: updatesUrl,
  UPDATES_CERTIFICATE: updatesCertificate,
  UPDATES_CHANNEL: updatesChannel = 'production',
} = process.env;

// Gradle makes a release's bundle with `export:embed --dev false`.
const command = process.argv.slice(2).join(' ');
const isExport = command.startsWith('export') && !/(-p|--platform)[ =]web|--dev(?![ =]false)/.test(command);
const isReleaseForPhones = isExport || /--variant[ =]release/.test(command);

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
if (pins && !pins.split(',').every((pin) => /^[A-Za-z\d+/]{43}=$/.test(pin))) {
  refuse('EXPO_PUBLIC_API_PINS must be SHA-256 hashes in base64, separated by commas alone.');
}
// What a pipe of openssl commands answers when the first of them has reached no server.
const HASH_OF_NOTHING = '47DEQpj8HBSa+/TImW+5JCeuQeRkm5NMpJWZG3hSuFU=';
if (pins?.includes(HASH_OF_NOTHING)) {
  refuse('EXPO_PUBLIC_API_PINS holds the hash of an empty key: the server was not reached when it was made.');
}
if (pushProject && !/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(pushProject)) {
  refuse(`EXPO_PUBLIC_PUSH_PROJECT_ID must be the project's UUID at the push service, not "${pushProject}".`);
}
if (isReleaseForPhones && !api?.startsWith('https://')) {
  refuse(
    `A release for phones needs EXPO_PUBLIC_API_URL, an https:// address that ends with /api/v1${api ? `, not "${api}"` : ''}.`,
  );
}
if (isReleaseForPhones && !pins) {
  refuse('A release for phones needs EXPO_PUBLIC_API_PINS: without them it would connect no live channel.');
}
if (updatesUrl && !(updatesUrl.startsWith('https://') && updatesCertificate)) {
  refuse('UPDATES_URL must be an https:// address, and needs UPDATES_CERTIFICATE: unsigned code is never run.');
}
const updates = updatesUrl
  ? {
      url: updatesUrl,
      // The app asks by itself, once it has started.
      checkAutomatically: 'NEVER',
      codeSigningCertificate: updatesCertificate,
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
      requestHeaders: { 'expo-channel-name': updatesChannel },
    }
  : { enabled: false };
const domain = new URL(site).hostname.replace(/^www\./, '');

// The site's pages that have a screen in the app. The phone opens its others, such as the published terms and the
// packages of an update, in a browser: the app could only refuse them.
const pages = [
  ...['', 'home', 'zarnel', 'classement', 'wallet', 'wallet/history', 'wallet/deposit', 'social', 'profile'],
  ...['events', 'friends', 'notifications', 'activity', 'groups', 'leaderboard', 'missions', 'xp', 'achievements'],
  ...['predictions', 'prediction-history', 'shop', 'inventory', 'sonic-packs', 'my-packs', 'pack-editor'],
  ...['referral', 'register', 'legal/terms', 'legal/privacy'],
];
const withAnId = ['event', 'bet', 'wall', 'receipt', 'post', 'user', 'profile', 'group', 'challenge'];
const withAWord = ['events', 'join', 'referral'];
const paths = [
  ...pages.map((page) => ({ path: `/${page}` })),
  ...[...withAnId, ...withAWord].map((start) => ({ pathPrefix: `/${start}/` })),
];

export default ({ config }) => ({
  ...config,
  updates,
  // An update then never changes the version that the app reports as installed.
  runtimeVersion: { policy: 'appVersion' },
  android: {
    ...config.android,
    googleServicesFile,
    // The phone hands these links of the brand's site to the app.
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [...[domain, `www.${domain}`].map((host) => ({ scheme: 'https', host })), ...paths],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
});

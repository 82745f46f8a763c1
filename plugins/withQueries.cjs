const { withAndroidManifest } = require('expo/config-plugins');

const opening = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme, 'android:host': '*' } }],
});

/** From Android 11 on, `canOpen` says no to every scheme that the manifest doesn't name. */
module.exports = (config, schemes) =>
  withAndroidManifest(config, (mod) => {
    const [{ intent: intents }] = mod.modResults.manifest.queries;
    const named = intents.flatMap(({ data = [] }) => data.map(({ $ }) => $['android:scheme']));
    intents.push(...schemes.filter((scheme) => !named.includes(scheme)).map(opening));
    return mod;
  });

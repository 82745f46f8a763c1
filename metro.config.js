import { getDefaultConfig } from 'expo/metro-config';

const config = getDefaultConfig(import.meta.dirname);
config.transformer.getTransformOptions = async () => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: true,
    // Loading these late breaks packages that extend them while they load.
    nonInlinedRequires: ['react', 'react/jsx-runtime', 'react-native', 'expo', 'expo-modules-core'],
  },
});
// The small sound and picture files that the app ships, and the browser's reader of QR codes.
for (const ending of ['wav', 'webp', 'wasm']) {
  if (!config.resolver.assetExts.includes(ending)) config.resolver.assetExts.push(ending);
}
// Covered pages are frozen by our own module: it says why.
const freeze = { type: 'sourceFile', filePath: `${import.meta.dirname}/src/ui/navigation/Freeze.tsx` };
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'react-freeze' ? freeze : context.resolveRequest(context, name, platform);
export default config;

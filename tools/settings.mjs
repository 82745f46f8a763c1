import { existsSync } from 'node:fs';

/** Takes in the files of settings that Expo would read itself, in its order, before something is chosen in their place. */
export function readSettings(mode) {
  for (const file of [`.env.${mode}.local`, '.env.local', `.env.${mode}`, '.env']) {
    if (existsSync(file)) process.loadEnvFile(file);
  }
}

/** Checks find the same everywhere, whatever this machine sets for the app. */
export function forgetSettings() {
  process.env.EXPO_NO_DOTENV = '1';
  for (const name of Object.keys(process.env)) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];
}

/** For an app that no setting sends to another server. Without `api` it asks whoever serves the page. */
export function sandboxSettings(api) {
  const { EXPO_PUBLIC_API_URL, EXPO_PUBLIC_IMAGE_CDN_HOST } = process.env;
  if (EXPO_PUBLIC_API_URL) return {};
  // The sandbox serves the pictures, too.
  return { EXPO_PUBLIC_API_URL: api, EXPO_PUBLIC_IMAGE_CDN_HOST: EXPO_PUBLIC_IMAGE_CDN_HOST || '127.0.0.1' };
}

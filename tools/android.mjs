// npm run android: builds the app and puts it on a phone or emulator.
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { installWhatIsMissing } from './install.mjs';

const sdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT;
if (!sdk || !existsSync(sdk)) {
  console.error('No Android SDK found: install Android Studio and set ANDROID_HOME to its SDK folder.');
  process.exit(1);
}
installWhatIsMissing();
const port = process.env.PORT ?? '4100';
// The phone reaches this machine's sandbox and bundler through the cable.
for (const shared of [port, '8081']) {
  spawnSync(`${sdk}/platform-tools/adb`, ['reverse', `tcp:${shared}`, `tcp:${shared}`], { stdio: 'inherit' });
}
const { status } = spawnSync('expo', ['run:android', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: { EXPO_PUBLIC_API_URL: `http://127.0.0.1:${port}/api/v1`, ...process.env },
});
process.exit(status ?? 1);

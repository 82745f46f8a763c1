// npm run android: builds the app, puts it on a phone or emulator, and keeps the sandbox and the bundler running for it.
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { SANDBOX_PORT, startCommand, startDevServers } from './devServers.mjs';
import { installWhatIsMissing } from './install.mjs';
import { refuse } from './refuse.mjs';

/** Where a development build looks for its bundler. */
const BUNDLER_PORT = '8081';

const { ANDROID_HOME, ANDROID_SDK_ROOT, JAVA_HOME } = process.env;
const sdk = ANDROID_HOME ?? ANDROID_SDK_ROOT;
if (!sdk || !existsSync(sdk)) {
  refuse('No Android SDK found: install Android Studio and set ANDROID_HOME to its SDK folder.');
}
if (spawnSync(JAVA_HOME ? `${JAVA_HOME}/bin/java` : 'java', ['-version']).status !== 0) {
  refuse('No Java found: install JDK 17 and set JAVA_HOME to its folder.');
}
// The phone reaches this machine's sandbox and bundler through the cable.
for (const port of [SANDBOX_PORT, BUNDLER_PORT]) {
  const adb = spawnSync(`${sdk}/platform-tools/adb`, ['reverse', `tcp:${port}`, `tcp:${port}`], { stdio: 'inherit' });
  if (adb.status !== 0) {
    refuse(
      'adb reached no phone: connect one with USB debugging on, or start an emulator. Of several, name one in ANDROID_SERIAL.',
    );
  }
}
installWhatIsMissing();
const stop = startDevServers(BUNDLER_PORT);
// The keys belong to the bundler.
const build = startCommand(
  'expo',
  ['run:android', '--no-bundler', ...process.argv.slice(2)],
  ['ignore', 'inherit', 'inherit'],
);
build.on('close', (code) => {
  if (code !== 0) stop(code ?? 1);
});

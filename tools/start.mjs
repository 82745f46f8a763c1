// npm start: the web version and the sandbox, on this machine alone.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { endsWithThis } from './endsWithThis.mjs';
import { installWhatIsMissing } from './install.mjs';
import { refuse } from './refuse.mjs';
import { exportWeb } from './run.mjs';
import { readSettings } from './settings.mjs';

readSettings('production');
const { PORT = '4100' } = process.env;
/** Each port has a folder of its own: no other build takes the app from under a running server. */
const root = `dist/start-${PORT}`;

// Held until the server takes it: a second start in the meantime would build into the same folder.
const place = createServer((visitor) => visitor.destroy());
try {
  await once(place.listen(Number(PORT), '127.0.0.1'), 'listening');
} catch ({ code, message }) {
  const reasons = {
    EADDRINUSE: `Port ${PORT} is in use. Choose another one: PORT=${Number(PORT) + 1} npm start`,
    ERR_SOCKET_BAD_PORT: `PORT is no port number: ${PORT}`,
  };
  refuse(reasons[code] ?? message);
}
installWhatIsMissing();
console.log('Building the web version…');
const build = await exportWeb(root);
if (!build.ok) refuse(`${build.output}\nThe web version could not be built: see above.`);
place.close();
const server = spawn('node', ['sandbox/server.ts'], {
  stdio: 'inherit',
  env: { ...process.env, PORT, APP_ROOT: root },
});
endsWithThis(server).on('close', (code) => process.exit(code ?? 0));

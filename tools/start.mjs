// npm start: the web version and the sandbox, on this machine alone.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { installWhatIsMissing } from './install.mjs';
import { exportWeb } from './run.mjs';

const { PORT = '4100' } = process.env;
/** Each port has a folder of its own: no other build takes the app from under a running server. */
const root = `dist/start-${PORT}`;

// Held until the server takes it: a second start in the meantime would build into the same folder.
const place = createServer((visitor) => visitor.destroy());
try {
  await once(place.listen(Number(PORT), '127.0.0.1'), 'listening');
} catch ({ code, message }) {
  const isTaken = code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${PORT} is in use. Choose another one: PORT=${Number(PORT) + 1} npm start` : message);
  process.exit(1);
}
installWhatIsMissing();
console.log('Building the web version…');
const build = await exportWeb(root);
if (!build.ok) {
  console.error(`${build.output}\nThe web version could not be built: see above.`);
  process.exit(1);
}
place.close();
const server = spawn('node', ['sandbox/server.ts'], {
  stdio: 'inherit',
  env: { ...process.env, PORT, APP_ROOT: root },
});
server.on('close', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));

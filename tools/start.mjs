// npm start: the web version and the sandbox, on this machine alone.
import { spawn } from 'node:child_process';
import { installWhatIsMissing } from './install.mjs';
import { exportWeb } from './run.mjs';

installWhatIsMissing();
console.log('Building the web version…');
const build = await exportWeb();
if (!build.ok) {
  console.error(`${build.output}\nThe web version could not be built: see above.`);
  process.exit(1);
}
const server = spawn('node', ['sandbox/server.ts'], { stdio: 'inherit' });
server.on('close', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));

// npm run dev: the sandbox, and the app with fast refresh in a browser or on a phone at the end of a cable.
import { spawn } from 'node:child_process';
import { installWhatIsMissing } from './install.mjs';

installWhatIsMissing();
const port = process.env.PORT ?? '4100';
const sandbox = spawn('node', ['--watch', 'sandbox/server.ts'], {
  stdio: 'inherit',
  env: { ...process.env, PORT: port },
});
const app = spawn('expo', ['start', '--localhost', '--port', process.env.APP_PORT ?? '8090'], {
  stdio: 'inherit',
  env: {
    EXPO_PUBLIC_API_URL: `http://127.0.0.1:${port}/api/v1`,
    EXPO_PUBLIC_IMAGE_CDN_HOST: '127.0.0.1',
    ...process.env,
  },
});
const stop = (code) => {
  sandbox.kill();
  app.kill();
  process.exit(code ?? 0);
};
sandbox.on('close', stop);
app.on('close', stop);

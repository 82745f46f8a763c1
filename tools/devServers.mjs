import { spawn } from 'node:child_process';
import { endsWithThis } from './endsWithThis.mjs';
import { readSettings, sandboxSettings } from './settings.mjs';

readSettings('development');
export const SANDBOX_PORT = process.env.PORT ?? '4100';

const env = {
  ...process.env,
  ...sandboxSettings(`http://127.0.0.1:${SANDBOX_PORT}/api/v1`),
  PORT: SANDBOX_PORT,
};

/** Starts a command with the settings of an app that talks to this machine's sandbox, or to the server that was set. */
export const startCommand = (command, args, stdio = 'inherit') => endsWithThis(spawn(command, args, { stdio, env }));

/** The sandbox and the bundler, until one of them ends. Answers the function that ends both, and this process. */
export function startDevServers(bundlerPort) {
  // The sandbox announces the app, and has built none itself.
  env.APP_URL = `http://localhost:${bundlerPort}`;
  const servers = [
    startCommand('node', ['--watch', 'sandbox/server.ts']),
    startCommand('expo', ['start', '--localhost', '--port', bundlerPort]),
  ];
  const stop = (code) => process.exit(code ?? 0);
  for (const server of servers) server.on('close', stop);
  return stop;
}

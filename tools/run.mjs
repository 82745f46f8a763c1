import { spawn } from 'node:child_process';
import { endsWithThis } from './endsWithThis.mjs';
import { sandboxSettings } from './settings.mjs';

/** The settings of every build here: no questions, no news from outside. */
export const BUILD_ENV = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1', NODE_ENV: 'production' };

/** Runs a command and keeps what it says. */
export function run(command, args, env = {}, cwd = process.cwd()) {
  return new Promise((done) => {
    const started = performance.now();
    const child = endsWithThis(
      spawn(command, args, { cwd, env: { ...process.env, ...env }, stdio: ['ignore', 'pipe', 'pipe'] }),
    );
    let output = '';
    const keep = (chunk) => {
      output += chunk;
    };
    child.stdout.on('data', keep);
    child.stderr.on('data', keep);
    child.on('error', (error) => done({ ok: false, output: String(error), seconds: 0 }));
    child.on('close', (code) => done({ ok: code === 0, output, seconds: (performance.now() - started) / 1000 }));
  });
}

export const exportWeb = (directory = 'dist/web') => exportApp('web', directory, sandboxSettings());

export const exportApp = (platform, directory, env = {}) =>
  run('expo', ['export', '-p', platform, '--output-dir', directory], { ...BUILD_ENV, ...env });

/** An app of the same libraries that does nothing, to measure this one against. */
export const exportEmpty = () =>
  run('expo', ['export', '-p', 'web', '--output-dir', '../../../dist/empty'], BUILD_ENV, 'tools/bench/empty');

// Runs before anything is installed, so it uses nothing but Node itself.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { refuse } from './refuse.mjs';

const read = (file) => (existsSync(file) ? readFileSync(file, 'utf8') : '');

/** What npm says it installed, against what the lock file asks for. */
function isComplete() {
  const installed = read('node_modules/.package-lock.json');
  if (!installed) return false;
  const { packages } = JSON.parse(installed);
  return Object.entries(JSON.parse(read('package-lock.json')).packages).every(
    ([path, { version, optional }]) => !path || optional || packages[path]?.version === version,
  );
}

export function installWhatIsMissing() {
  if (isComplete()) return;
  console.log('Installing packages: about a minute, once.');
  const { status } = spawnSync('npm', ['ci', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) refuse('npm ci failed: see its message above.');
}

import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';

const PINS = Buffer.alloc(32).toString('base64');
const HASH_OF_NOTHING = createHash('sha256').digest('base64');

/** What a command that builds the app is told when it reads its settings; nothing when they will do. */
function refusal(command: string, api?: string, pins?: string) {
  const { PATH } = process.env;
  const env = { PATH, NODE_ENV: 'production' as const, EXPO_PUBLIC_API_URL: api, EXPO_PUBLIC_API_PINS: pins };
  const read = ['--input-type=module', '-e', "await import('./app.config.js')", 'expo', ...command.split(' ')];
  return spawnSync('node', read, { encoding: 'utf8', env }).stderr;
}

test.each([
  ['export -p android', undefined, PINS, 'needs EXPO_PUBLIC_API_URL'],
  ['export:embed --platform android --dev false', 'http://api.test/api/v1', PINS, 'not "http://api.test/api/v1"'],
  ['run:android --variant release', 'https://api.test/api/v1', undefined, 'needs EXPO_PUBLIC_API_PINS'],
  ['export -p android', 'https://api.test/api/v1', HASH_OF_NOTHING, 'holds the hash of an empty key'],
  ['export -p android', 'https://api.test', PINS, 'must be a web address that ends with /api/v1'],
])('%s is refused for the address %s and the pins %s', (command, api, pins, message) => {
  expect(refusal(command, api, pins)).toContain(message);
});

test.each([
  ['export -p android', 'https://api.test/api/v1', PINS],
  ['export -p web', undefined, undefined],
  ['run:android', 'http://127.0.0.1:4100/api/v1', undefined],
])('%s goes on with the address %s', (command, api, pins) => {
  expect(refusal(command, api, pins)).toBe('');
});

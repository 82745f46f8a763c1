import { spawn } from 'node:child_process';
import { once } from 'node:events';

const STARTS_A_CHILD = `
  import { spawn } from 'node:child_process';
  import { endsWithThis } from './tools/endsWithThis.mjs';
  console.log(endsWithThis(spawn('sleep', ['60'])).pid);
  setInterval(() => {}, 1000);`;

const isRunning = (pid: number) => {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
};

test.each([
  ['itself', 'exec node'],
  ["by the end of npm's shell alone", 'node'],
])('a command that is ended %s takes its child along', async (_how, node) => {
  const env = { ...process.env, npm_lifecycle_event: 'start', CODE: STARTS_A_CHILD };
  const shell = spawn('sh', ['-c', `${node} --input-type=module -e "$CODE"; exit`], { env });
  const [said] = await once(shell.stdout, 'data');
  const child = Number(said);
  expect(isRunning(child)).toBe(true);
  shell.kill();
  while (isRunning(child)) await new Promise((later) => setTimeout(later, 50));
});

// The sandbox of the whole-app check, in a process of its own: jest as Android can't load a server.
import { startSandbox } from '../../sandbox/startSandbox.ts';
import { ALL_VISITS } from './allVisits.ts';
import { lookUpIn } from './lookUp.ts';

const sandbox = await startSandbox();
const { session, lookup } = await lookUpIn(sandbox);
const params: Record<string, { value?: object; failure?: string }> = {};
for (const visit of ALL_VISITS) {
  try {
    params[visit.title] = { value: await visit.params?.(lookup) };
  } catch (error) {
    params[visit.title] = { failure: String(error) };
  }
}
const started = { url: sandbox.url, session, params };
export type Started = typeof started;

process.once('disconnect', () => process.exit());
process.send?.(started);

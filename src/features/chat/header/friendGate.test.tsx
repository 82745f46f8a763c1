import { peutEtreDefie } from './friendGate';

test.each([
  { amis: undefined, id: 'awa', peut: true },
  { amis: undefined, id: '', peut: false },
  { amis: new Set<string>(), id: 'awa', peut: false },
  { amis: new Set(['awa']), id: 'awa', peut: true },
])('with the friends $amis, "$id" may be challenged: $peut', ({ amis, id, peut }) => {
  expect(peutEtreDefie(amis, id)).toBe(peut);
});

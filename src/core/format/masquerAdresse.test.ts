import { masquerAdresse } from './masquerAdresse';

test.each([
  [' awa@exemple.fr ', 'a•••@exemple.fr'],
  ['awa@', null],
  ['@exemple.fr', null],
  [undefined, null],
])('%j is shown as %s', (address, masked) => {
  expect(masquerAdresse(address)).toBe(masked);
});

import { act, renderHook } from '@testing-library/react-native';
import { useFeuilleRetenue } from './useFeuilleRetenue';

type Etape = readonly ['ouvrir', string] | readonly ['fermer'] | readonly ['liberer'];

test.each<[string, Etape[], unknown[]]>([
  ['keeps its target until the sheet has gone', [['ouvrir', 'a'], ['fermer']], ['a', false]],
  ['then lets it go', [['ouvrir', 'a'], ['fermer'], ['liberer']], [null, false]],
  [
    'keeps a new target when the old sheet ends late',
    [['ouvrir', 'a'], ['fermer'], ['ouvrir', 'b'], ['liberer']],
    ['b', true],
  ],
  ['has nothing to close at first', [['fermer'], ['liberer']], [null, false]],
])('%s', async (_, etapes, attendu) => {
  const { result } = await renderHook(() => useFeuilleRetenue<string>());
  const { ouvrir } = result.current;
  for (const [operation, cible = ''] of etapes) await act(async () => result.current[operation](cible));
  expect([result.current.cible, result.current.ouverte]).toEqual(attendu);
  expect(result.current.ouvrir).toBe(ouvrir);
});

import { act, fireEvent, screen } from '@testing-library/react-native';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Klash } from '#/features/wall/klash';
import { unKlash } from '#/features/wall/sampleKlash';
import { answers, press, refusal, sent, settle, showOnWall, toasts } from '#/features/wall/testWall';
import { i18n } from '#/i18n/i18n';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useAnnulationKlashV2 } from './useAnnulationKlash';

function Page({ klash }: { klash: Klash }) {
  const { confirmer, dialogue } = useAnnulationKlashV2();
  return (
    <>
      <BoutonV2 libelle="Menu" onPress={() => confirmer(klash)} testID="demander" />
      {dialogue}
    </>
  );
}

async function answer(name: string, times = 1) {
  const button = screen.getByRole('button', { name });
  // In one go, before anything is drawn again.
  await act(async () => {
    for (let tap = 0; tap < times; tap += 1) await fireEvent.press(button);
  });
  await settle();
}

test.each([
  { remaining: 500_000, says: /^Tes 5.000.ZUV te reviennent/ },
  { remaining: 320_000, says: /^3.200.ZUV te reviennent, 1.800.ZUV restent en jeu/ },
])('each confirmation of $remaining sends one cancellation, under its own key', async ({ remaining, says }) => {
  answers.set('DELETE /wall/k1', [refusal('wall_disabled'), {}]);
  await showOnWall(<Page klash={unKlash({ remaining })} />);
  await press('demander');
  expect(screen.getByText(says)).toBeOnTheScreen();
  await answer('Garder');
  expect(sent).toEqual([]);

  await press('demander');
  await answer('Retirer', 2);
  await press('demander');
  await answer('Retirer');
  expect(sent.map(({ route }) => route)).toEqual(['DELETE /wall/k1', 'DELETE /wall/k1']);
  expect(sent[0]?.key).not.toBe(sent[1]?.key);
  expect(toasts).toEqual([i18n.t('wall.errDisabled')]);
});

test('the figures follow a take that comes in meanwhile', async () => {
  const { client } = await showOnWall(<Page klash={unKlash()} />);
  await press('demander');
  await act(async () => client.setQueryData(queryKeys.wall.detail('k1'), unKlash({ remaining: 100_000 })));
  await settle();
  expect(screen.getByText(/^1.000.ZUV te reviennent, 4.000/)).toBeOnTheScreen();
});

import { act, renderHook } from '@testing-library/react-native';
import { useBasculeRattrapee } from './useBasculeRattrapee';

async function aSwitch() {
  const calls: { resolve: (value: boolean) => void; reject: (failure: Error) => void }[] = [];
  const told = { surSucces: jest.fn(), surEchec: jest.fn() };
  const basculer = () => new Promise<boolean>((resolve, reject) => calls.push({ resolve, reject }));
  const hook = await renderHook((servi: boolean) => useBasculeRattrapee({ servi, basculer, ...told }), {
    initialProps: false,
  });
  const choose = (value: boolean) => act(async () => hook.result.current.changer(value));
  const answer = (value: boolean) => act(async () => calls.at(-1)?.resolve(value));
  return { ...hook, ...told, calls, choose, answer };
}

test.each([
  ['one tap', [true], [true]],
  ['a change of mind', [true, false], [true, false]],
  ['a server that never flips', [true], [false, false, false]],
])('%s', async (_, choices, answers) => {
  const { result, calls, choose, answer, surSucces } = await aSwitch();
  for (const choice of choices) await choose(choice);
  expect(result.current.valeur).toBe(choices.at(-1));
  for (const value of answers) await answer(value);
  expect(calls).toHaveLength(answers.length);
  expect(result.current.valeur).toBe(answers.at(-1));
  expect(surSucces.mock.calls).toEqual([[answers.at(-1)]]);
});

test('a failure puts the switch back, and the served value moves it only at rest', async () => {
  const { result, rerender, calls, choose, surEchec } = await aSwitch();
  await rerender(true);
  expect(result.current.valeur).toBe(true);
  await choose(false);
  await rerender(false);
  await act(async () => calls[0]?.reject(new Error('cut')));
  expect(result.current.valeur).toBe(true);
  expect(surEchec).toHaveBeenCalledTimes(1);
});

test('an answer that comes after the screen has closed is still told', async () => {
  const { unmount, choose, answer, surSucces } = await aSwitch();
  await choose(true);
  await unmount();
  await answer(true);
  expect(surSucces).toHaveBeenCalledWith(true);
});

import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { queryKeys } from '#/core/cache/queryKeys';
import { keepWords, takeWords } from '#/core/write/unsentWords';
import { answers, LOST, refusal, sent, settle, showOnWall, toasts } from '#/features/wall/testWall';
import { PiedDEnvoi } from './PiedDEnvoi';
import { ligneDuKlash, useEnvoiKlash } from './useEnvoiKlash';

const onTermine = jest.fn();
let envoi: ReturnType<typeof useEnvoiKlash>;

function Ecran() {
  const actuel = useEnvoiKlash('k1', onTermine);
  useEffect(() => {
    envoi = actuel;
  });
  return <View />;
}

async function choisir(...ids: string[]) {
  onTermine.mockClear();
  const shown = await showOnWall(<Ecran />);
  for (const id of ids) await act(() => envoi.basculer({ genre: 'groupe', id, nom: id, avatarUrl: null }));
  return shown;
}

test('a closed share right wins over any other failure', async () => {
  answers.set('POST /groups/a/messages', [LOST]);
  answers.set('POST /groups/b/messages', [refusal('wall_share_disabled')]);
  const { client } = await choisir('a', 'b');
  await act(() => void envoi.envoyer(''));
  await settle(10_000);
  expect(toasts).toEqual(["Le partage de klashs est fermé pour l'instant."]);
  expect(client.getQueryState(queryKeys.auth.me)?.isInvalidated).toBe(true);
  expect(onTermine).toHaveBeenCalledTimes(1);
});

test('a line that one chat has refused is kept for the next time, until it has left', async () => {
  answers.set('POST /groups/a/messages', [refusal('group_gone'), { body: { id: 'm1' } }]);
  answers.set('POST /groups/b/messages', [{ body: { id: 'm2' } }]);
  const { show } = await choisir('a', 'b');
  await act(() => void envoi.envoyer('Qui ose ?'));
  await show(<View />);
  await settle(3000);
  expect(takeWords(ligneDuKlash('k1'))).toBe('Qui ose ?');
  await choisir('a');
  await act(() => void envoi.envoyer('Qui ose ?'));
  await settle(3000);
  expect(takeWords(ligneDuKlash('k1'))).toBe('');
});

test('a refused line that is then emptied in its field is gone for good', async () => {
  await showOnWall(<PiedDEnvoi choisis={1} echecs={0} enCours={false} onEnvoyer={() => {}} wallBetId="k1" />);
  const champ = screen.getByTestId('partager-klash-message');
  await fireEvent.changeText(champ, 'Qui ose ?');
  keepWords({ [ligneDuKlash('k1')]: 'Qui ose ?' });
  await fireEvent.changeText(champ, '');
  expect(takeWords(ligneDuKlash('k1'))).toBe('');
});

test('two presses send once, and the outcome is told after the screen has gone', async () => {
  const message = { id: 'm1', senderId: 'me', content: '', type: 'WALLBET_SHARE', createdAt: '2026-09-12T18:00:00Z' };
  answers.set('POST /groups/a/messages', [new Promise((answer) => setTimeout(answer, 3000, { body: message }))]);
  const { show } = await choisir('a');
  await act(() => void Promise.all([envoi.envoyer('  '), envoi.envoyer('  ')]));
  await show(<View />);
  await settle(3000);
  expect(sent.map(({ body }) => body)).toEqual([{ content: '', type: 'WALLBET_SHARE', wallBetId: 'k1' }]);
  expect(toasts).toEqual(['Klash envoyé dans 1 discussion']);
  expect(onTermine).not.toHaveBeenCalled();
});

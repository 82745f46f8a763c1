import { fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { DialogueV2 } from './DialogueV2';
import { useTextesRetenus } from './useTextesRetenus';

const textes = (titre: string) => ({ titre, phrase: '', annuler: 'Garder', confirmer: 'Retirer' });

test('each button answers for itself', async () => {
  const [onAnnuler, onConfirmer] = [jest.fn(), jest.fn()];
  await render(
    <ThemeProvider>
      <DialogueV2 {...textes('Retirer Awa ?')} onAnnuler={onAnnuler} onConfirmer={onConfirmer} visible />
    </ThemeProvider>,
  );
  await fireEvent.press(screen.getByRole('button', { name: 'Retirer' }));
  expect([onAnnuler.mock.calls.length, onConfirmer.mock.calls.length]).toEqual([0, 1]);
  await fireEvent.press(screen.getByRole('button', { name: 'Garder' }));
  expect(onAnnuler).toHaveBeenCalledTimes(1);
});

test('a dialog that fades out keeps its last words', async () => {
  const { result, rerender } = await renderHook(
    ({ visible, titre }: { visible: boolean; titre: string }) => useTextesRetenus(visible, textes(titre)).titre,
    { initialProps: { visible: true, titre: 'Awa' } },
  );
  await rerender({ visible: true, titre: 'Karim' });
  await rerender({ visible: false, titre: '' });
  expect(result.current).toBe('Karim');
  await rerender({ visible: true, titre: 'Noa' });
  expect(result.current).toBe('Noa');
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { MenuSouleve } from './MenuSouleve';

let told: string[];
const tell = (what: string) => () => void told.push(what);
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const box = { x: 0, y: 300, largeur: 390, hauteur: 60 };

function Owner() {
  const [open, setOpen] = useState(true);
  if (!open) return null;
  return (
    <MenuSouleve
      actions={['reply', 'delete'].map((cle) => ({ cle, libelle: cle, icone: null, geste: tell(cle) }))}
      ancrage="gauche"
      copie={null}
      mesures={{ rangee: box, cible: box }}
      onAffiche={tell('raised')}
      onFerme={() => {
        told.push('removed');
        setOpen(false);
      }}
      onRepose={tell('landed')}
      // A row that never answers must not keep the menu open.
      remesurer={() => new Promise(() => {})}
      testID="menu"
    />
  );
}

const lay = (id: string, height: number) =>
  fireEvent(screen.getByTestId(id), 'layout', { nativeEvent: { layout: { width: 390, height } } });

beforeEach(async () => {
  jest.useFakeTimers();
  told = [];
  await render(<Owner />, { wrapper: ThemeProvider });
  await lay('menu-couche', 844);
  await lay('menu-contenu', 104);
});
afterEach(() => jest.useRealTimers());

test('the first choice counts, however soon, and runs after the menu has gone', async () => {
  await pass(100);
  expect(screen.queryByTestId('garde-d-arrivee')).toBeNull();
  await fireEvent.press(screen.getByTestId('menu-action-reply'));
  await fireEvent.press(screen.getByTestId('menu-action-delete'));
  expect(told).toEqual(['raised']);
  await pass(1000);
  expect(told).toEqual(['raised', 'landed', 'removed', 'reply']);
});

test('closed before its lift, it never hides the row', async () => {
  await fireEvent.press(screen.getByTestId('menu-voile'));
  await pass(1000);
  expect(told).toEqual(['landed', 'removed']);
});

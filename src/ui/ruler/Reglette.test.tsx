import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { spoken } from '#/platform/accessibility/fake';
import { felt } from '#/platform/haptics/fake';
import { heard } from '#/platform/sound/fake';
import { Reglette, type RegletteProps } from './Reglette';

const PAS = COMPOSANTS_V2.reglette.petitTrait;
const onChange = jest.fn();

function Parent(props: Partial<RegletteProps>) {
  const [valeur, setValeur] = useState(5000);
  return (
    <ThemeProvider>
      <Reglette
        maxZuv={20_000}
        minZuv={1000}
        onChange={(montant) => {
          onChange(montant);
          setValeur(montant);
        }}
        valeurZuv={valeur}
        {...props}
      />
    </ThemeProvider>
  );
}

async function show(props?: Partial<RegletteProps>) {
  onChange.mockClear();
  felt.length = 0;
  heard.length = 0;
  await render(<Parent {...props} />);
  const layout = { nativeEvent: { layout: { width: 300, height: 56 } } };
  await fireEvent(screen.getByTestId('reglette-bande'), 'layout', layout);
}
const band = () => screen.getByTestId('reglette-defilement', { includeHiddenElements: true });
const at = (tick: number) => ({ nativeEvent: { contentOffset: { x: tick * PAS, y: 0 } } });
const ruler = () => screen.getByRole('adjustable');

test('a drag moves the amount, is felt and heard, and ends on a tick', async () => {
  await show();
  expect(ruler()).toHaveAccessibleName('Ta mise, en ZUV');
  expect(ruler()).toHaveAccessibilityValue({ min: 1000, max: 20_000, now: 5000, text: '5\u202f000 ZUV' });
  await fireEvent(band(), 'scrollBeginDrag');
  await fireEvent(band(), 'scroll', at(43.2));
  expect(screen.getByText('5\u202f300')).toBeOnTheScreen();
  await fireEvent(band(), 'scrollEndDrag', at(43.8));
  expect(onChange).toHaveBeenLastCalledWith(5400);
  expect(felt[0]).toBe('clockTick');
  expect(heard).toHaveLength(felt.length);
});

test('without notches a drag is neither felt nor heard', async () => {
  await show({ retourCran: false });
  await fireEvent(band(), 'scrollBeginDrag');
  await fireEvent(band(), 'scroll', at(50));
  expect(onChange).toHaveBeenCalledWith(6000);
  expect([...felt, ...heard]).toEqual([]);
});

test('a typed amount above the maximum is brought down, and the member is told', async () => {
  await show({ indication: 'Solde : 20 000 ZUV' });
  await userEvent.press(screen.getByTestId('reglette-saisir'));
  const field = screen.getByTestId('reglette-champ');
  expect(field).toHaveProp('value', '5000');
  await fireEvent.changeText(field, '50000');
  await userEvent.press(screen.getByRole('button', { name: 'Valider le montant' }));
  expect(onChange).toHaveBeenLastCalledWith(20_000);
  const told = 'Ramenée au maximum\u202f: 20\u202f000 ZUV';
  expect(screen.getByTestId('reglette-indication')).toHaveTextContent(told);
  expect(spoken.at(-1)).toBe(told);
});

test('a screen reader and a keyboard move it tick by tick', async () => {
  await show();
  await fireEvent(ruler(), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(onChange).toHaveBeenLastCalledWith(5100);
  const key = (name: string) =>
    act(() => ruler().props.onKeyDown({ nativeEvent: { key: name }, preventDefault: jest.fn() }));
  await key('ArrowLeft');
  expect(onChange).toHaveBeenLastCalledWith(5000);
  await key('End');
  expect(onChange).toHaveBeenLastCalledWith(20_000);
});

test('with a maximum below the minimum nothing can be changed', async () => {
  await show({ maxZuv: 500 });
  expect(band()).toHaveProp('scrollEnabled', false);
  expect(screen.queryByTestId('reglette-saisir')).toBeNull();
  await fireEvent(ruler(), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(onChange).not.toHaveBeenCalled();
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, Dimensions, StyleSheet, View } from 'react-native';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { NATIVE_DES_LA_CREATION, vitesseEnTrajets } from './glissadeFeuille';
import { useArmementFeuille } from './useArmementFeuille';

const HAUTEUR = 400;
const layout = (height: number) => ({ nativeEvent: { layout: { x: 0, y: 0, width: 360, height } } });
const attendre = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

// Here nothing but the script thread moves the values.
NATIVE_DES_LA_CREATION.useNativeDriver = false;

let dit: string[] = [];

function Feuille({ visible }: { visible: boolean }) {
  const armement = useArmementFeuille({
    visible,
    horsChamp: 800,
    avantMontee: () => dit.push('avant'),
    aLaFermeture: () => dit.push('ferme'),
    apresDescente: () => dit.push('partie'),
  });
  if (!armement.montee) return null;
  const { translateY, opaciteFeuille, opaciteVoile, transmettreElan } = armement.glissade;
  return (
    <View testID="racine" onLayout={armement.surTailleRacine} onAccessibilityTap={armement.surFenetrePosee}>
      <Animated.View testID="voile" style={{ opacity: opaciteVoile }} />
      <Animated.View
        testID="feuille"
        style={{ opacity: opaciteFeuille, transform: [{ translateY }] }}
        onLayout={armement.surTailleFeuille}
        onTouchEnd={() => transmettreElan(4000)}
      />
    </View>
  );
}

const poserFenetre = () => fireEvent(screen.getByTestId('racine'), 'accessibilityTap');
const mesurerRacine = (height = Dimensions.get('screen').height) =>
  fireEvent(screen.getByTestId('racine'), 'layout', layout(height));
const mesurerFeuille = (height = HAUTEUR) => fireEvent(screen.getByTestId('feuille'), 'layout', layout(height));
const style = (id: string) => StyleSheet.flatten(screen.getByTestId(id).props.style);
const decalage = () => style('feuille').transform[0].translateY;

async function ouvrir() {
  await render(<Feuille visible />);
  await poserFenetre();
  await mesurerRacine();
  await mesurerFeuille();
}

beforeEach(() => {
  jest.useFakeTimers();
  dit = [];
  setSystemSetting('reduceMotion', false);
});
afterEach(() => jest.useRealTimers());

test('rises over its own height and goes after its descent', async () => {
  await ouvrir();
  expect(dit).toEqual(['avant']);
  expect(decalage()).toBe(HAUTEUR);
  await attendre(60);
  expect(decalage()).toBeGreaterThan(0);
  expect(decalage()).toBeLessThan(HAUTEUR);
  await attendre(1000);
  expect([decalage(), style('voile').opacity, style('feuille').opacity]).toEqual([0, 1, 1]);

  await screen.rerender(<Feuille visible={false} />);
  expect(dit).toEqual(['avant', 'ferme']);
  await attendre(1000);
  expect(screen.queryByTestId('feuille')).toBeNull();
  expect(dit).toEqual(['avant', 'ferme', 'partie']);
});

test.each([
  ['window last', [mesurerFeuille, mesurerRacine, poserFenetre]],
  ['root last', [poserFenetre, mesurerFeuille, mesurerRacine]],
  ['sheet last', [mesurerRacine, poserFenetre, mesurerFeuille]],
])('waits for window, root and its own size: %s', async (_, etapes) => {
  await render(<Feuille visible />);
  for (const etape of etapes) {
    expect(dit).toEqual([]);
    await etape();
  }
  expect(dit).toEqual(['avant']);
});

test('rises all the same when the root stays lower than the screen', async () => {
  await render(<Feuille visible />);
  await mesurerRacine(500);
  await mesurerFeuille();
  await poserFenetre();
  await attendre(119);
  expect(dit).toEqual([]);
  await attendre(1);
  expect(dit).toEqual(['avant']);
});

test('hidden before it rose, it goes at once', async () => {
  await render(<Feuille visible />);
  await screen.rerender(<Feuille visible={false} />);
  expect(screen.queryByTestId('feuille')).toBeNull();
  expect(dit).toEqual(['ferme', 'partie']);
});

test('never shown, it says nothing of leaving', async () => {
  await render(<Feuille visible={false} />);
  expect(dit).toEqual(['ferme']);
});

test('asked back on its way down, it rises from where it is', async () => {
  await ouvrir();
  await attendre(1000);
  await screen.rerender(<Feuille visible={false} />);
  await attendre(50);
  const ici = decalage();
  expect(ici).toBeGreaterThan(0);
  await screen.rerender(<Feuille visible />);
  expect(decalage()).toBeCloseTo(ici);
  await attendre(1000);
  expect(decalage()).toBe(0);
  expect(dit).not.toContain('partie');
});

test('goes down faster with the speed of the finger, for half a second', async () => {
  const apres = async (delai: number) => {
    dit = [];
    await ouvrir();
    await attendre(1000);
    await fireEvent(screen.getByTestId('feuille'), 'touchEnd');
    await attendre(delai);
    await screen.rerender(<Feuille visible={false} />);
    await attendre(34);
    const ici = decalage();
    await screen.unmount();
    return ici;
  };
  const [vite, repos] = [await apres(300), await apres(600)];
  expect(vite).toBeGreaterThan(repos + 50);
});

test('under reduced motion it fades in its place', async () => {
  setSystemSetting('reduceMotion', true);
  await ouvrir();
  await attendre(75);
  expect(decalage()).toBe(0);
  expect(style('feuille').opacity).toBeGreaterThan(0);
  expect(style('feuille').opacity).toBeLessThan(1);
  await attendre(100);
  expect(style('feuille').opacity).toBe(1);
});

test.each([
  [1200, 400, -3],
  [1200, 0, 0],
  [Number.NaN, 400, 0],
])('%d points a second over %d points are %d slides a second', (vitesse, trajet, attendu) => {
  expect(vitesseEnTrajets(vitesse, trajet)).toBe(attendu);
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, Text } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { configureReanimatedLogger, getAnimatedStyle, ReanimatedLogLevel } from 'react-native-reanimated';
import { banniereDisponible, declarerHoteBanniere, declarerRelaisBanniere } from '#/core/bannerBus';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { NATIVE_DES_LA_CREATION } from './glissadeFeuille';
import { SimpleBottomSheet, type SimpleBottomSheetProps } from './SimpleBottomSheet';

NATIVE_DES_LA_CREATION.useNativeDriver = false;
// Nothing scrolls here, which the library would say at each move.
configureReanimatedLogger({ level: ReanimatedLogLevel.error });

const HAUTEUR = 400;
const layout = (height: number) => ({ nativeEvent: { layout: { x: 0, y: 0, width: 360, height } } });
const attendre = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const glissade = () => screen.getByTestId('feuille-glissade');

const onClose = jest.fn();
const onRetourMateriel = jest.fn();
const apresDescente = jest.fn();

const feuille = (props: Partial<SimpleBottomSheetProps>) => (
  <ThemeProvider>
    <SimpleBottomSheet apresDescente={apresDescente} onClose={onClose} visible {...props}>
      <Text>contenu</Text>
    </SimpleBottomSheet>
  </ThemeProvider>
);

/** The phone has put the window up and measured what is in it: the sheet rises. */
async function poser(hauteur = HAUTEUR) {
  const racine = screen.getByTestId('feuille-racine');
  await fireEvent(racine, 'layout', layout(Dimensions.get('screen').height));
  await fireEvent(fenetre(), 'show');
  await fireEvent(glissade(), 'layout', layout(hauteur));
}

async function ouvrir(props: Partial<SimpleBottomSheetProps> = {}, hauteur = HAUTEUR) {
  await render(feuille(props));
  await poser(hauteur);
  await attendre(1000);
}

const fenetre = () => screen.getByTestId('feuille-racine').parent as never;
// The package types this as a browser would have it: without arguments.
const lireStyle = getAnimatedStyle as never as (vue: unknown) => { transform: [{ translateY: number }] };
const decalage = () => lireStyle(glissade().children[0]).transform[0].translateY;

/** A finger that lands at `y` and goes through these places, each counted from where it landed. */
async function glisser(y: number, places: number[], velocityY = 0) {
  const [premiere = 0] = places;
  const derniere = places.at(-1) ?? 0;
  await act(async () =>
    fireGestureHandler(getByGestureTestId('feuille-geste'), [
      { state: State.BEGAN, y, translationY: 0 },
      { state: State.ACTIVE, translationY: premiere },
      ...places.map((translationY) => ({ translationY })),
      { state: State.END, translationY: derniere, velocityY },
    ]),
  );
  await attendre(0);
}
const defiler = (y: number) =>
  fireEvent.scroll(screen.getByTestId('feuille-contenu'), { nativeEvent: { contentOffset: { x: 0, y } } });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test.each([
  ['pulled far enough', 71, 0, HAUTEUR, true],
  ['not pulled far enough', 70, 0, HAUTEUR, false],
  ['a short one, pulled by more than half of itself', 61, 0, 100, true],
  ['flicked down', 11, 400, HAUTEUR, true],
  ['pulled far, then thrown back up', 90, -300, HAUTEUR, false],
])('%s', async (_, jusqua, vitesse, hauteur, ferme) => {
  await ouvrir({}, hauteur);
  // The sheet takes over from where the pull was recognised: its own way is 10 shorter.
  await glisser(10, [10, jusqua], vitesse);
  expect(onClose).toHaveBeenCalledTimes(ferme ? 1 : 0);
  expect(decalage()).toBeCloseTo(jusqua - 10);
  await attendre(1000);
  expect(decalage()).toBeCloseTo(ferme ? jusqua - 10 : 0);
});

test('gives way like rubber above its place', async () => {
  await ouvrir();
  await glisser(10, [12, -500]);
  expect(decalage()).toBeLessThan(-20);
  expect(decalage()).toBeGreaterThan(-24);
});

test('caught on its way back, it goes on from where it is', async () => {
  await ouvrir();
  await glisser(10, [10, 60]);
  await attendre(48);
  const ici = decalage();
  expect(ici).toBeGreaterThan(0);
  expect(ici).toBeLessThan(50);
  await glisser(10, [12, 22]);
  expect(decalage()).toBeCloseTo(ici + 10);
});

test('scrolled content scrolls, its handle still pulls the sheet', async () => {
  await ouvrir();
  await defiler(120);
  await glisser(200, [10, 300]);
  expect([decalage(), onClose.mock.calls.length]).toEqual([0, 0]);
  await glisser(28, [10, 300]);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('the back button steps back where the owner says so, the backdrop always closes', async () => {
  await ouvrir({ onRetourMateriel });
  await fireEvent(fenetre(), 'requestClose');
  await fireEvent(glissade(), 'accessibilityEscape');
  expect([onRetourMateriel.mock.calls.length, onClose.mock.calls.length]).toEqual([2, 0]);
  await fireEvent.press(screen.getByTestId('feuille-voile', { includeHiddenElements: true }));
  expect(onClose).toHaveBeenCalledTimes(1);
  await screen.rerender(feuille({}));
  await fireEvent(fenetre(), 'requestClose');
  expect(onClose).toHaveBeenCalledTimes(2);
});

test('open, it keeps notifications away; closed, it has gone and says so once', async () => {
  declarerHoteBanniere();
  declarerRelaisBanniere();
  await ouvrir();
  expect(banniereDisponible()).toBe(false);
  await glisser(10, [10, 200], 900);
  await screen.rerender(feuille({ visible: false }));
  expect(apresDescente).not.toHaveBeenCalled();
  await attendre(1000);
  expect(screen.queryByText('contenu')).toBeNull();
  expect(apresDescente).toHaveBeenCalledTimes(1);
  expect(banniereDisponible()).toBe(true);
});

test('it takes no press as soon as it has risen, however long the phone has taken to put it up', async () => {
  await render(feuille({}));
  await attendre(800);
  await poser();
  await attendre(400);
  expect(screen.getByTestId('garde-d-arrivee')).toBeOnTheScreen();
  await attendre(200);
  expect(screen.queryByTestId('garde-d-arrivee')).toBeNull();
});

test('on its way in or out it takes no second press', async () => {
  await render(feuille({ onRetourMateriel }));
  expect(screen.getByTestId('garde-d-arrivee')).toBeOnTheScreen();
  await screen.unmount();
  await ouvrir({ onRetourMateriel });
  expect(screen.queryByTestId('garde-d-arrivee')).toBeNull();
  await screen.rerender(feuille({ onRetourMateriel, visible: false }));
  expect(screen.getByTestId('garde-d-arrivee')).toBeOnTheScreen();
  await fireEvent(fenetre(), 'requestClose');
  expect(onRetourMateriel).not.toHaveBeenCalled();
  await screen.rerender(feuille({ onRetourMateriel }));
  await fireEvent(fenetre(), 'requestClose');
  expect(onRetourMateriel).toHaveBeenCalledTimes(1);
});

import { type BackButton, demarrerRetourPredictif, estPilotable, installerSuiviEcouteurs } from './predictiveBack';

function phone() {
  const switched: boolean[] = [];
  const told = new Set<() => void>();
  const backHandler: BackButton = { addEventListener: () => ({ remove: () => {} }) };
  const navigation = {
    ready: false,
    depth: 1,
    isReady: () => navigation.ready,
    canGoBack: () => navigation.depth > 1,
    addListener: (_: string, tell: () => void) => {
      told.add(tell);
      return () => told.delete(tell);
    },
    change: (next: { ready?: boolean; depth?: number }) => {
      Object.assign(navigation, next);
      for (const tell of told) tell();
    },
  };
  const module = { pilotable: () => true, activerRappel: (isActive: boolean) => void switched.push(isActive) };
  return { module, backHandler, navigation, switched };
}

const turn = () => Promise.resolve();
const listen = ({ backHandler }: ReturnType<typeof phone>) =>
  backHandler.addEventListener('hardwareBackPress', () => false);

test('the system has the gesture only where the app has nothing to go back to', async () => {
  const device = phone();
  const stop = demarrerRetourPredictif(device);
  listen(device);
  await turn();
  expect(device.switched).toEqual([]);

  for (let times = 0; times < 10; times++) device.navigation.change({ ready: true });
  await turn();
  expect(device.switched).toEqual([false]);

  const sheet = listen(device);
  await turn();
  sheet.remove();
  sheet.remove();
  await turn();
  device.navigation.change({ depth: 2 });
  await turn();
  device.navigation.change({ depth: 1 });
  await turn();
  expect(device.switched).toEqual([false, true, false, true, false]);

  stop?.();
  device.navigation.change({ depth: 2 });
  await turn();
  expect(device.switched).toEqual([false, true, false, true, false, true]);
});

test('a switch that failed is tried again', async () => {
  const device = phone();
  const { activerRappel } = device.module;
  device.module.activerRappel = () => {
    throw new Error('busy');
  };
  demarrerRetourPredictif(device);
  listen(device);
  device.navigation.change({ ready: true });
  await turn();
  device.module.activerRappel = activerRappel;
  device.navigation.change({});
  await turn();
  expect(device.switched).toEqual([false]);
});

test('phones that offer nothing of it are left as they are', () => {
  const device = phone();
  const broken = () => {
    throw new Error('no such method');
  };
  for (const module of [
    null,
    { ...device.module, pilotable: () => 'yes' as never },
    { ...device.module, pilotable: broken },
  ]) {
    expect(estPilotable(module)).toBe(false);
    expect(demarrerRetourPredictif({ ...device, module })).toBeUndefined();
  }
  expect(installerSuiviEcouteurs(device.backHandler)).toBe(installerSuiviEcouteurs(device.backHandler));
});

import { setAppPhase } from '#/platform/appState/fake';
import { holdBackWindows } from '#/ui/sheets/heldWindows';
import { somebodyLooks } from './somebodyLooks';

test('nobody looks at an app that is away or locked', () => {
  expect(somebodyLooks()).toBe(true);
  const unlock = holdBackWindows();
  expect(somebodyLooks()).toBe(false);
  unlock();
  setAppPhase('background');
  expect(somebodyLooks()).toBe(false);
  setAppPhase('active');
  expect(somebodyLooks()).toBe(true);
});

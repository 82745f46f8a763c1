import { fireEvent, screen } from '@testing-library/react-native';
import { settle } from '#/features/auth/testGuest';
import { renderForMember } from '#/features/auth/testMemberScreen';
import { unKlash } from '#/features/wall/sampleKlash';
import { ToileKlash } from './ToileKlash';

test('a klash that has just come under a finger that taps on opens only once it has been seen', async () => {
  jest.useFakeTimers();
  const opened: string[] = [];
  await renderForMember(<ToileKlash klash={unKlash()} mode="lecture" onOpenKlash={(id) => opened.push(id)} />);
  const tap = () => fireEvent.press(screen.getByText('Valbrume gagne la finale ?'));
  await tap();
  expect(opened).toEqual([]);
  await settle(1000);
  await tap();
  expect(opened).toEqual(['k1']);
});

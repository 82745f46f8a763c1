import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { Freeze } from './Freeze';

function Counter({ name }: { name: string }) {
  const [taps, setTaps] = useState(0);
  return <Text onPress={() => setTaps(taps + 1)}>{`${name} ${taps}`}</Text>;
}

const Pages = ({ frozen, name }: { frozen: boolean; name: string }) =>
  [1, 2, 3].map((page) => (
    <Freeze freeze={frozen} key={page}>
      <Counter name={`${name} ${page}`} />
    </Freeze>
  ));

test('frozen pages rest as they are, and go on from there', async () => {
  await render(<Pages frozen={false} name="a" />);
  await fireEvent.press(screen.getByText('a 2 0'));
  await screen.rerender(<Pages frozen name="b" />);
  await screen.rerender(<Pages frozen name="c" />);
  expect(screen.queryByText(/^[bc]/)).toBeNull();
  await screen.rerender(<Pages frozen={false} name="d" />);
  expect(screen.getByText('d 2 1')).toBeVisible();
});

import type { StyleProp, TextStyle } from 'react-native';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { Text } from '#/ui/text/Text';
import { useTweenedNumber } from './useTweenedNumber';

interface LiveNumberProps {
  value: number;
  format?: (value: number) => string;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

export const defaultFormat = (value: number) => String(value);

/** A figure that glides to its new value, in digits of one width. */
export function LiveNumber({ value, format = defaultFormat, textStyle, testID }: LiveNumberProps) {
  const montre = useTweenedNumber(value, useMouvementReduit());
  return (
    <Text style={[{ fontVariant: ['tabular-nums'] }, textStyle]} testID={testID}>
      {format(montre)}
    </Text>
  );
}

import { Text, type TextProps } from 'react-native';

/** One line of a picture made to be shared: it follows neither the theme nor the system's text size. */
export const PictureText = (props: TextProps) => <Text allowFontScaling={false} numberOfLines={1} {...props} />;

import type { ReactNode, Ref } from 'react';
import { type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';
import { ModeRefonte } from '#/design/theme/ModeRefonte';
import { ForcedDarkTheme } from '#/design/theme/subThemes';
import { IsCaptured } from '#/ui/images/IsCaptured';
import { EchelleFixe } from '#/ui/text/textScale';

export interface Capturable {
  /** The card as a whole, for whoever takes a picture of it. */
  ref?: Ref<ViewInstance> | undefined;
}

interface CapturedCardProps extends Capturable {
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** The root of a card that leaves the app as a picture: the same whatever the theme and the system font size. */
export const CapturedCard = ({ children, ...view }: CapturedCardProps) => (
  // Android leaves a view that only wraps others out of its tree, and there would be nothing to capture.
  <View collapsable={false} {...view}>
    <ForcedDarkTheme>
      <ModeRefonte mode="sombre">
        <EchelleFixe>
          <IsCaptured value>{children}</IsCaptured>
        </EchelleFixe>
      </ModeRefonte>
    </ForcedDarkTheme>
  </View>
);

import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
} from 'expo-apple-authentication';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { spacing } from '#/design/tokens/spacing';
import { useAppleDisponible, useConnexionApple } from './useConnexionApple';

interface BoutonAppleProps {
  type?: 'continuer' | 'connexion';
  /** For a new account. */
  interets?: readonly string[];
  /** Given a text to show as it is. */
  onErreur: (message: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Apple's own button, where Apple offers its sign-in; nothing elsewhere. */
export function BoutonApple({ type = 'continuer', style, testID = 'bouton-apple', ...connexion }: BoutonAppleProps) {
  const disponible = useAppleDisponible();
  const { enCours, connecter } = useConnexionApple(connexion);
  if (!disponible) return null;
  return (
    <View style={[styles.cadre, enCours && styles.occupe, style]} testID={testID}>
      <AppleAuthenticationButton
        buttonStyle={AppleAuthenticationButtonStyle.WHITE}
        buttonType={
          type === 'connexion' ? AppleAuthenticationButtonType.SIGN_IN : AppleAuthenticationButtonType.CONTINUE
        }
        cornerRadius={28}
        onPress={connecter}
        style={styles.bouton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cadre: { marginTop: spacing.md },
  occupe: { opacity: 0.5, pointerEvents: 'none' },
  bouton: { width: '100%', height: 56 },
});

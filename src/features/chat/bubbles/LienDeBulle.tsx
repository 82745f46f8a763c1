import { memo } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { useOuvrirLien } from '#/ui/links/useOuvrirLien';
import { Text } from '#/ui/text/Text';

interface LienDeBulleProps {
  /** As it is written in the message. */
  valeur: string;
  href: string;
  /** The ink of the text around it. */
  couleur: string;
  onLongPress?: (() => void) | undefined;
}

/** A browser makes a link of it, which Tab reaches and which shows where it leads. */
const enNavigateur = (href: string) => ({ href, tabIndex: 0 as const });

/** An address in a message. */
export const LienDeBulle = memo(function LienDeBulle({ valeur, href, couleur, onLongPress }: LienDeBulleProps) {
  const { ouvrirLien } = useOuvrirLien();
  const ouvrir = (event?: GestureResponderEvent) => {
    event?.preventDefault();
    void ouvrirLien(href).catch(() => {});
  };
  return (
    <Text
      {...enNavigateur(href)}
      accessibilityRole="link"
      color={couleur}
      onLongPress={onLongPress}
      onPress={ouvrir}
      style={SOULIGNE}
      variant="inherit"
    >
      {valeur}
    </Text>
  );
});

const SOULIGNE = { textDecorationLine: 'underline' } as const;

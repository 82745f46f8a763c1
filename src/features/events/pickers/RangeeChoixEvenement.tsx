import { memo } from 'react';
import { View } from 'react-native';
import { VIGNETTE } from '#/design/palette/radiusV2';
import { useColors, useIsDark, useObsidienne } from '#/design/theme/useTheme';
import type { Event } from '#/features/events/event';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';
import { iconeDeCategorie } from './pickerCategories';
import { creerStyles } from './pickerStyles';

export interface RangeeChoixProps {
  evenement: Event;
  vignette?: string | null;
  sousTitre: string;
  onChoisir: (id: string) => void;
  testID?: string;
}

/** One event to choose. */
export const RangeeChoixEvenement = memo(function RangeeChoixEvenement({
  evenement,
  vignette,
  sousTitre,
  onChoisir,
  retrait = 0,
  testID,
}: RangeeChoixProps & { retrait?: number }) {
  const colors = useColors();
  const { v2 } = useObsidienne();
  const styles = creerStyles(colors, useIsDark());
  return (
    <Touchable
      accessibilityLabel={evenement.title}
      noScale
      onPress={() => onChoisir(evenement.id)}
      style={[styles.rangee, retrait > 0 && { paddingHorizontal: retrait }]}
      testID={testID}
    >
      {vignette ? (
        <OptimizedImage
          borderRadius={VIGNETTE.rayon}
          height={VIGNETTE.hauteur}
          uri={vignette}
          width={VIGNETTE.largeur}
        />
      ) : (
        <View style={[styles.vignette, { backgroundColor: v2.surfaceElevated }]}>
          <Icon color={colors.text.tertiary} name={iconeDeCategorie(evenement)} size={22} />
        </View>
      )}
      <View style={styles.textes}>
        <Text numberOfLines={2} variant="h4">
          {evenement.title}
        </Text>
        <Text variant="caption">{sousTitre}</Text>
      </View>
      <Icon color={colors.text.tertiary} name="chevron-forward" size={16} />
    </Touchable>
  );
});

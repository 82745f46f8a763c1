import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

/** In place of the field, once nobody can write any more. */
export function DiscussionFermee() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View accessibilityLiveRegion="polite" style={[styles.fermee, filet(p.filet, 'haut')]} testID="chat-ferme">
      <Icon color={p.texteTertiaire} name="lock-closed-outline" size={16} />
      <TexteV2 couleur={p.texteSecondaire} typo="meta">
        {t('eventDetail.chatClosed')}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  fermee: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.cible + 2 * ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.marge,
  },
});

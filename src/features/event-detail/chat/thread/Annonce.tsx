import type { TFunction } from 'i18next';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/** What everybody should know before they speak here. */
export const Annonce = memo(function Annonce({ t }: { t: TFunction }) {
  const p = useRefonteV2();
  return (
    <View style={styles.annonce}>
      <TexteV2 couleur={p.texteTertiaire} typo="libelle">
        {t('eventDetail.chatAnnouncementLabel')}
      </TexteV2>
      <TexteV2 align="center" couleur={p.texteSecondaire} typo="meta">
        {t('eventDetail.chatAnnouncementBody')}
      </TexteV2>
    </View>
  );
});

const styles = StyleSheet.create({
  annonce: {
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    paddingHorizontal: COMPOSANTS_V2.etat.cotes,
    paddingTop: ESPACES_V2.l,
  },
});

import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { signalerPannePleinEcran } from '#/ui/sheets/pannePleinEcran';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Tells in a chat that nothing goes out or comes in. */
export function BandeauHorsLigne({ phrase }: { phrase?: string }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  // The pill over every page would say the same, and lie on the name of the chat.
  const isInFront = useAuPremierPlan();
  useEffect(() => (isInFront ? signalerPannePleinEcran() : undefined), [isInFront]);
  const texte = phrase ?? t('refonte.conversation.horsLigneBandeau');
  return (
    <View
      accessibilityLabel={texte}
      accessibilityLiveRegion="polite"
      accessible
      style={[styles.bandeau, { backgroundColor: p.tuile }]}
      testID="conversation-hors-ligne"
    >
      <Icon color={p.texteSecondaire} name="cloud-offline" size={16} />
      <TexteV2 couleur={p.texteSecondaire} style={styles.texte} typo="meta">
        {texte}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  bandeau: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    marginHorizontal: MESURES_V2.marge,
    marginBottom: ESPACES_V2.xs,
    paddingVertical: ESPACES_V2.m,
    paddingHorizontal: ESPACES_V2.l,
    borderRadius: RAYONS_V2.champ,
    borderCurve: 'continuous',
  },
  texte: { flex: 1 },
});

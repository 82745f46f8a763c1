import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Echeance } from '#/core/format/deadlines';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

const ICONE = 14;

export function PastilleEcheanceMur({ echeance, nue = false }: { echeance: Echeance; nue?: boolean }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { urgente, court, lecteur } = echeance;
  const encre = urgente ? p.urgence : p.texteSecondaire;
  return (
    <View
      accessibilityLabel={lecteur}
      accessible
      style={[styles.rangee, !nue && [styles.pastille, { backgroundColor: urgente ? p.urgenceFond : p.secondaire }]]}
      testID={urgente ? 'echeance-urgente' : 'echeance'}
    >
      <Icon color={encre} name="time-outline" size={ICONE} weight="bold" />
      <TexteV2 couleur={encre} numberOfLines={1} typo={urgente ? 'metaGras' : 'metaFort'}>
        {t('refonteV2.fil.fermeDans', { duree: court })}
      </TexteV2>
    </View>
  );
}

/** Takes the countdown's place once an event takes no more bets. */
export function MentionFinEvenement({ texte }: { texte: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View accessibilityLabel={texte} accessible style={styles.rangee} testID="evenement-fin">
      <Icon color={texteSecondaire} name="lock-closed-outline" size={ICONE} weight="bold" />
      <TexteV2 couleur={texteSecondaire} typo="metaFort">
        {texte}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs, minHeight: HAUTEURS_V2.pastille },
  pastille: { paddingHorizontal: ESPACES_V2.m, borderRadius: RAYONS_V2.pastille },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TAILLE_VISUEL } from '#/features/notifications/look/VisuelNotification';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { TexteV2 } from '#/ui/text/TexteV2';

export function BandeauListe({ texte, onReessayer }: { texte: string; onReessayer?: () => void }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <View
      accessibilityLiveRegion="polite"
      accessibilityRole="alert"
      style={[styles.bandeau, { backgroundColor: p.carte }]}
      testID="notifications-bandeau"
    >
      <Icon color={p.texteSecondaire} name="cloud-offline" size={18} />
      <TexteV2 couleur={p.texteSecondaire} style={styles.fill} typo="meta">
        {texte}
      </TexteV2>
      {onReessayer ? <BoutonV2 libelle={t('common.retry')} onPress={onReessayer} taille="petit" /> : null}
    </View>
  );
}

/** The list has stopped before its end. `isAlone`: without a row above it. */
export function LookFurther({ isAlone, onPress }: { isAlone: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  const action = { libelle: t('refonte.notifications.plusLoin'), onPress };
  if (!isAlone) return <BoutonV2 {...action} style={styles.further} testID="notifications-plus-loin" />;
  return (
    <EtatV2
      action={action}
      icone="notifications-outline"
      phrase={t('refonte.notifications.rienDeRecentTexte')}
      titre={t('refonte.notifications.rienDeRecent')}
      type="vide"
    />
  );
}

const SqueletteRangee = () => (
  <View style={styles.rangee}>
    <SqueletteV2 hauteur={TAILLE_VISUEL} largeur={TAILLE_VISUEL} rayon={12} />
    <View style={styles.fill}>
      <SqueletteV2 hauteur={14} largeur="70%" rayon={RAYONS_V2.rond} />
      <SqueletteV2 hauteur={12} largeur="45%" rayon={RAYONS_V2.rond} />
    </View>
  </View>
);

export const Squelettes = ({ lignes, testID }: { lignes: number; testID: string }) => (
  <EnChargement testID={testID}>
    {Array.from({ length: lignes }, (_, place) => place).map((place) => (
      <SqueletteRangee key={place} />
    ))}
  </EnChargement>
);

const styles = StyleSheet.create({
  bandeau: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: MESURES_V2.cible,
    marginHorizontal: MESURES_V2.marge,
    marginVertical: ESPACES_V2.m,
    paddingVertical: ESPACES_V2.s,
    paddingHorizontal: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.bloc,
  },
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.l,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.ml,
  },
  fill: { flex: 1, gap: ESPACES_V2.m },
  further: { alignSelf: 'center', marginVertical: ESPACES_V2.l },
});

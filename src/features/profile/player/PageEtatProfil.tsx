import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { EtatDErreurDuProfil } from '#/features/members/profileErrors';
import { Icon } from '#/ui/icon/Icon';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { Touchable } from '#/ui/touch/Touchable';

export function RetourRondV2({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { secondaire, texte } = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={t('common.goBack')}
      onPress={() => onPress()}
      style={[styles.back, { backgroundColor: secondaire }]}
      testID="profil-retour"
    >
      <Icon color={texte} name="chevron-back" size={20} />
    </Touchable>
  );
}

const ICONS = { reseau: 'cloud-offline', indisponible: 'eye-off-outline', introuvable: 'person-remove-outline' };

interface Props {
  etat: EtatDErreurDuProfil;
  onRetour: () => void;
  onReessayer: () => void;
}

/** In place of a profile that can't be shown. */
export function PageEtatProfil({ etat, onRetour, onReessayer }: Props) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const isOnline = useIsOnline();
  const mayPass = etat === 'reseau';
  return (
    <View style={[styles.page, { backgroundColor: page, paddingTop: top }]} testID={`profil-etat-${etat}`}>
      <View style={styles.top}>
        <RetourRondV2 onPress={onRetour} />
      </View>
      <View style={styles.middle}>
        <EtatV2
          action={
            mayPass
              ? { libelle: t('common.retry'), onPress: onReessayer }
              : { libelle: t('refonte.profil.etats.retour'), onPress: onRetour }
          }
          compact
          icone={ICONS[etat]}
          phrase={t(mayPass && !isOnline ? 'refonte.profil.etats.horsLigneTexte' : `refonte.profil.etats.${etat}Texte`)}
          titre={t(`refonte.profil.etats.${etat}Titre`)}
          type={mayPass ? 'horsLigne' : 'vide'}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { flexDirection: 'row', paddingTop: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge },
  middle: { flex: 1, justifyContent: 'center', paddingBottom: 2 * MESURES_V2.boutonEntete },
  back: {
    width: MESURES_V2.boutonEntete,
    height: MESURES_V2.boutonEntete,
    borderRadius: RAYONS_V2.rond,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { getErrorStatus } from '#/core/api/apiErrors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { HAUTEUR_SQUELETTE_KLASH } from '#/features/wall/cards/cardModel';
import { useWallFlags } from '#/features/wall/wallFlags';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

const DISPARU = [400, 403, 404, 410];

interface EtatDuKlashProps {
  erreur: unknown;
  onReessayer: () => void;
}

/** Stands in for a klash that isn't there, or not yet. */
export function EtatDuKlash({ erreur, onReessayer }: EtatDuKlashProps) {
  const { t } = useTranslation();
  const enLigne = useIsOnline();
  const { canRead, isLoading } = useWallFlags();
  if (enLigne && !canRead && !isLoading) {
    return <EtatV2 icone="sword" phrase={t('wall.errDisabled')} titre={t('wall.indisponible')} type="vide" />;
  }
  if (DISPARU.includes(getErrorStatus(erreur) ?? 0)) {
    const titre = t('refonteV2.detailKlash.introuvable');
    return <EtatV2 icone="sword" phrase={t('refonteV2.detailKlash.introuvableTexte')} titre={titre} type="vide" />;
  }
  if (erreur || !enLigne) {
    const action = { libelle: t('common.retry'), onPress: onReessayer };
    return (
      <EtatV2
        action={action}
        phrase={t('wall.errorBody')}
        titre={t('wall.errorTitle')}
        type={enLigne ? 'erreur' : 'horsLigne'}
      />
    );
  }
  return (
    <EnChargement style={styles.squelette}>
      <SqueletteV2 hauteur={HAUTEUR_SQUELETTE_KLASH} rayon={RAYONS_V2.carteKlash} />
      <SqueletteV2 hauteur={HAUTEURS_V2.rangee} />
      <SqueletteV2 hauteur={HAUTEURS_V2.rangee} />
    </EnChargement>
  );
}

const styles = StyleSheet.create({
  squelette: { gap: ESPACES_V2.l, padding: MESURES_V2.marge, paddingTop: ESPACES_V2.m },
});

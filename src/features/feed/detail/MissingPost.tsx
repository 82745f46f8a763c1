import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

/** In the place of a post that isn't there: not yet, no longer, or because the request failed. */
export function MissingPost({
  isLoading,
  isGone,
  onRetry,
}: {
  isLoading: boolean;
  isGone: boolean;
  onRetry: () => void;
}) {
  const { t } = useTranslation();
  if (isLoading) {
    return (
      <EnChargement style={styles.loading} testID="post-detail-chargement">
        <SqueletteV2 hauteur={14} largeur="45%" />
        <SqueletteV2 hauteur={14} />
        <SqueletteV2 hauteur={180} />
      </EnChargement>
    );
  }
  return isGone ? (
    <View testID="post-detail-introuvable">
      <EtatV2
        compact
        icone="document-text-outline"
        phrase={t('refonte.fil.publicationIntrouvableTexte')}
        titre={t('refonte.fil.publicationIntrouvable')}
        type="vide"
      />
    </View>
  ) : (
    <View testID="post-detail-panne">
      <EtatV2
        action={{ libelle: t('refonte.fil.reessayer'), onPress: onRetry }}
        compact
        phrase={t('refonte.fil.publicationPanneTexte')}
        titre={t('refonte.fil.publicationPanne')}
        type="horsLigne"
      />
    </View>
  );
}

const styles = StyleSheet.create({ loading: { gap: ESPACES_V2.ml, padding: MESURES_V2.marge } });

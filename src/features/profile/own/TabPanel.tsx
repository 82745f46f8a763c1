import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useIsOnline } from '#/core/network/useIsOnline';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { EtatV2, type EtatV2Props } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

export type OwnTab = 'pronostics' | 'klashs' | 'publications' | 'succes';

const EMPTY_ICONS = { pronostics: 'target', klashs: 'flash', publications: 'document-text-outline', succes: 'trophy' };

const Chargement = () => (
  <EnChargement style={styles.loading} testID="profil-onglet-chargement">
    <SqueletteV2 hauteur={72} rayon={RAYONS_V2.groupe} />
    <SqueletteV2 hauteur={72} rayon={RAYONS_V2.groupe} />
  </EnChargement>
);

const State = ({ testID, ...state }: EtatV2Props & { testID?: string }) => (
  <View testID={testID ?? `profil-onglet-${state.type}`}>
    <EtatV2 {...state} compact titreTypo="titreSection" />
  </View>
);

interface Props {
  tab: OwnTab;
  query: { isPending: boolean; isError: boolean; refetch: () => unknown };
  isEmpty: boolean;
  emptyAction?: EtatV2Props['action'];
  /** Opens the whole list. */
  onAll?: (() => void) | undefined;
  children: ReactNode;
}

function Absence({ tab, query, emptyAction }: Props) {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  if (query.isPending && isOnline) return <Chargement />;
  if (query.isPending) {
    return (
      <State
        phrase={t('refonteV2.monProfil.onglets.horsLigneTexte')}
        titre={t('refonteV2.monProfil.onglets.horsLigneTitre')}
        type="horsLigne"
      />
    );
  }
  if (query.isError) {
    return (
      <State
        action={{ libelle: t('common.retry'), onPress: () => void query.refetch() }}
        phrase={t('refonte.profil.onglets.panneTexte')}
        titre={t('refonte.profil.onglets.panneTitre')}
        type="erreur"
      />
    );
  }
  return (
    <State
      action={emptyAction}
      icone={EMPTY_ICONS[tab]}
      phrase={t(`refonte.profil.onglets.${tab}VideTexte`)}
      testID={`profil-${tab}-vide`}
      titre={t(`refonte.profil.onglets.${tab}VideTitre`)}
      type="vide"
    />
  );
}

/** A tab's rows, also after a failed refresh; without any, why there are none. */
export function TabPanel(props: Props) {
  const { tab, isEmpty, onAll, children } = props;
  const { t } = useTranslation();
  return (
    <View style={styles.panel}>
      {isEmpty ? <Absence {...props} /> : children}
      {onAll && !isEmpty ? (
        <BoutonV2
          libelle={t('refonte.profil.onglets.voirTout')}
          onPress={onAll}
          pleineLargeur
          taille="grand"
          testID={`profil-${tab}-tout`}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: ESPACES_V2.m, paddingTop: ESPACES_V2.l, paddingHorizontal: MESURES_V2.marge },
  loading: { gap: ESPACES_V2.m },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { CarteProgression } from '#/features/progression/kit/cards';
import { LigneRegistreProgression } from '#/features/progression/kit/LigneRegistreProgression';
import { lignesDuBareme } from '#/features/progression/levels/lignesDuBareme';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import type { XpScale } from './xpApi';

interface BaremeServiProps {
  echelle: XpScale | undefined;
  enPanne: boolean;
  onReessayer: () => void;
}

export function BaremeServi({ echelle, enPanne, onReessayer }: BaremeServiProps) {
  const { t } = useTranslation();
  if (!echelle && enPanne) {
    return (
      <EtatV2
        action={{ libelle: t('common.retry'), onPress: onReessayer }}
        compact
        titre={t('xp.bareme.panne')}
        type="erreur"
      />
    );
  }
  return (
    <CarteProgression style={styles.block} testID="xp-bareme">
      {echelle ? (
        lignesDuBareme(echelle, t).map(({ cle, libelle, valeur }, index) => (
          <LigneRegistreProgression
            key={cle}
            libelle={libelle}
            or={valeur.startsWith('+')}
            premiere={index === 0}
            valeur={valeur}
          />
        ))
      ) : (
        <EnChargement style={styles.waiting}>
          <SqueletteV2 hauteur={HAUTEURS_V2.pastille} />
          <SqueletteV2 hauteur={HAUTEURS_V2.pastille} />
          <SqueletteV2 hauteur={HAUTEURS_V2.pastille} largeur="70%" />
        </EnChargement>
      )}
    </CarteProgression>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: ESPACES_V2.m },
  waiting: { gap: ESPACES_V2.m, paddingVertical: ESPACES_V2.m },
});

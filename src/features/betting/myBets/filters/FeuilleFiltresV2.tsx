import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import {
  type CleDeFiltre,
  FILTRES_PAR_DEFAUT,
  type FiltresZarnel,
  libelleFiltre,
  VALEURS_DES_FILTRES,
} from '#/features/betting/history/betFilters';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { trancheEnChiffres } from './filterRanges';
import { OptionFiltre } from './OptionFiltre';

interface FeuilleFiltresProps {
  visible: boolean;
  onClose: () => void;
  filtres: FiltresZarnel;
  onAppliquer: (filtres: FiltresZarnel) => void;
}

const TITRES = {
  result: 'zarnel.filters.result',
  period: 'zarnel.filters.period',
  amountRange: 'zarnel.filters.amount',
} as const satisfies Record<CleDeFiltre, string>;

const CLES = Object.keys(TITRES) as CleDeFiltre[];

/** Chooses which bets are listed. Nothing changes before it is applied. */
export function FeuilleFiltresV2({ visible, onClose, filtres, onAppliquer }: FeuilleFiltresProps) {
  const { t } = useTranslation();
  const [copie, setCopie] = useState({ visible, filtres, choix: filtres });
  if (copie.visible !== visible || copie.filtres !== filtres) {
    setCopie({ visible, filtres, choix: visible ? filtres : copie.choix });
  }
  const choisir = (choix: FiltresZarnel) => setCopie((avant) => ({ ...avant, choix }));
  const appliquer = () => {
    onAppliquer(copie.choix);
    onClose();
  };
  return (
    <FeuilleV2
      hauteurAuto
      onClose={onClose}
      piedFixe={
        <View style={styles.pied}>
          <BoutonV2
            libelle={t('zarnel.filters.reset')}
            onPress={() => choisir(FILTRES_PAR_DEFAUT)}
            taille="feuille"
            testID="filtres-reinitialiser"
          />
          <BoutonV2
            libelle={t('zarnel.filters.apply')}
            onPress={appliquer}
            part={1}
            taille="feuille"
            testID="filtres-appliquer"
            variante="principal"
          />
        </View>
      }
      titre={t('zarnel.filters.title')}
      visible={visible}
    >
      <View style={styles.groupes}>
        {CLES.map((cle) => (
          <GroupeDeFiltre choix={copie.choix} cle={cle} key={cle} onChoisir={choisir} />
        ))}
      </View>
    </FeuilleV2>
  );
}

interface GroupeDeFiltreProps {
  cle: CleDeFiltre;
  choix: FiltresZarnel;
  onChoisir: (choix: FiltresZarnel) => void;
}

function GroupeDeFiltre({ cle, choix, onChoisir }: GroupeDeFiltreProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const titre = t(TITRES[cle]);
  const precision = cle === 'amountRange' ? trancheEnChiffres(t, choix.amountRange) : null;
  return (
    <View accessibilityLabel={titre} accessibilityRole="radiogroup" style={styles.groupe}>
      <View style={styles.titre}>
        <TexteV2 couleur={p.texteTertiaire} typo="libelle">
          {titre}
        </TexteV2>
        <TexteV2 accessibilityLiveRegion="polite" couleur={p.texteTertiaire} typo="meta">
          {precision}
        </TexteV2>
      </View>
      <View style={styles.options}>
        {VALEURS_DES_FILTRES[cle].map((valeur) => (
          <OptionFiltre
            choisie={choix[cle] === valeur}
            key={valeur}
            libelle={libelleFiltre(t, cle, valeur)}
            onPress={() => onChoisir({ ...choix, [cle]: valeur })}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  groupes: { gap: ESPACES_V2.xl, paddingTop: ESPACES_V2.l, paddingBottom: ESPACES_V2.l },
  groupe: { gap: ESPACES_V2.ml },
  titre: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: RETRAIT },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.m, rowGap: ESPACES_V2.ml },
  pied: { flexDirection: 'row', gap: ESPACES_V2.m },
});

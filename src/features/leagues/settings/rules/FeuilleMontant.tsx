import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { miseDOuverture, type StakeRuleBounds } from '#/features/leagues/leagueRules';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Reglette } from '#/ui/ruler/Reglette';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { type RuleSheet, SheetNote, Terminer, useWorkingCopy } from './sheetParts';

/** Chooses whole ZUV, and hands over hundredths; null removes the bound. */
interface FeuilleMontantProps extends RuleSheet<number | null> {
  titre: string;
  note: string;
  valeurCentimes: number | null;
  bornes: StakeRuleBounds;
  libelleSansBorne: string;
}

export function FeuilleMontant(props: FeuilleMontantProps) {
  const { visible, titre, note, valeurCentimes, bornes, libelleSansBorne, onFermer, onValider } = props;
  const [coins, setCoins] = useWorkingCopy(miseDOuverture(valeurCentimes, bornes), visible);
  const footer = (
    <View style={styles.footer}>
      <Terminer onPress={() => onValider(miseDOuverture(coins * 100, bornes) * 100)} testID="ligue-mise-valider" />
      <BoutonV2
        libelle={libelleSansBorne}
        onPress={() => onValider(null)}
        pleineLargeur
        taille="grand"
        testID="ligue-mise-sans-borne"
      />
    </View>
  );
  return (
    <FeuilleV2 hauteur={0.85} onClose={onFermer} piedFixe={footer} titre={titre} visible={visible}>
      <View style={styles.ruler}>
        <Reglette
          {...bornes}
          accessibilityLabel={titre}
          dansFeuille
          onChange={setCoins}
          retourCran={false}
          testID="ligue-mise-reglette"
          valeurZuv={coins}
        />
      </View>
      <SheetNote>{note}</SheetNote>
    </FeuilleV2>
  );
}

const styles = StyleSheet.create({ ruler: { marginTop: ESPACES_V2.l }, footer: { gap: ESPACES_V2.m } });

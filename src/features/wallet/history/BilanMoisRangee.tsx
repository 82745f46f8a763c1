import type { ParseKeys } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { INSECABLE } from '#/core/format/dates';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { amountTexts } from '#/features/wallet/hiddenAmounts';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { LigneDuBilan } from './monthlyLines';
import { spreadLine } from './rows';

interface Entry {
  figure: Exclude<keyof LigneDuBilan, 'cle' | 'libelle'>;
  label: Extract<ParseKeys, `wallet.bilan${string}` | `derniersParisEtBilan.${string}`>;
  sign?: 1 | -1;
  isDeducted?: boolean;
  testID?: string;
}

const BETS: Entry[] = [
  { figure: 'mise', label: 'wallet.bilanMise' },
  { figure: 'gainsVerses', label: 'wallet.bilanGainsVerses' },
  { figure: 'rembourse', label: 'derniersParisEtBilan.bilanMensuel.rembourse', testID: 'bilan-rembourse' },
  { figure: 'klashBloque', label: 'derniersParisEtBilan.bilanMensuel.klashBloque' },
  { figure: 'klashRendu', label: 'derniersParisEtBilan.bilanMensuel.klashRendu' },
];
const DEDUCTED: Entry[] = [
  {
    figure: 'commission',
    label: 'derniersParisEtBilan.bilanMensuel.commission',
    isDeducted: true,
    testID: 'bilan-commission',
  },
  {
    figure: 'penalite',
    label: 'derniersParisEtBilan.bilanMensuel.penalite',
    isDeducted: true,
    testID: 'bilan-penalite',
  },
];
const OUTSIDE_THE_FLOW: Entry[] = [
  { figure: 'depots', label: 'wallet.bilanDepots', sign: 1 },
  { figure: 'retraits', label: 'wallet.bilanRetraits', sign: -1 },
  { figure: 'bonus', label: 'derniersParisEtBilan.bilanMensuel.bonus', sign: 1 },
  { figure: 'boutique', label: 'derniersParisEtBilan.bilanMensuel.boutique', sign: -1 },
];

interface BilanProps {
  ligne: LigneDuBilan;
  masque: boolean;
}

function Entries({
  entries,
  ligne,
  masque,
  ink,
  testID,
}: BilanProps & { entries: Entry[]; ink: string; testID?: string }) {
  const { t } = useTranslation();
  const present = entries.flatMap((entry) => {
    const value = ligne[entry.figure];
    if (value === null) return [];
    const { sign, label, isDeducted } = entry;
    const { shown, spoken } = amountTexts(value * (sign ?? 1), masque, { signe: sign !== undefined, unite: true });
    const qualifier = isDeducted ? ` · ${t('derniersParisEtBilan.bilanMensuel.dejaDeduite')}` : '';
    const sentence = (amount: string) => `${t(label)}${INSECABLE}${amount.replace(/ /g, INSECABLE)}${qualifier}`;
    return [{ ...entry, shown: sentence(shown), spoken: sentence(spoken) }];
  });
  if (present.length === 0) return null;
  return (
    <View accessibilityLabel={present.map(({ spoken }) => spoken).join('. ')} accessible testID={testID}>
      <TexteV2 couleur={ink} typo="meta">
        {present.map((entry, index) => (
          <TexteV2 couleur={ink} key={entry.figure} testID={entry.testID} typo="meta">
            {index > 0 ? ` · ${entry.shown}` : entry.shown}
          </TexteV2>
        ))}
      </TexteV2>
    </View>
  );
}

export const BilanMoisRangee = memo(function BilanMoisRangee({ ligne, masque }: BilanProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const flow = ligne.flux === null ? null : amountTexts(ligne.flux, masque, { signe: true, unite: true });
  const flowLabel = t('derniersParisEtBilan.bilanMensuel.fluxDuMois');
  return (
    <View style={[styles.card, { backgroundColor: p.carte }]} testID="bilan-mois">
      <View
        accessibilityLabel={flow ? `${ligne.libelle}. ${flowLabel} ${flow.spoken}` : ligne.libelle}
        accessible
        style={spreadLine}
      >
        <TexteV2 style={styles.month} typo="titreCarte">
          {ligne.libelle}
        </TexteV2>
        {flow ? (
          <TexteV2 couleur={p.texteTertiaire} style={styles.month} typo="corpsSerre">
            {`${flowLabel} `}
            <TexteV2 testID="bilan-flux" typo="corpsSerreGras">
              {flow.shown}
            </TexteV2>
          </TexteV2>
        ) : null}
      </View>
      <Entries entries={BETS} ink={p.texteSecondaire} ligne={ligne} masque={masque} />
      <Entries entries={DEDUCTED} ink={p.texteTertiaire} ligne={ligne} masque={masque} />
      <Entries
        entries={OUTSIDE_THE_FLOW}
        ink={p.texteTertiaire}
        ligne={ligne}
        masque={masque}
        testID="bilan-hors-flux"
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { gap: ESPACES_V2.s, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.carteListe, borderCurve: 'continuous' },
  month: { flexShrink: 1 },
});

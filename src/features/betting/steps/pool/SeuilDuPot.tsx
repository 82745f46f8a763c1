import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import {
  BORNES_GAIN_POUR_MILLE,
  gainPourMilleDuSeuil,
  MISE_DE_REFERENCE_ZUV,
  seuilDuGainPourMille,
} from '#/features/betting/preferences/poolOdds';
import { Libelle } from '#/features/betting/steps/blocks/Libelle';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { Reglette } from '#/ui/ruler/Reglette';
import { TexteV2 } from '#/ui/text/TexteV2';

interface SeuilDuPotProps {
  /** In hundredths of odds. */
  seuil: number;
  onChanger: (seuil: number) => void;
}

/** The least that the common pot has to bring, told as the gain of a round stake. A notch of the ruler is a step. */
export function SeuilDuPot({ seuil, onChanger }: SeuilDuPotProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const pourMise = t('refonteV2.parier.pool.pourMise', { montant: formatZuv(MISE_DE_REFERENCE_ZUV * 100) });
  const gainMinimum = t('refonte.pari.pool.gainMinimum');
  return (
    <View style={styles.seuil}>
      <Libelle
        droite={
          <TexteV2 couleur={texteTertiaire} typo="meta">
            {pourMise}
          </TexteV2>
        }
        texte={gainMinimum}
      />
      <Reglette
        accessibilityLabel={`${gainMinimum}, ${pourMise}`}
        dansFeuille
        gain
        maxZuv={BORNES_GAIN_POUR_MILLE.max}
        minZuv={BORNES_GAIN_POUR_MILLE.min}
        onChange={(gain) => onChanger(seuilDuGainPourMille(gain))}
        testID="pari-seuil-pot"
        valeurZuv={gainPourMilleDuSeuil(seuil)}
      />
      <TexteV2 couleur={texteTertiaire} style={styles.note} typo="meta">
        {t('refonteV2.parier.pool.sousCeGain')}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  seuil: { gap: ESPACES_V2.m },
  note: { marginHorizontal: RETRAIT },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { decimal, formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { ROW_TEXTS } from '#/features/progression/kit/listRow';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { Step } from './referralRewards';

function Etape({ numero, titre, texte }: { numero: number; titre: string; texte: string }) {
  const { carte, texteSecondaire } = useRefonteV2();
  return (
    <View accessibilityLabel={`${numero}. ${titre}. ${texte}`} accessible style={styles.step}>
      <View style={[styles.number, { backgroundColor: carte }]}>
        <TexteV2 maxFontSizeMultiplier={1} typo="corpsSerreGras">
          {numero}
        </TexteV2>
      </View>
      <View style={ROW_TEXTS}>
        <TexteV2 typo="corpsSerreGras">{titre}</TexteV2>
        <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
          {texte}
        </TexteV2>
      </View>
    </View>
  );
}

export function ReferralSteps({ steps, multiplier }: { steps: readonly Step[]; multiplier: number }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const note =
    multiplier > 1
      ? t('refonte.parrainage.noteMultiplicateur', { multiplicateur: decimal(multiplier, 1) })
      : t('refonte.parrainage.noteEtapes');
  return (
    <View style={styles.steps} testID="parrainage-etapes">
      {steps.map(({ cle, parrain, filleul }, index) => (
        <Etape
          key={cle}
          numero={index + 1}
          texte={t(filleul > 0 ? 'refonte.parrainage.gainADeux' : 'refonte.parrainage.gainSeul', {
            parrain: formatNombre(parrain),
            filleul: formatNombre(filleul),
          })}
          titre={t(cle)}
        />
      ))}
      <TexteV2 couleur={texteTertiaire} style={styles.note} typo="meta">
        {`${note} ${t('refonte.parrainage.jamaisZuv')}`}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { gap: ESPACES_V2.l },
  step: { flexDirection: 'row', gap: COMPOSANTS_V2.rangee.ecart },
  note: { marginHorizontal: MESURES_V2.retraitTexte - MESURES_V2.marge },
  number: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.rond },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useTypedDigits } from '#/core/money/typedAmount';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Remarque } from '#/features/wall/parts/Remarque';
import { minimumLisible } from '#/features/wall/take/takeRules';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { messageSaisieKey, minimumParPrise } from './postingRules';
import type { Publication } from './usePublication';

/** Anonymity, and the bounds of the first take. */
export function ReglagesDuKlash({ formulaire: { anonyme, bornes }, lecture, changer }: Publication) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { plage, amount, motif, uneSeuleBorne } = lecture;
  const resume = plage
    ? t('refonte.klash.pose.plage', {
        min: formatZuv(plage.min, { unite: false }),
        max: formatZuv(plage.max, { unite: false }),
      })
    : t('refonte.klash.pose.libre');
  const explication = bornes
    ? t('refonte.klash.pose.premierePriseOuverte')
    : t('refonte.klash.pose.premierePriseDetail', { min: minimumLisible(minimumParPrise(amount), { unite: false }) });
  const incoherence = motif?.startsWith('intervalle') ? t(messageSaisieKey(motif)) : null;
  return (
    <View style={styles.reglages}>
      <GroupeRangees>
        <Rangee
          accessibilityHint={t('refonte.klash.pose.anonymeDetail')}
          interrupteur={{ actif: anonyme, onChange: (actif) => changer({ anonyme: actif }) }}
          libelle={t('refonte.klash.pose.anonyme')}
          testID="wall-create-anonyme"
        />
        <Rangee
          accessibilityHint={explication}
          droite={
            <View style={styles.resume}>
              <TexteV2 couleur={p.texteSecondaire} numberOfLines={1} style={styles.cede} typo="corpsSerre">
                {resume}
              </TexteV2>
              <Icon color={p.texteTertiaire} name={bornes ? 'chevron-up' : 'chevron-forward'} size={14} />
            </View>
          }
          libelle={t('refonte.klash.pose.premierePrise')}
          onPress={() => changer({ bornes: bornes ? null : { min: '', max: '' } })}
          testID="wall-create-premiere-prise"
          valeurLue={resume}
        />
      </GroupeRangees>
      {bornes ? (
        <>
          <Remarque texte={explication} />
          <View style={styles.bornes}>
            <ChampBorne
              libelle={t('refonte.klash.pose.auMoins')}
              onChange={(min) => changer({ bornes: { ...bornes, min } })}
              valeur={bornes.min}
            />
            <ChampBorne
              libelle={t('refonte.klash.pose.auPlus')}
              onChange={(max) => changer({ bornes: { ...bornes, max } })}
              valeur={bornes.max}
            />
          </View>
          <Remarque erreur texte={uneSeuleBorne ? t('refonte.klash.pose.deuxBornes') : incoherence} />
        </>
      ) : null}
    </View>
  );
}

interface ChampBorneProps {
  libelle: string;
  valeur: string;
  onChange: (valeur: string) => void;
}

const ChampBorne = ({ libelle, valeur, onChange }: ChampBorneProps) => (
  <ChampV2
    {...useTypedDigits(valeur, onChange)}
    keyboardType="number-pad"
    libelle={libelle}
    placeholder="0"
    style={styles.borne}
  />
);

const styles = StyleSheet.create({
  reglages: { gap: ESPACES_V2.ml },
  resume: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s, maxWidth: '60%' },
  cede: { flexShrink: 1 },
  bornes: { flexDirection: 'row', gap: ESPACES_V2.m },
  borne: { flex: 1 },
});

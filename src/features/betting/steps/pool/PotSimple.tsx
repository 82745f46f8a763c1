import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { formatTaux } from '#/features/betting/placement/betFigures';
import { POOL_EXTRA_COMMISSION } from '#/features/betting/rules/stakes';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Registre } from '#/ui/controls/Registre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { COTE_DU_REPERE, RepereEtape } from './RepereEtape';

const ETAPES = [
  { repere: 'plein', titre: 'poolInfo.reservedTitle', texte: 'poolInfo.reservedBody' },
  { repere: 'cible', titre: 'poolInfo.directTitle', texte: 'poolInfo.directBody' },
  { repere: 'hachures', titre: 'poolInfo.poolTitle', texte: 'poolInfo.poolBody' },
  { repere: 'retour', titre: 'poolInfo.refundTitle', texte: 'poolInfo.refundBody' },
] as const;

interface PotSimpleProps {
  /** Between two members: 5 is 5 %. */
  commissionPct: number;
  onCompris: () => void;
}

/** The way of a stake, told in four steps. */
export function PotSimple({ commissionPct, onCompris }: PotSimpleProps) {
  const { t, i18n } = useTranslation();
  const p = useRefonteV2();
  const taux = (percent: number) => formatTaux(percent, i18n.language);
  return (
    <View style={styles.page}>
      <TexteV2 couleur={p.texteSecondaire} style={styles.texte}>
        {t('poolInfo.master')}
      </TexteV2>
      <View style={styles.texte}>
        {ETAPES.map(({ repere, titre, texte }, index) => (
          <View key={repere} style={styles.etape}>
            <View aria-hidden style={styles.rail}>
              <RepereEtape repere={repere} />
              {index < ETAPES.length - 1 ? <View style={[styles.trait, { backgroundColor: p.piste }]} /> : null}
            </View>
            <View style={[styles.recit, index < ETAPES.length - 1 && styles.suivie]}>
              <TexteV2 typo="titreCarte">{t(titre)}</TexteV2>
              <TexteV2 couleur={p.texteSecondaire} typo="corpsSerre">
                {t(texte)}
              </TexteV2>
            </View>
          </View>
        ))}
      </View>
      <View style={[styles.texte, styles.commission, filet(p.filet, 'haut')]}>
        <Registre
          lignes={[
            { libelle: t('refonteV2.parier.potSimple.commissionFaceAFace'), valeur: taux(commissionPct) },
            {
              libelle: t('refonteV2.parier.potSimple.commissionPotCommun'),
              valeur: taux(commissionPct + POOL_EXTRA_COMMISSION * 100),
            },
          ]}
        />
        <TexteV2 couleur={p.texteTertiaire} typo="meta">
          {t('refonteV2.parier.potSimple.note')}
        </TexteV2>
      </View>
      <BoutonV2
        libelle={t('poolInfo.gotIt')}
        onPress={onCompris}
        pleineLargeur
        taille="feuille"
        testID="pari-pot-compris"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: ESPACES_V2.lx },
  texte: { marginHorizontal: RETRAIT },
  etape: { flexDirection: 'row', gap: ESPACES_V2.ml },
  rail: { width: COTE_DU_REPERE, alignItems: 'center', gap: ESPACES_V2.xs },
  trait: { flex: 1, width: 1.5, marginBottom: ESPACES_V2.xs },
  recit: { flex: 1, gap: ESPACES_V2.micro },
  suivie: { paddingBottom: ESPACES_V2.lx },
  commission: { gap: ESPACES_V2.xs, paddingTop: ESPACES_V2.m },
});

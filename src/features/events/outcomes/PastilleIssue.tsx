import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { contour, VERRE } from '#/design/tokens/colors';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { margeTactile } from '#/ui/button/buttonLook';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import { barre, issueAuRepos } from './outcomeStyles';

interface PastilleIssueProps {
  issue: { libelle: string; part?: number | null; iconUrl?: string | null };
  /** It leads the event. */
  enTete?: boolean;
  /** On a glass panel over a picture. */
  surVerre?: boolean;
  /** Bets on it. */
  onPress?: () => void;
  /** Shares its row with others, or fills a column. */
  part?: 'auto' | 'pleine';
}

const ICONE = 20;
const SUR_VERRE = { backgroundColor: VERRE.panneau, ...contour(VERRE.contourPanneau) };

export function PastilleIssue({
  issue: { libelle, part, iconUrl },
  enTete = false,
  surVerre = false,
  onPress,
  part: place = 'auto',
}: PastilleIssueProps) {
  const { t } = useTranslation();
  const set = useRefonte();
  const ecrite = part == null ? null : formatPct(part);
  const encreDePart = enTete ? set.texte : set.texteSecondaire;
  return (
    <Touchable
      accessibilityLabel={t('refonte.issue.parierSurA11y', {
        issue: libelle,
        part: ecrite ?? t('refonte.issue.aucunPari'),
      })}
      accessibilityRole={onPress ? 'button' : 'none'}
      containerStyle={place === 'auto' ? styles.auto : styles.pleine}
      disabled={!onPress}
      hitSlop={onPress && margeTactile(HAUTEURS.issueCompacte)}
      onPress={onPress}
      style={[styles.pastille, surVerre ? SUR_VERRE : issueAuRepos(set, 'transparent')]}
    >
      <View style={styles.nom}>
        {iconUrl ? <OptimizedImage borderRadius={RAYONS.vignette} size={ICONE} uri={iconUrl} /> : null}
        <TexteR couleur={surVerre ? VERRE.texte : set.texte} numberOfLines={1} style={styles.libelle} typo="metaFort">
          {libelle}
        </TexteR>
      </View>
      {ecrite ? (
        <TexteR
          couleur={surVerre ? VERRE.texte : encreDePart}
          style={styles.part}
          typo={enTete ? 'corpsGras' : 'metaFort'}
        >
          {ecrite}
        </TexteR>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  auto: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0 },
  pleine: { alignSelf: 'stretch' },
  pastille: { ...barre, justifyContent: 'space-between', height: HAUTEURS.issueCompacte },
  nom: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES.s },
  libelle: { flexShrink: 1 },
  part: { flexShrink: 0 },
});

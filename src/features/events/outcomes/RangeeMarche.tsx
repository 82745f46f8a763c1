import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS, OPACITE, RAYONS } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import { barre, issueAuRepos, styleIssueChoisie } from './outcomeStyles';

export type EtatDeRangee =
  { type: 'position' } | { type: 'fermee'; raison: string } | { type: 'gagnante' } | { type: 'ouverte' };

interface RangeeMarcheProps {
  issue: { libelle: string; part?: number | null; iconUrl?: string | null };
  detail?: string;
  etat: EtatDeRangee;
  onPress?: () => void;
  /** The outcome won, whatever else there is to say of it. */
  gagnante?: boolean;
  estompee?: boolean;
}

const ICONE = 32;

function lectureDe({ issue, detail, etat, gagnante }: RangeeMarcheProps, t: TFunction): string {
  const { libelle, part } = issue;
  return [
    libelle,
    part == null ? t('refonte.issue.aucunPari') : formatPct(part),
    detail,
    etat.type === 'fermee' && etat.raison,
    etat.type === 'position' && t('refonte.issue.taPosition'),
    (etat.type === 'gagnante' || gagnante) && t('refonte.issue.gagnante'),
  ]
    .filter(Boolean)
    .join(', ');
}

/** One outcome of a market, with what it means to the member. */
export function RangeeMarche(props: RangeeMarcheProps) {
  const { issue, detail, etat, onPress, gagnante = false, estompee = false } = props;
  const { t } = useTranslation();
  const set = useRefonte();
  const { libelle, part, iconUrl } = issue;
  const aMoi = etat.type === 'position';
  const pressable = Boolean(onPress) && etat.type !== 'fermee';
  const encre = aMoi ? set.vertTexte : set.texte;
  return (
    <Touchable
      accessibilityLabel={lectureDe(props, t)}
      accessibilityRole={pressable ? 'button' : 'none'}
      accessibilityState={{ disabled: !pressable, selected: aMoi }}
      disabled={!pressable}
      noScale={!pressable}
      onPress={onPress}
      style={[
        styles.rangee,
        aMoi ? styleIssueChoisie(set) : issueAuRepos(set, set.carte),
        estompee && { opacity: OPACITE.eteinte },
      ]}
    >
      {iconUrl ? <OptimizedImage borderRadius={RAYONS.vignette} size={ICONE} uri={iconUrl} /> : null}
      <View style={styles.textes}>
        <View style={styles.ligne}>
          <TexteR couleur={encre} numberOfLines={1} style={styles.libelle} typo="issue">
            {libelle}
          </TexteR>
          {gagnante && etat.type !== 'gagnante' ? <Gagnante trophee /> : null}
          <Mention etat={etat} />
        </View>
        {detail ? (
          <TexteR couleur={set.texteSecondaire} numberOfLines={1} typo="meta">
            {detail}
          </TexteR>
        ) : null}
      </View>
      <TexteR couleur={encre} typo="issue">
        {part == null ? '—' : formatPct(part)}
      </TexteR>
    </Touchable>
  );
}

function Mention({ etat }: { etat: EtatDeRangee }) {
  const { t } = useTranslation();
  const { vertTexte, texteTertiaire } = useRefonte();
  if (etat.type === 'gagnante') return <Gagnante />;
  const mention = {
    position: { icone: 'checkmark-circle', taille: 13, encre: vertTexte, texte: t('refonte.issue.taPosition') },
    fermee: { icone: 'lock-closed-outline', taille: 12, encre: texteTertiaire, texte: 'raison' in etat && etat.raison },
    ouverte: null,
  }[etat.type];
  if (!mention) return null;
  const { icone, taille, encre, texte } = mention;
  return (
    <View style={styles.mention}>
      <Icon color={encre} name={icone} size={taille} />
      <TexteR couleur={encre} numberOfLines={1} typo="metaPetitFort">
        {texte}
      </TexteR>
    </View>
  );
}

function Gagnante({ trophee = false }: { trophee?: boolean }) {
  const { t } = useTranslation();
  const { vert, surVert } = useRefonte();
  return (
    <View style={[styles.gagnante, { backgroundColor: vert }]}>
      {trophee ? <Icon color={surVert} name="trophy-outline" size={11} /> : null}
      <TexteR couleur={surVert} typo="pastille">
        {t('refonte.issue.gagnante')}
      </TexteR>
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: { ...barre, gap: ESPACES.ml, minHeight: HAUTEURS.rangeeMarche, paddingVertical: ESPACES.m },
  textes: { flex: 1, gap: ESPACES.micro },
  ligne: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.s },
  libelle: { flexShrink: 1 },
  mention: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.xs },
  gagnante: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES.xs,
    height: 20,
    paddingHorizontal: ESPACES.m,
    borderRadius: RAYONS.pastille,
    borderCurve: 'continuous',
  },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { TintTable } from '#/design/images/outcomeTints';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import type { IssueDuFil } from '#/features/feed/cards/model/issuesDuFil';
import { partsConnues, rangeesMulti } from '#/features/feed/cards/model/position';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { Icon } from '#/ui/icon/Icon';
import type { JoueurPerche } from '#/ui/outcomes/PercheAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { BulleSimple } from './BulleSimple';

const PERSONNE: readonly JoueurPerche[] = [];
const ZONE_VOIR_TOUT = { top: 6, bottom: 6 };
const { remontee } = COMPOSANTS_V2.perche;

/** Between what stands above and the first bubble, when members sit on it. */
const SOUS_LA_PERCHE = 22;

interface Props {
  issues?: readonly IssueDuFil[] | null;
  /** By outcome code. */
  joueurs?: ReadonlyMap<string, readonly JoueurPerche[]>;
  campAuteur?: string | null;
  anneau?: string;
  onChoisir?: (code: string) => void;
  onVoirTout?: () => void;
  compacte?: boolean;
  couleurs?: TintTable;
  etiquetteCamp?: string | null;
  testID?: string;
}

export function VoirLesIssues({ count, onPress }: { count: number; onPress: () => void }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const libelle = t('refonte.fil.voirLesIssues', { count });
  return (
    <Appui hitSlop={ZONE_VOIR_TOUT} libelle={libelle} onPress={onPress} role="link" style={styles.voirTout}>
      <TexteV2 couleur={texteSecondaire} typo="metaFort">
        {libelle}
      </TexteV2>
      <Icon color={texteSecondaire} name="chevron-forward" size={14} weight="bold" />
    </Appui>
  );
}

/** The outcomes of a post's event: two side by side, more as the three leading rows. */
export function BullesDuMur(props: Props) {
  const { issues, joueurs, campAuteur, onChoisir, onVoirTout, compacte = false, couleurs, etiquetteCamp } = props;
  const { page } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  if (!issues || issues.length < 2) return null;

  const paire = issues.length === 2;
  const empilees = !paire || tresGrand;
  const montrees = paire ? issues : rangeesMulti(issues, campAuteur);
  const perchesSur = (code: string) => joueurs?.get(code) ?? PERSONNE;
  const hautPerche = (empilees ? montrees.slice(0, 1) : montrees).some(({ code }) => perchesSur(code).length > 0);
  // A stacked bubble lifts itself.
  const haut = hautPerche ? SOUS_LA_PERCHE - (empilees ? remontee : 0) : ESPACES_V2.ml;
  const enCamps = paire && partsConnues(issues) && onChoisir !== undefined;

  return (
    <View style={[styles.bulles, !empilees && styles.paire, { marginTop: haut }]} testID={props.testID}>
      {montrees.map((issue, place) => (
        <BulleSimple
          anneau={props.anneau ?? page}
          camp={enCamps ? place : undefined}
          compacte={compacte}
          couleur={couleurs?.get(issue.code) ?? null}
          issue={issue}
          joueurs={perchesSur(issue.code)}
          // biome-ignore lint/suspicious/noArrayIndexKey: the next post of a recycled card takes the same views.
          key={place}
          mention={perchesSur(issue.code).length > 0 ? (etiquetteCamp ?? null) : null}
          onPress={onChoisir && (() => onChoisir(issue.code))}
          pleine={empilees}
        />
      ))}
      {onVoirTout && issues.length > montrees.length ? (
        <VoirLesIssues count={issues.length} onPress={onVoirTout} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bulles: { gap: COMPOSANTS_V2.bulles.ecart },
  paire: { flexDirection: 'row' },
  voirTout: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    minHeight: HAUTEURS_V2.boutonPetit,
    marginTop: -ESPACES_V2.xs,
    marginBottom: -ESPACES_V2.m,
  },
});

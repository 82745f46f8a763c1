import { LinearGradient } from 'expo-linear-gradient';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre, formatZuvCompact } from '#/core/format/amounts';
import { formatEcheance } from '#/core/format/deadlines';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { PIECE_JOINTE, VERRE } from '#/design/tokens/surfaceColors';
import { encreEcheance } from '#/design/tokens/surfaceStyles';
import { formeDesIssues, type IssueDuFil, issueEnTete } from '#/features/feed/cards/model/issuesDuFil';
import { joindreMeta, RANGEES_MULTI_FIL, rangeesMulti } from '#/features/feed/cards/model/position';
import { VoirLesIssues } from '#/features/feed/cards/outcomes/BullesDuMur';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { useMaintenantEcheance } from '#/ui/kitR/useMaintenantEcheance';
import { TexteR } from '#/ui/text/TexteR';
import { IssuesCourtes, IssuesEnRangees } from './issues';

const DECODEE = 720;

interface Props {
  titre: string;
  imageUrl?: string | null;
  finIso?: string | null;
  issues?: readonly IssueDuFil[] | null;
  /** May be more than the list holds. */
  nombreIssues?: number | null;
  participants?: number;
  volumeCentimes?: number;
  sonIssue?: string | null;
  onPress?: () => void;
  onPronostiquer?: () => void;
}

const PastillePhoto = ({ libelle, icone, encre }: { libelle: string; icone?: string; encre?: string }) => (
  <View style={styles.pastille}>
    {icone ? <Icon color={encre ?? VERRE.texte} name={icone} size={13} /> : null}
    <TexteR couleur={encre ?? VERRE.texte} numberOfLines={1} typo="pastille">
      {libelle}
    </TexteR>
  </View>
);

function Photo({ titre, imageUrl, finIso, onPress, count }: Props & { count: number }) {
  const { t } = useTranslation();
  const p = useRefonte();
  const echeance = formatEcheance(finIso, useMaintenantEcheance(finIso));
  const { couleurs, positions } = PIECE_JOINTE.voile;
  return (
    <Appui libelle={titre} onPress={onPress} style={styles.photo}>
      {imageUrl ? <OptimizedImage decodeWidth={DECODEE} style={StyleSheet.absoluteFill} uri={imageUrl} /> : null}
      <LinearGradient colors={couleurs} locations={positions} style={StyleSheet.absoluteFill} />
      <View style={styles.pastilles}>
        {echeance && !echeance.passee ? (
          <PastillePhoto
            encre={encreEcheance(p, echeance.urgente, VERRE.texte, true)}
            icone="time-outline"
            libelle={t('refonte.fil.clotureDans', { duree: echeance.court })}
          />
        ) : null}
        {count > 2 ? <PastillePhoto libelle={t('refonte.fil.nIssues', { count })} /> : null}
      </View>
      <TexteR couleur={VERRE.texte} numberOfLines={3} typo="titreSurPhoto">
        {titre}
      </TexteR>
    </Appui>
  );
}

function Issues({ issues, sonIssue }: { issues: readonly IssueDuFil[]; sonIssue?: string | null }) {
  const forme = formeDesIssues(issues);
  if (forme === 'courte') return <IssuesCourtes issues={issues} />;
  const multi = forme === 'multi';
  return (
    <IssuesEnRangees
      issues={multi ? rangeesMulti(issues) : issues}
      sonIssue={sonIssue}
      tete={issueEnTete(issues)}
      vignettes={multi}
    />
  );
}

export function PieceJointeEvenement(props: Props) {
  const { issues, participants = 0, volumeCentimes = 0, onPress, onPronostiquer } = props;
  const { t } = useTranslation();
  const { texteSecondaire, secondaire } = useRefonte();
  const count = props.nombreIssues ?? issues?.length ?? 0;
  const pronostiquer = t('refonte.fil.pronostiquer');
  const enRangees = issues ? formeDesIssues(issues) === 'multi' : false;

  return (
    <View style={styles.piece}>
      <Photo {...props} count={count} />
      {issues ? <Issues issues={issues} sonIssue={props.sonIssue} /> : null}
      {enRangees && count > RANGEES_MULTI_FIL && onPress ? <VoirLesIssues count={count} onPress={onPress} /> : null}
      <View style={styles.pied}>
        <TexteR couleur={texteSecondaire} style={styles.meta} typo="meta">
          {joindreMeta([
            t('refonte.fil.participants', { count: participants, nombre: formatNombre(participants) }),
            volumeCentimes > 0 ? t('refonte.fil.mises', { montant: formatZuvCompact(volumeCentimes) }) : null,
          ])}
        </TexteR>
        {onPronostiquer ? (
          <Appui
            libelle={pronostiquer}
            onPress={onPronostiquer}
            style={[styles.bouton, { backgroundColor: secondaire }]}
          >
            <TexteR typo="corpsGras">{pronostiquer}</TexteR>
          </Appui>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  piece: { marginTop: ESPACES.l, gap: ESPACES.ml },
  photo: {
    aspectRatio: PIECE_JOINTE.ratio,
    justifyContent: 'space-between',
    padding: ESPACES.ml,
    borderRadius: RAYONS.controle,
    backgroundColor: VERRE.repli,
    overflow: 'hidden',
  },
  pastilles: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES.s },
  pastille: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES.xs,
    paddingHorizontal: ESPACES.m,
    paddingVertical: ESPACES.xs,
    borderRadius: RAYONS.pastille,
    backgroundColor: PIECE_JOINTE.pastille,
  },
  pied: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: ESPACES.m },
  meta: { flex: 1 },
  bouton: {
    justifyContent: 'center',
    height: HAUTEURS.issue,
    paddingHorizontal: ESPACES.l,
    borderRadius: RAYONS.controle,
  },
});

import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { partsEntieres } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useHauteurCarte } from '#/features/status/kit/CarteStatut';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';
import { TexteDeStatut } from '#/features/status/kit/TexteDeStatut';
import type { PollOutcome } from '#/features/status/status';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { type ToileProps, ToileVide, toile } from './canvas';
import { IssueDeSondage } from './IssueDeSondage';

const BOITE_LEGENDE_SONDAGE = { width: '100%' } as const;
/** More outcomes than this stand in two columns. */
const UNE_COLONNE = 4;
/** Under this height of the card the picture gives way to the outcomes. */
const CARTE_BASSE = 400;

export interface EnteteDeSondage {
  titre: string;
  imageUrl: string | null;
  surtitre: string;
  echeance: string | null;
  urgente: boolean;
}

interface ToileSondageProps extends ToileProps {
  evenement: EnteteDeSondage | null;
  issues: readonly PollOutcome[];
  resultats?: boolean;
  monVote?: string | null;
  onVote?: (code: string) => void;
  enCours?: boolean;
  note?: string;
  vide?: ReactNode;
}

function Entete({ titre, surtitre, echeance, urgente }: EnteteDeSondage) {
  const p = useRefonteV2();
  return (
    <View style={[styles.entete, toile.inerte]}>
      <TexteV2 couleur={p.texteSecondaire} numberOfLines={2} typo="meta">
        {surtitre}
        {echeance ? (
          <TexteV2 couleur={urgente ? p.urgence : p.texteSecondaire} typo="meta">{` · ${echeance}`}</TexteV2>
        ) : null}
      </TexteV2>
      <TexteV2 numberOfLines={3} typo="legendeStatutForte">
        {titre}
      </TexteV2>
    </View>
  );
}

/** A question on an event with one choice an outcome. A vote is given once. */
export function ToileSondage(props: ToileSondageProps) {
  const { mode, evenement, legende, champ, compteur, issues, resultats, monVote, onVote, enCours, note, vide } = props;
  const { texteSecondaire } = useRefonteV2();
  const { width } = useWindowDimensions();
  const { hauteur } = useHauteurCarte();
  const tresGrand = useTexteTresGrand();
  const lit = mode === 'lecture';
  if (!lit && !evenement) return <ToileVide>{vide}</ToileVide>;

  const parts = resultats ? (partsEntieres(issues.map(({ votes }) => votes)) ?? issues.map(() => 0)) : [];
  const vote = monVote || enCours ? undefined : onVote;
  const etroites = issues.length > UNE_COLONNE;
  const avecPhoto = hauteur === 0 || hauteur > CARTE_BASSE * (tresGrand ? 1.5 : 1);
  const choix = (
    <View accessibilityLabel={evenement?.titre} accessibilityRole="radiogroup" style={[styles.issues, toile.traversee]}>
      {issues.map((issue, place) => (
        <IssueDeSondage
          choisie={issue.code === monVote}
          etroite={etroites}
          issue={issue}
          key={issue.code}
          onVote={vote}
          part={parts[place]}
        />
      ))}
    </View>
  );

  return (
    <View style={[toile.colonne, styles.sondage, toile.traversee]} testID="statut-sondage">
      {evenement?.imageUrl && avecPhoto ? (
        <View style={[styles.photo, toile.inerte]}>
          <OptimizedImage decodeWidth={width} style={StyleSheet.absoluteFill} uri={evenement.imageUrl} />
        </View>
      ) : null}
      {evenement && <Entete {...evenement} />}
      {lit && !legende ? null : (
        <View style={lit ? toile.inerte : toile.traversee}>
          <TexteDeStatut
            boite={BOITE_LEGENDE_SONDAGE}
            champ={champ}
            mode={mode}
            // The outcomes need the room more.
            numberOfLines={tresGrand ? 2 : 4}
            texte={legende}
            typo="legendeStatut"
          />
          {compteur}
        </View>
      )}
      {/* A list that scrolls takes the viewer's touches: only where the outcomes may not fit. */}
      {!lit || issues.length > (tresGrand ? 2 : 2 * UNE_COLONNE) ? (
        <ScrollView showsVerticalScrollIndicator={false} style={styles.defilement}>
          {choix}
        </ScrollView>
      ) : (
        choix
      )}
      {note ? (
        <TexteV2 couleur={texteSecondaire} style={toile.inerte} testID="statut-sondage-note" typo="meta">
          {note}
        </TexteV2>
      ) : null}
    </View>
  );
}

const { photoSondage, photoSondageMin } = GEOMETRIE_STATUT;

const styles = StyleSheet.create({
  sondage: { gap: ESPACES_V2.ml, paddingVertical: ESPACES_V2.l },
  photo: {
    height: photoSondage,
    minHeight: photoSondageMin,
    // Long before the outcomes have to scroll.
    flexShrink: 100,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  entete: { gap: ESPACES_V2.xs },
  defilement: { flexGrow: 0, flexShrink: 1, minHeight: GEOMETRIE_STATUT.issue },
  issues: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.m },
});

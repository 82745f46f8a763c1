import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES } from '#/design/tokens/layout';
import type { IssueAffichee } from '#/features/events/model/outcomesShown';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import { tete } from './leadingShares';
import { PastilleIssue } from './PastilleIssue';
import { VignetteEvenement } from './VignetteEvenement';

interface CarteEvenementDeveloppeeProps {
  titre: string;
  meta: string;
  vignette?: string | null;
  issues: readonly IssueAffichee[];
  ligneSociale?: ReactNode;
  onOuvrir: () => void;
  /** Without it the outcomes can be read, not pressed. */
  onParier?: (code: string) => void;
}

/** An event with all its outcomes. */
export function CarteEvenementDeveloppee({
  titre,
  meta,
  vignette,
  issues,
  ligneSociale,
  onOuvrir,
  onParier,
}: CarteEvenementDeveloppeeProps) {
  const premiere = tete(issues);
  const enTete = premiere?.egalite ? undefined : premiere?.issue.code;
  const faceAFace = issues.length === 2;
  return (
    <View style={styles.carte}>
      <Touchable accessibilityLabel={titre} noScale onPress={() => onOuvrir()}>
        <EnTeteCarte meta={meta} titre={titre} vignette={vignette} />
      </Touchable>
      {issues.length > 0 ? (
        <View style={[styles.issues, faceAFace && styles.faceAFace]}>
          {issues.map((issue) => (
            <PastilleIssue
              enTete={issue.code === enTete}
              issue={issue}
              key={issue.code}
              onPress={onParier && (() => onParier(issue.code))}
              part={faceAFace ? 'auto' : 'pleine'}
            />
          ))}
        </View>
      ) : null}
      {ligneSociale}
    </View>
  );
}

function EnTeteCarte({ titre, meta, vignette }: Pick<CarteEvenementDeveloppeeProps, 'titre' | 'meta' | 'vignette'>) {
  const { texteSecondaire } = useRefonte();
  return (
    <View style={styles.entete}>
      <VignetteEvenement uri={vignette} />
      <View style={styles.textes}>
        <TexteR numberOfLines={3} typo="corpsFort">
          {titre}
        </TexteR>
        <TexteR couleur={texteSecondaire} numberOfLines={1} typo="petit">
          {meta}
        </TexteR>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  carte: { gap: ESPACES.ml },
  entete: { flexDirection: 'row', alignItems: 'flex-start', gap: ESPACES.ml },
  textes: { flex: 1, gap: ESPACES.micro },
  issues: { gap: ESPACES.m },
  faceAFace: { flexDirection: 'row' },
});

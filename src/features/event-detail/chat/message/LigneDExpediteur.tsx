import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { couleursDeCamp } from '#/design/color/couleursDeCamp';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import type { ChatMessageBubbleProps } from './bubbleProps';
import { libelleDIssue } from './libelleDIssue';

interface LigneDExpediteurProps extends ChatMessageBubbleProps {
  mine: boolean;
}

/** Who speaks, and for which side. */
export function LigneDExpediteur(props: LigneDExpediteurProps) {
  const { message, mine, libellesParIssue, issueALabel, issueBLabel, campMoi } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const camp = mine ? (campMoi ?? message.userIssue) : message.userIssue;
  if (mine && !camp) return null;
  const rang = Object.keys(libellesParIssue).indexOf(camp ?? '');
  const { fond, encre } = couleursDeCamp(Math.max(0, rang), p);
  return (
    <View style={[styles.ligne, mine && styles.mienne]}>
      {mine ? null : (
        <TexteV2 couleur={p.texteSecondaire} numberOfLines={1} style={styles.nom} typo="metaFort">
          {message.user.username}
        </TexteV2>
      )}
      {camp ? (
        <View style={[styles.camp, { backgroundColor: fond }]}>
          <TexteV2 couleur={encre} numberOfLines={1} typo="petit">
            {libelleDIssue(camp, libellesParIssue, issueALabel, issueBLabel, t)}
          </TexteV2>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    marginTop: ESPACES_V2.s,
    marginBottom: 3,
    paddingLeft: 40,
    maxWidth: '100%',
  },
  mienne: { paddingLeft: 0 },
  nom: { flexShrink: 1 },
  camp: { flexShrink: 1, minHeight: 18, justifyContent: 'center', paddingHorizontal: ESPACES_V2.s, borderRadius: 5 },
});

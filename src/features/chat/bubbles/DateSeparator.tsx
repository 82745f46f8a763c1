import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonte, useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { TexteR } from '#/ui/text/TexteR';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useConversationV2 } from './ConversationV2';

function Pastille({ label }: { label: string }) {
  const { carte, texteSecondaire } = useRefonte();
  return (
    <View accessibilityRole="header" accessible style={[styles.pastille, { backgroundColor: carte }]}>
      <TexteR couleur={texteSecondaire} numberOfLines={1} typo="petitFort">
        {label}
      </TexteR>
    </View>
  );
}

/** Heads the messages of one day. A heading, so that a screen reader moves from day to day. */
export const DateSeparator = memo(function DateSeparator({ label }: { label: string }) {
  const { texteSecondaire } = useRefonteV2();
  if (!useConversationV2()) return <Pastille label={label} />;
  return (
    <TexteV2
      accessibilityRole="header"
      align="center"
      couleur={texteSecondaire}
      numberOfLines={1}
      style={styles.jour}
      typo="metaFort"
    >
      {label}
    </TexteV2>
  );
});

const styles = StyleSheet.create({
  jour: { paddingTop: 14, paddingBottom: 6 },
  pastille: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 24,
    marginTop: ESPACES.xl,
    marginBottom: ESPACES.s,
    paddingHorizontal: ESPACES.ml,
    borderRadius: RAYONS.rond,
  },
});

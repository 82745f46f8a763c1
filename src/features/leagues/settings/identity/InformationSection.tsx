import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MESURES_V2 } from '#/design/tokens/layout';
import { EmojisLigue } from './EmojisLigue';
import { ChampDescription, ChampNom, ChoixTaille } from './fields';

interface InformationSectionProps {
  emoji: string;
  name: string;
  description: string;
  maxMembers: number | undefined;
  membres: number | undefined;
  onEmojiChange: (emoji: string) => void;
  onNameChange: (name: string) => void;
  onDescriptionChange: (description: string) => void;
  onMaxMembersChange: (cap: number) => void;
}

export const InformationSection = memo(function InformationSection(props: InformationSectionProps) {
  return (
    <>
      <EmojisLigue emoji={props.emoji} onChange={props.onEmojiChange} />
      <View style={styles.fields}>
        <ChampNom onChange={props.onNameChange} valeur={props.name} />
        <ChampDescription onChange={props.onDescriptionChange} valeur={props.description} />
        <ChoixTaille membres={props.membres} onChange={props.onMaxMembersChange} valeur={props.maxMembers} />
      </View>
    </>
  );
});

const styles = StyleSheet.create({ fields: { marginHorizontal: MESURES_V2.marge } });

import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import type { Routes } from '#/core/navigation/navigationRef';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useFinDeTransition } from '#/features/chat/useFinDeTransition';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { showKeyboard } from '#/ui/controls/showKeyboard';

interface Props {
  valeur: string;
  onTexte: (texte: string) => void;
  placeholder: string;
  testID?: string;
}

/** Takes the focus once its screen has slid in: a keyboard that opens meanwhile makes the slide stutter. */
export function ChampDeRecherche({ valeur, onTexte, placeholder, testID }: Props) {
  const field = useRef<TextInputInstance>(null);
  const hasArrived = useFinDeTransition(useNavigation<NativeStackNavigationProp<Routes>>());
  useEffect(() => {
    if (hasArrived) field.current?.focus();
  }, [hasArrived]);
  const change = (texte: string) => {
    onTexte(texte);
    if (!texte) showKeyboard(field.current);
  };
  return (
    <View style={styles.row}>
      <ChampRechercheV2
        champRef={field}
        indice={placeholder}
        onTexte={change}
        principal
        testID={testID}
        testIDEffacer="recherche-effacer"
        valeur={valeur}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: MESURES_V2.marge, paddingVertical: ESPACES_V2.xs },
});

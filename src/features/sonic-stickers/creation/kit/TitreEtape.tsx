import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

interface TitreEtapeProps {
  titre: string;
  phrase: string;
  /** Closer to the step bar, for a step that needs the room. */
  serre?: boolean;
}

export function TitreEtape({ titre, phrase, serre = false }: TitreEtapeProps) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={{ gap: ESPACES_V2.s, marginTop: (serre ? ESPACES_V2.xl : ESPACES_V2.xxl) + ESPACES_V2.micro }}>
      <TexteV2 accessibilityRole="header" typo="titreDialogue">
        {titre}
      </TexteV2>
      <TexteV2 couleur={texteTertiaire} typo="corpsSerre">
        {phrase}
      </TexteV2>
    </View>
  );
}

import { type ComponentProps, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { TextInput, TextInputInstance } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useFocusALArrivee } from '#/ui/controls/useFocusALArrivee';
import { LigneDeSaisie } from './LigneDeSaisie';

type ReglagesDeSaisie = ComponentProps<typeof TextInput>;

interface ChampSecretV2Props extends Pick<ReglagesDeSaisie, 'autoComplete' | 'textContentType'> {
  libelle: string;
  valeur: string;
  onChange: (texte: string) => void;
  editable?: boolean;
  testID?: string;
  /** The first field of a page stands closer to what is above it. */
  premier?: boolean;
  autoFocus?: boolean;
}

const HAUTEUR = 46;

export function ChampSecretV2({
  libelle,
  valeur,
  onChange,
  editable = true,
  testID,
  premier = false,
  autoFocus = false,
  ...remplissage
}: ChampSecretV2Props) {
  const { t } = useTranslation();
  const { vertContour } = useRefonteV2();
  const [visible, setVisible] = useState(false);
  const saisie = useRef<TextInputInstance>(null);

  useFocusALArrivee(saisie, autoFocus);

  return (
    <LigneDeSaisie
      {...remplissage}
      autoCapitalize="none"
      autoCorrect={false}
      boite={{ minHeight: HAUTEUR }}
      cerne={vertContour}
      editable={editable}
      libelle={libelle}
      oeil={{
        visible,
        onBasculer: () => setVisible(!visible),
        libelle: t(visible ? 'auth.hidePassword' : 'auth.showPassword'),
        testID: testID && `${testID}-oeil`,
      }}
      onChangeText={onChange}
      ref={saisie}
      secureTextEntry={!visible}
      style={{ marginTop: premier ? ESPACES_V2.m : ESPACES_V2.l }}
      testID={testID}
      value={valeur}
    />
  );
}

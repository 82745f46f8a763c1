import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  bouton?: { libelle: string };
  /** It keeps its place while the field is open, so that nothing below moves. */
  visible: boolean;
  onPress: () => void;
}

/** Opens the number field. */
export function LienDeSaisie({ bouton, visible, onPress }: Props) {
  const { sombre, piste, texte, texteSecondaire } = useRefonteV2();
  const { t } = useTranslation();
  if (!visible) return <View style={bouton ? styles.buttonPlace : styles.link} />;
  if (bouton) {
    return (
      <BoutonV2
        aplat={sombre ? { fond: piste, encre: texte } : undefined}
        icone="pencil"
        libelle={bouton.libelle}
        onPress={onPress}
        style={styles.button}
        taille="grand"
        testID="reglette-saisir"
        variante="neutre"
      />
    );
  }
  const label = t('refonteV2.reglette.saisir');
  return (
    <Touchable
      accessibilityLabel={label}
      containerStyle={styles.centred}
      onPress={onPress}
      style={styles.link}
      testID="reglette-saisir"
    >
      <TexteV2 couleur={texteSecondaire} typo="corpsSerreGras">
        {label}
      </TexteV2>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  centred: { alignSelf: 'center' },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  button: { alignSelf: 'center', marginTop: ESPACES_V2.xs },
  buttonPlace: { minHeight: HAUTEURS_V2.boutonGrand + ESPACES_V2.xs },
});

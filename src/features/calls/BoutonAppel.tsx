import { StyleSheet, View } from 'react-native';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon, type IconName } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { PLAFOND_ECHELLE } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface BoutonAppelProps {
  icone: IconName;
  libelle: string;
  onPress: () => void;
  forme?: keyof typeof FORMES;
  couleurs: RefonteV2Colors;
  accessibilityRole?: 'button' | 'switch';
  coche?: boolean;
  testID: string;
}

const FORMES = {
  neutre: (p: RefonteV2Colors) => ({ fond: p.secondaire, encre: p.texte }),
  encre: (p: RefonteV2Colors) => ({ fond: p.encre, encre: p.surEncre }),
  fin: (p: RefonteV2Colors) => ({ fond: p.finAppel, encre: SUR_IMAGE_V2.texte }),
};

export function BoutonAppel({
  icone,
  libelle,
  onPress,
  forme = 'neutre',
  couleurs,
  accessibilityRole = 'button',
  coche,
  testID,
}: BoutonAppelProps) {
  const { fond, encre } = FORMES[forme](couleurs);
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole={accessibilityRole}
      accessibilityState={coche === undefined ? undefined : { checked: coche }}
      onPress={() => onPress()}
      style={styles.colonne}
      testID={testID}
    >
      <View style={[styles.disque, { backgroundColor: fond }]} testID={`${testID}-disque`}>
        <Icon color={encre} name={icone} size={26} />
      </View>
      <TexteV2
        align="center"
        couleur={couleurs.texteSecondaire}
        maxFontSizeMultiplier={PLAFOND_ECHELLE.caption}
        numberOfLines={2}
        typo="meta"
      >
        {libelle}
      </TexteV2>
    </Touchable>
  );
}

const DISQUE = 64;

const styles = StyleSheet.create({
  colonne: { width: 112, alignItems: 'center', gap: ESPACES_V2.m },
  disque: { width: DISQUE, height: DISQUE, borderRadius: DISQUE / 2, alignItems: 'center', justifyContent: 'center' },
});

import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';

interface Props {
  libelle: string | undefined;
  /** The number field is open: the button closes it. */
  enSaisie: boolean;
  onOuvrir: () => void;
  onValider: () => void;
}

/** Opens the number field, and takes what was typed in it. */
export function LienDeSaisie({ libelle, enSaisie, onOuvrir, onValider }: Props) {
  const { sombre, piste, texte } = useRefonteV2();
  const { t } = useTranslation();
  // The field closes as soon as a tap on "OK" takes the focus from it: that tap ends on the button that opens it.
  const closes = useRef(false);
  const onTouch = () => {
    closes.current = enSaisie;
    return false;
  };
  const ouvrir = () => {
    if (!closes.current) onOuvrir();
    closes.current = false;
  };
  const toujours = {
    aplat: sombre ? { fond: piste, encre: texte } : undefined,
    style: styles.bouton,
    taille: 'grand',
    variante: 'neutre',
  } as const;
  return (
    <View onStartShouldSetResponderCapture={onTouch}>
      {enSaisie ? (
        <BoutonV2
          {...toujours}
          accessibilityLabel={t('refonteV2.reglette.valider')}
          libelle={t('common.ok')}
          onPress={onValider}
          testID="reglette-ok"
        />
      ) : (
        <BoutonV2
          {...toujours}
          icone="pencil"
          libelle={libelle ?? t('refonteV2.reglette.saisir')}
          onPress={ouvrir}
          testID="reglette-saisir"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ bouton: { alignSelf: 'center', marginTop: ESPACES_V2.xs } });

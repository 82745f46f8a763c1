import { type ComponentRef, type Ref, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { couperBio, longueurBio } from '#/features/profile/edit/editRules';
import { BIO_MAX } from '#/features/profile/edit/updatePayload';
import { Etiquette } from './Etiquette';
import { FormInput } from './FormInput';

export const BIO_HEIGHT = 88;

interface Props {
  valeur: string;
  saisieRef: Ref<ComponentRef<typeof TextInput>>;
  onChange: (bio: string) => void;
}

export function ChampBio({ valeur, saisieRef, onChange }: Props) {
  const { t } = useTranslation();
  const { texte } = useRefonteV2();
  const [hasFocus, setFocus] = useState(false);
  const label = t('refonte.profilModifier.bio');
  return (
    <View>
      <Etiquette
        droite={t('refonte.profilModifier.compteur', { n: longueurBio(valeur), max: BIO_MAX })}
        libelle={label}
      />
      <FormInput
        accessibilityLabel={label}
        multiline
        onBlur={() => setFocus(false)}
        // The field's own limit would count an emoji twice.
        onChangeText={(text) => onChange(couperBio(text, BIO_MAX))}
        onFocus={() => setFocus(true)}
        outline={hasFocus && texte}
        placeholder={t('profile.edit.bioPlaceholder')}
        ref={saisieRef}
        style={styles.block}
        testID="profil-bio"
        value={valeur}
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { minHeight: BIO_HEIGHT, textAlignVertical: 'top' } });

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useAuth } from '#/features/auth/useAuth';
import { PSEUDO_MAX, saisiePseudo } from '#/features/members/usernameRules';
import { ChampCouloir } from '#/features/onboarding/corridor/kit/ChampCouloir';
import { imagePicker } from '#/platform/imagePicker';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';

interface PhotoEtPseudoProps {
  pseudo: string;
  onPseudo: (pseudo: string) => void;
  onValider: () => void;
  enErreur: boolean;
  photoUrl: string | null;
  onPhoto: () => void;
}

/** The name to choose, and the face beside it. */
export function PhotoEtPseudo({ pseudo, onPseudo, onValider, enErreur, photoUrl, onPhoto }: PhotoEtPseudoProps) {
  const { t } = useTranslation();
  const { user } = useAuth();
  return (
    <View style={styles.rangee}>
      <Photo
        identifiant={user?.id ?? ''}
        onPress={onPhoto}
        photoUrl={photoUrl}
        pseudo={pseudo || user?.username || ''}
      />
      <ChampCouloir
        accessibilityLabel={t('onboarding.usernameLabel')}
        autoCapitalize="none"
        autoComplete="username"
        autoCorrect={false}
        autoFocus
        enErreur={enErreur}
        fort
        maxLength={PSEUDO_MAX}
        onChangeText={(text) => onPseudo(saisiePseudo(text))}
        onSubmitEditing={onValider}
        placeholder={t('onboarding.usernamePlaceholder')}
        returnKeyType="done"
        spellCheck={false}
        style={styles.champ}
        submitBehavior="blurAndSubmit"
        testID="username-input"
        value={pseudo}
      />
    </View>
  );
}

interface PhotoProps {
  identifiant: string;
  pseudo: string;
  photoUrl: string | null;
  onPress: () => void;
}

function Photo({ onPress, ...membre }: PhotoProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const avatar = <AvatarR {...membre} garderLAncienne taille={AVATAR} />;
  if (!imagePicker.isAvailable) return avatar;
  return (
    <Touchable
      accessibilityLabel={t(membre.photoUrl ? 'onboarding.photoChange' : 'onboarding.photoAdd')}
      onPress={onPress}
      testID="username-photo"
    >
      {/* The button says what it is. */}
      <View aria-hidden>{avatar}</View>
      <View style={[styles.bouton, { backgroundColor: p.encre, borderColor: p.page }]}>
        <Icon color={p.surEncre} name="camera" size={14} weight="bold" />
      </View>
    </Touchable>
  );
}

const AVATAR = 52;
const BOUTON = 28;
const DEBORD = -6;

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.l },
  champ: { flex: 1 },
  bouton: {
    position: 'absolute',
    right: DEBORD,
    bottom: DEBORD,
    width: BOUTON,
    height: BOUTON,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BOUTON / 2,
    borderWidth: 2,
  },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { AVATARS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import type { AuthUser } from '#/features/auth/session';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { TexteV2 } from '#/ui/text/TexteV2';

const [, , , , , , GRAND] = AVATARS_V2;

export function Identite({ membre }: { membre: AuthUser }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const pseudo = membre.username || t('profile.player');
  return (
    <View style={styles.bloc}>
      <AvatarR identifiant={membre.id} photoUrl={membre.avatarUrl ?? null} pseudo={pseudo} taille={GRAND} />
      <TexteV2 accessibilityRole="header" align="center" style={styles.nom} testID="profile-username" typo="titreEcran">
        {pseudo}
      </TexteV2>
      {membre.email ? (
        <TexteV2 align="center" couleur={texteTertiaire} typo="meta">
          {membre.email}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: { alignItems: 'center' },
  nom: { marginTop: ESPACES_V2.ml },
});

import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ProfileLink } from '#/ui/links/ProfileLink';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  username?: string;
  identifiant: string;
  avatarUrl?: string | null;
  /** Absent where the member can't write. */
  onSayHi?: () => void;
}

export const EmptyChat = memo(function EmptyChat({ username = '', identifiant, avatarUrl, onSayHi }: Props) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.column} testID="conversation-vide">
      <ProfileLink accessibilityLabel={username} memberId={identifiant} style={styles.member}>
        <AvatarR
          identifiant={identifiant}
          initialeMin={TAILLE_MIN_V2}
          photoUrl={avatarUrl}
          pseudo={username}
          taille={72}
        />
        <TexteV2 align="center" style={styles.name} typo="titreSection">
          {username}
        </TexteV2>
      </ProfileLink>
      <TexteV2 align="center" couleur={texteTertiaire} style={styles.sentence}>
        {t('directChat.emptySubtitle')}
      </TexteV2>
      {onSayHi ? (
        <BoutonV2 libelle={t('directChat.sayHi')} onPress={onSayHi} testID="conversation-dire-bonjour" />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: ESPACES_V2.xxl },
  member: { alignItems: 'center' },
  name: { marginTop: ESPACES_V2.l },
  sentence: { marginTop: ESPACES_V2.xs, marginBottom: ESPACES_V2.lx },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import type { useIdentity } from '#/features/settings/useIdentity';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { ENTRE_DEUX_TEXTES } from '#/ui/controls/texteLu';
import { Icon } from '#/ui/icon/Icon';
import { SettingsCard } from '#/ui/settingsKit/groups';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

const AVATAR = 52;

type CarteIdentiteProps = ReturnType<typeof useIdentity> & { onModifier: () => void };

export function CarteIdentite({ emailMasque, ligneNiveau, onModifier, ...member }: CarteIdentiteProps) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  const lines = useTexteTresGrand() ? undefined : 1;
  return (
    <SettingsCard style={styles.card} testID="parametres-identite">
      <Touchable
        accessibilityHint={t('profile.editProfile')}
        accessibilityLabel={[member.pseudo, emailMasque, ligneNiveau].filter(Boolean).join(', ')}
        noScale
        onPress={() => onModifier()}
        style={styles.row}
        testID="parametres-modifier"
      >
        <AvatarR {...member} taille={AVATAR} />
        <View style={styles.texts}>
          <TexteV2 numberOfLines={lines} typo="titreSection">
            {member.pseudo + ENTRE_DEUX_TEXTES}
          </TexteV2>
          {emailMasque ? (
            <TexteV2 couleur={set.texteSecondaire} numberOfLines={lines} typo="meta">
              {emailMasque + ENTRE_DEUX_TEXTES}
            </TexteV2>
          ) : null}
          {ligneNiveau ? (
            <TexteV2 couleur={set.texteTertiaire} numberOfLines={lines} testID="parametres-niveau" typo="meta">
              {ligneNiveau}
            </TexteV2>
          ) : null}
        </View>
        <Icon color={set.texteTertiaire} name="chevron-forward" size={18} />
      </Touchable>
    </SettingsCard>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: ESPACES_V2.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: COMPOSANTS_V2.rangee.ecart,
    minHeight: AVATAR + 2 * ESPACES_V2.l,
    padding: ESPACES_V2.l,
  },
  texts: { flex: 1, minWidth: 0 },
});

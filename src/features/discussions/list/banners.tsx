import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { RANGEE_DISCUSSION } from '#/features/members/metrics';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

export function BandeauHorsLigneV2({ texte }: { texte: string }) {
  const { secondaire, texteSecondaire } = useRefonteV2();
  return (
    <View
      accessibilityLiveRegion="polite"
      accessibilityRole="alert"
      accessible
      style={[styles.banner, { backgroundColor: secondaire }]}
      testID="discussions-hors-ligne"
    >
      <Icon color={texteSecondaire} name="wifi-slash" size={16} />
      <TexteV2 couleur={texteSecondaire} style={styles.text} typo="metaFort">
        {texte}
      </TexteV2>
    </View>
  );
}

export function BanniereInvitationsLigue({ nombre, onPress }: { nombre: number; onPress: () => void }) {
  const { t } = useTranslation();
  const { carte, texte, texteTertiaire } = useRefonteV2();
  const label = t('groups.pendingInvitations', { count: nombre });
  return (
    <Touchable
      accessibilityLabel={label}
      flat
      onPress={onPress}
      scale="subtle"
      style={[styles.banner, styles.target, { backgroundColor: carte }]}
      testID="discussions-invitations-ligue"
    >
      <Icon color={texte} name="mail-outline" size={20} />
      <TexteV2 numberOfLines={2} style={styles.text} typo="corpsFort">
        {label}
      </TexteV2>
      <Icon color={texteTertiaire} name="chevron-forward" size={16} />
    </Touchable>
  );
}

export function TitreSectionDiscussions({ libelle, premiere = false }: { libelle: string; premiere?: boolean }) {
  const { texteTertiaire } = useRefonteV2();
  const paddingTop = premiere ? ESPACES_V2.lx : ESPACES_V2.xl;
  return (
    <TexteV2
      accessibilityRole="header"
      couleur={texteTertiaire}
      style={[styles.section, { paddingTop }]}
      typo="libelle"
    >
      {libelle}
    </TexteV2>
  );
}

export function InvitationAmisV2({ onTrouver }: { onTrouver: () => void }) {
  const { t } = useTranslation();
  const { carte, texte, texteSecondaire } = useRefonteV2();
  return (
    <View style={[styles.card, { backgroundColor: carte }]} testID="discussions-invitation-amis">
      <Icon color={texte} name="people" size={22} />
      <TexteV2 accessibilityRole="header" typo="titreCarte">
        {t('social.discussionsInviteTitle')}
      </TexteV2>
      <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
        {t('social.discussionsInviteSubtitle')}
      </TexteV2>
      <BoutonV2
        libelle={t('social.discussionsInviteCta')}
        onPress={onTrouver}
        style={styles.action}
        variante="neutre"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    marginHorizontal: MESURES_V2.marge,
    paddingVertical: ESPACES_V2.ml,
    paddingHorizontal: ESPACES_V2.l,
    borderRadius: RAYONS_V2.carteListe,
  },
  target: { minHeight: MESURES_V2.cible },
  text: { flex: 1 },
  section: { paddingHorizontal: RANGEE_DISCUSSION.cotes, paddingBottom: ESPACES_V2.xs },
  card: {
    alignItems: 'flex-start',
    gap: ESPACES_V2.m,
    margin: MESURES_V2.marge,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.carteListe,
  },
  action: { marginTop: ESPACES_V2.xs },
});

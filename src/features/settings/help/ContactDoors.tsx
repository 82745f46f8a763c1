import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { i18n } from '#/i18n/i18n';
import type { PlainKey } from '#/i18n/plainKey';
import { links } from '#/platform/links';
import { ENTRE_DEUX_TEXTES } from '#/ui/controls/texteLu';
import { showAlert } from '#/ui/dialogs/showAlert';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { ADRESSE_SUPPORT, lienWhatsApp, NUMERO_WHATSAPP_SUPPORT } from './supportContacts';

/** Answers whether another app took the link. If none did, the member is given the address to write to. */
export const openOtherApp = (link: string, failureTitle: PlainKey) =>
  links.open(link).then(
    () => true,
    () => {
      const message = i18n.t('refonteV2.securiteAide.emailIntrouvable', { email: ADRESSE_SUPPORT });
      showAlert(i18n.t(failureTitle), message, [{ text: i18n.t('common.ok') }]);
      return false;
    },
  );

interface PorteProps {
  icone: string;
  titre: string;
  sousTitre: string;
  onPress: () => void;
  testID: string;
}

function Porte({ icone, titre, sousTitre, onPress, testID }: PorteProps) {
  const set = useRefonteV2();
  const isStacked = useTexteTresGrand();
  return (
    <Touchable
      accessibilityLabel={`${titre}, ${sousTitre}`}
      containerStyle={!isStacked && styles.half}
      onPress={() => onPress()}
      scale="subtle"
      style={[styles.door, { backgroundColor: set.carte }]}
      testID={testID}
    >
      <Icon color={set.texteSecondaire} name={icone} size={20} />
      <TexteV2 style={styles.title} typo="titreCarte">
        {titre}
      </TexteV2>
      <TexteV2 couleur={set.texteTertiaire} typo="meta">
        {ENTRE_DEUX_TEXTES + sousTitre}
      </TexteV2>
    </Touchable>
  );
}

/** The ways to an answer that need no email. */
export function ContactDoors() {
  const { t } = useTranslation();
  const openHelp = useDoor('AideScreen', 'revisit');
  const isStacked = useTexteTresGrand();
  const whatsApp = lienWhatsApp(t('refonteV2.securiteAide.messageWhatsApp'), NUMERO_WHATSAPP_SUPPORT);
  return (
    <View style={[styles.doors, !isStacked && styles.sideBySide]}>
      <Porte
        icone="chatbubble-outline"
        onPress={() => openOtherApp(whatsApp, 'refonteV2.securiteAide.whatsappIntrouvableTitre')}
        sousTitre={t('help.contact.whatsappBody')}
        testID="contact-whatsapp"
        titre="WhatsApp"
      />
      <Porte
        icone="help-circle-outline"
        onPress={() => openHelp()}
        sousTitre={t('help.contact.helpBody')}
        testID="contact-aide"
        titre={t('help.title')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  doors: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.xs, marginHorizontal: MESURES_V2.marge },
  sideBySide: { flexDirection: 'row' },
  half: { flex: 1 },
  door: { flexGrow: 1, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.groupe, borderCurve: 'continuous' },
  title: { marginTop: ESPACES_V2.m },
});

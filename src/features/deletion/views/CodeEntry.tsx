import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { formatDuration } from '#/core/format/durations';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { CasesDuCode } from '#/features/auth/fields/CasesDuCode';
import { ChampDuCode } from '#/features/auth/fields/ChampDuCode';
import { lireCodeCopie } from '#/features/auth/fields/codeDigits';
import type { AccountDeletion } from '#/features/deletion/useAccountDeletion';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { showKeyboard } from '#/ui/controls/showKeyboard';
import { TexteV2 } from '#/ui/text/TexteV2';

export function CodeEntry({ deletion: { code, typeCode, sendCode, mail } }: { deletion: AccountDeletion }) {
  const { t } = useTranslation();
  const { surFeuille, texteTertiaire } = useRefonteV2();
  const field = useRef<TextInputInstance>(null);
  const label = t('settings.delete.codeLabel');
  const life =
    mail.expiry > 0
      ? t('settings.delete.codeExpiresIn', { temps: formatDuration(mail.expiry) })
      : t('settings.delete.codeExpired');
  return (
    <View style={styles.entry}>
      <CasesDuCode
        accessibilityLabel={label}
        chiffres={code}
        occupe={false}
        onLongPress={() => void lireCodeCopie().then((copied) => copied && typeCode(copied))}
        onPress={() => showKeyboard(field.current)}
        styleCase={[styles.cell, { backgroundColor: surFeuille }]}
        testID="suppression-cases"
      />
      <ChampDuCode
        accessibilityLabel={label}
        autoFocus
        onChangeText={typeCode}
        ref={field}
        testID="suppression-saisie-code"
        value={code}
      />
      <View style={styles.under}>
        <TexteV2 couleur={texteTertiaire} style={styles.life} typo="meta">
          {mail.isSent ? life : ''}
        </TexteV2>
        <BoutonV2
          desactive={mail.resend > 0 || mail.isSending}
          libelle={mail.resend > 0 ? t('settings.delete.resendIn', { s: mail.resend }) : t('settings.delete.resend')}
          onPress={sendCode}
          serre
          taille="petit"
          testID="suppression-renvoyer"
          variante="texte"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { gap: ESPACES_V2.xs },
  cell: { height: 52, borderRadius: RAYONS_V2.vignette },
  under: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m, paddingLeft: ESPACES_V2.xs },
  life: { flex: 1 },
});

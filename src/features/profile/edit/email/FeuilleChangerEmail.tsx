import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { masquerAdresse } from '#/core/format/masquerAdresse';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { saisieEmail } from '#/features/auth/fields/emailAddress';
import { useAuth } from '#/features/auth/useAuth';
import { Etiquette } from '#/features/profile/edit/fields/Etiquette';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { Icon } from '#/ui/icon/Icon';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { CasesDuCode } from './CasesDuCode';
import { useEmailChange } from './useEmailChange';

const LINK_SLOP = { top: ESPACES_V2.ml, bottom: ESPACES_V2.ml };

function SendCodeLink({ isCodeSent, isSending, secondsLeft, envoyerCode }: ReturnType<typeof useEmailChange>) {
  const { t } = useTranslation();
  const { texte, texteTertiaire } = useRefonteV2();
  const disabled = isSending || secondsLeft > 0;
  const offer = t(isCodeSent ? 'profile.edit.resendCode' : 'profile.edit.sendCode');
  return (
    <Touchable
      accessibilityState={{ disabled, busy: isSending }}
      containerStyle={styles.link}
      disabled={disabled}
      hitSlop={LINK_SLOP}
      noScale
      onPress={envoyerCode}
      testID="email-envoyer-code"
    >
      <TexteV2 couleur={disabled ? texteTertiaire : texte} typo="corpsSerreGras">
        {secondsLeft > 0 ? t('refonteV2.monProfil.email.renvoyerDans', { n: secondsLeft }) : offer}
      </TexteV2>
    </Touchable>
  );
}

export function FeuilleChangerEmail({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { t } = useTranslation();
  const { erreur, texteSecondaire, texteTertiaire } = useRefonteV2();
  const adresse = masquerAdresse(useAuth().user?.email);
  const form = useEmailChange(onClose);
  const { address, code, isCodeSent, isChanging, error, set } = form;

  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) form.reset();
  }

  const confirm = (
    <BoutonV2
      chargement={isChanging}
      libelle={t(isChanging ? 'profile.edit.sending' : 'refonteV2.monProfil.email.valider')}
      onPress={form.valider}
      pleineLargeur
      taille="feuille"
      testID="email-envoyer"
      variante="principal"
    />
  );
  return (
    <FeuilleV2
      hauteur={0.86}
      onClose={onClose}
      piedFixe={confirm}
      titre={t('profile.changeEmailTitle')}
      verrouillee={isChanging}
      visible={visible}
    >
      <View style={styles.content}>
        <TexteV2 couleur={texteSecondaire} style={styles.text} typo="corpsSerre">
          {t('profile.edit.changeEmailSubtitle')}
        </TexteV2>
        <ChampV2
          {...saisieEmail}
          accessibilityLabel={t('profile.edit.newEmailA11y')}
          dansFeuille
          libelle={t('profile.newEmailLabel')}
          onChangeText={(text) => set({ address: text })}
          placeholder={t('refonte.profilModifier.adresseIndice')}
          testID="email-adresse"
          value={address}
        />
        <View>
          <Etiquette
            droite={isCodeSent && adresse ? t('refonteV2.monProfil.email.envoyeA', { adresse }) : null}
            libelle={t('profile.edit.codeLabel')}
          />
          {isCodeSent ? null : (
            <TexteV2 couleur={texteTertiaire} style={[styles.text, styles.help]} typo="meta">
              {adresse ? t('refonteV2.monProfil.email.seraEnvoyeA', { adresse }) : t('profile.edit.codeSentToCurrent')}
            </TexteV2>
          )}
          <CasesDuCode code={code} onChange={(digits) => set({ code: digits })} />
        </View>
        <SendCodeLink {...form} />
        {error ? (
          <View
            accessibilityLiveRegion="polite"
            accessibilityRole="alert"
            style={[styles.error, contour(erreur)]}
            testID="email-erreur"
          >
            <Icon color={erreur} name="alert-circle" size={16} />
            <TexteV2 couleur={erreur} style={styles.message} typo="meta">
              {error}
            </TexteV2>
          </View>
        ) : null}
      </View>
    </FeuilleV2>
  );
}

const styles = StyleSheet.create({
  content: { gap: ESPACES_V2.l, marginTop: ESPACES_V2.m },
  text: { marginHorizontal: ESPACES_V2.xs },
  help: { marginBottom: ESPACES_V2.m },
  link: { alignSelf: 'flex-start', marginHorizontal: ESPACES_V2.xs },
  error: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    padding: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.puce,
  },
  message: { flex: 1 },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { grouperCle } from './backupCodeText';
import { annoncerCopie, copierSecret } from './copiedSecrets';
import { useMarqueCopie } from './useMarqueCopie';

/** For an authenticator app that can't scan the code, as on the phone that shows it. */
export function CleManuelle({ secret }: { secret: string }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const { copie, marquer } = useMarqueCopie<true>();

  const copier = async () => {
    if (!(await copierSecret(secret))) return;
    marquer(true);
    annoncerCopie(t('refonteV2.securiteAide.copieVidee', { quoi: t('twoFactor.secretCopied') }));
  };

  return (
    <View style={styles.bloc}>
      <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
        {t('twoFactor.manualKeyHint')}
      </TexteV2>
      <View style={tresGrand ? styles.colonne : styles.rangee}>
        <TexteV2 style={styles.cle} testID="2fa-cle" typo="titreCarte">
          {grouperCle(secret)}
        </TexteV2>
        <BoutonV2
          accessibilityLabel={t(copie ? 'twoFactor.secretCopied' : 'twoFactor.copySecret')}
          icone={copie ? 'checkmark' : 'copy-outline'}
          libelle={t(copie ? 'twoFactor.copied' : 'twoFactor.copy')}
          onPress={copier}
          taille="petit"
          testID="2fa-copier-cle"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: { gap: ESPACES_V2.m },
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  colonne: { alignItems: 'flex-start', gap: ESPACES_V2.ml },
  cle: { flexShrink: 1, flexGrow: 1, fontVariant: ['tabular-nums'] },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/toast';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { clipboard } from '#/platform/clipboard';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { shareReferralCode } from './shareReferralCode';

export function InvitationActions({ code, link }: { code: string | null; link: string | null }) {
  const { t } = useTranslation();
  const isStacked = useTexteTresGrand();
  const copy = () => {
    if (!link) return;
    clipboard.write(link).then(
      () => toast.success(t('referral.linkCopied')),
      () => toast.error(t('refonte.parrainage.echecCopie')),
    );
  };
  const share = () => {
    if (code)
      void shareReferralCode(code, () =>
        toast.outcome({ type: 'error', message: t('refonte.parrainage.echecPartage') }),
      );
  };
  const button = {
    taille: 'grand',
    desactive: !code,
    pleineLargeur: isStacked,
    part: isStacked ? undefined : 1,
    serre: true,
  } as const;
  return (
    <View style={[styles.actions, !isStacked && styles.sideBySide]}>
      <BoutonV2
        {...button}
        icone="copy"
        libelle={t('refonte.parrainage.copier')}
        onPress={copy}
        // The longer words, on a narrow phone with large text.
        part={isStacked ? undefined : 1.25}
        testID="parrainage-copier"
      />
      <BoutonV2
        {...button}
        icone="share-social"
        libelle={t('refonte.parrainage.partager')}
        onPress={share}
        testID="parrainage-partager"
        variante="principal"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.ml, marginHorizontal: MESURES_V2.marge },
  sideBySide: { flexDirection: 'row' },
});

import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { MessageTelechargement } from '#/features/update/package/MessageTelechargement';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { SimpleBottomSheet } from '#/ui/sheets/SimpleBottomSheet';
import { useApparenceV2 } from '#/ui/sheets/useApparenceV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { type OfferProps, ReleaseNotes, UpdateButton } from './offerParts';
import { estReportee, reporter } from './postponement';

/** Each answer of the server brings back an offer that was closed, but not one that was postponed. */
function useOffered(version: string, answeredAt: number) {
  const [isOffered, setOffered] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new answer asks again, also for the same version.
  useEffect(() => {
    let isCurrent = true;
    void estReportee(version).then((isPostponed) => isCurrent && setOffered(!isPostponed));
    return () => {
      isCurrent = false;
    };
  }, [version, answeredAt]);
  return [isOffered, () => setOffered(false)] as const;
}

export function UpdateSheet({ publiee, answeredAt, ...installation }: OfferProps & { answeredAt: number }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const version = publiee.derniere;
  const [isOffered, hide] = useOffered(version, answeredAt);
  const postpone = () => {
    hide();
    void reporter(version);
  };
  // The notes scroll and the buttons stay: eight notes in large text are higher than a small phone.
  const footer = (
    <View style={styles.footer}>
      <MessageTelechargement centre telechargement={installation.telechargement} />
      <UpdateButton {...installation} />
      <BoutonV2
        libelle={t('miseAJour.plusTard')}
        onPress={postpone}
        pleineLargeur
        taille="grand"
        testID="mise-a-jour-plus-tard"
        variante="neutre"
      />
    </View>
  );
  return (
    <SimpleBottomSheet apparence={useApparenceV2()} height={0.9} onClose={hide} piedFixe={footer} visible={isOffered}>
      <View style={styles.content} testID="mise-a-jour-proposee">
        <TexteV2 accessibilityRole="header" typo="titreFeuille">
          {t('miseAJour.proposeeTitre', { version })}
        </TexteV2>
        <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
          {t('miseAJour.proposeeCorps', { version })}
        </TexteV2>
        <ReleaseNotes notes={publiee.notes} />
      </View>
    </SimpleBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: ESPACES_V2.ml, padding: ESPACES_V2.xs },
  footer: { gap: ESPACES_V2.m },
});

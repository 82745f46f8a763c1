import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useOpening } from '#/core/useOpening';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { Registre } from '#/ui/controls/Registre';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { formatTempsRestant } from './formatTempsRestant';
import { type EnvoiDeContestation, MOTIF_MAX, MOTIF_MIN, useContestation } from './useContestation';
import { useTempsPourContester } from './useTempsPourContester';

export { formatTempsRestant } from './formatTempsRestant';

interface DisputeModalProps {
  visible: boolean;
  onClose: () => void;
  /** Fails with the text to show. */
  onSubmit: EnvoiDeContestation;
  eventId?: string | undefined;
  eventTitle: string;
  /** When the event had its result; empty when nobody knows. */
  resolvedAt: string;
}

/** Questions the result of an event. */
export function DisputeModal(props: DisputeModalProps) {
  return <Feuille {...props} key={useOpening(props.visible)} />;
}

function Feuille({ visible, onClose, onSubmit, eventId, eventTitle, resolvedAt }: DisputeModalProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const restant = useTempsPourContester(visible, resolvedAt);
  const contestation = useContestation({ visible, eventId, onSubmit, onClose });
  const { motif, preuve, enCours, erreur, longueur, assezLong, aPerdre, quitter, changer, envoyer } = contestation;
  // Meanwhile the sheet is away: pulled down by a finger, it would have stayed there.
  const [question, setQuestion] = useState(false);
  const expiree = restant === 0;
  const motifLu = t('refonteV2.mesParis.contestation.motif');
  const fermer = () => (aPerdre && !expiree ? setQuestion(true) : quitter());
  return (
    <>
      <FeuilleV2
        onClose={fermer}
        piedFixe={
          <View style={styles.pied}>
            <BoutonV2
              accessibilityHint={
                assezLong ? undefined : t('refonteV2.mesParis.contestation.motifTropCourt', { min: MOTIF_MIN })
              }
              chargement={enCours}
              desactive={!assezLong || expiree}
              libelle={t('dispute.submit')}
              onPress={() => void envoyer()}
              pleineLargeur
              taille="feuille"
              testID="contestation-envoyer"
              variante="principal"
            />
            <BoutonV2
              desactive={enCours}
              libelle={t('common.cancel')}
              onPress={fermer}
              pleineLargeur
              taille="grand"
              testID="contestation-annuler"
              variante="texte"
            />
          </View>
        }
        titre={t('dispute.title')}
        visible={visible && !question}
      >
        <View style={styles.page}>
          <TexteV2 couleur={p.texteSecondaire} style={styles.texte} typo="corpsSerre">
            {eventTitle}
          </TexteV2>
          {/* Each second that passes isn't news: a screen reader would read nothing else. */}
          <View accessibilityLiveRegion={expiree ? 'polite' : 'none'} style={styles.texte}>
            <Registre
              lignes={[
                {
                  libelle: t('dispute.timeRemaining'),
                  valeur: expiree ? t('dispute.expired') : formatTempsRestant(restant),
                },
              ]}
            />
          </View>
          <View style={styles.champ}>
            <View style={[styles.texte, styles.entete]}>
              <TexteV2 couleur={p.texteTertiaire} typo="libelle">
                {motifLu}
              </TexteV2>
              <TexteV2 couleur={p.texteTertiaire} style={styles.compteur} testID="contestation-compteur" typo="meta">
                {t('refonteV2.mesParis.contestation.compteur', { n: longueur, max: MOTIF_MAX, min: MOTIF_MIN })}
              </TexteV2>
            </View>
            <ChampV2
              accessibilityLabel={motifLu}
              dansFeuille
              editable={!expiree}
              maxLength={MOTIF_MAX}
              multiline
              numberOfLines={4}
              onChangeText={(texte) => changer({ motif: texte })}
              placeholder={t('refonteV2.mesParis.contestation.motifIndication')}
              testID="contestation-motif"
              value={motif}
            />
          </View>
          <View style={styles.champ}>
            <TexteV2 couleur={p.texteTertiaire} style={styles.texte} typo="libelle">
              {t('dispute.evidenceLabel')}
            </TexteV2>
            <ChampV2
              accessibilityLabel={t('dispute.evidenceLabel')}
              autoCapitalize="none"
              dansFeuille
              editable={!expiree}
              inputMode="url"
              keyboardType="url"
              onChangeText={(texte) => changer({ preuve: texte })}
              placeholder={t('refonteV2.mesParis.contestation.lienIndication')}
              testID="contestation-preuve"
              value={preuve}
            />
          </View>
          <TexteV2 couleur={p.texteTertiaire} style={styles.texte} typo="meta">
            {t('dispute.infoText')}
          </TexteV2>
          {erreur ? (
            <TexteV2 accessibilityLiveRegion="polite" couleur={p.erreur} style={styles.texte} typo="meta">
              {erreur}
            </TexteV2>
          ) : null}
        </View>
      </FeuilleV2>
      <DialogueV2
        annuler={t('common.continue')}
        confirmer={t('dispute.discard')}
        onAnnuler={() => setQuestion(false)}
        onConfirmer={quitter}
        phrase={t('dispute.discardText')}
        titre={t('dispute.discardTitle')}
        visible={visible && question}
      />
    </>
  );
}

export default DisputeModal;

const styles = StyleSheet.create({
  page: { gap: ESPACES_V2.l, paddingTop: ESPACES_V2.xs },
  texte: { marginHorizontal: RETRAIT },
  champ: { gap: ESPACES_V2.s },
  entete: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: ESPACES_V2.ml },
  compteur: { fontVariant: ['tabular-nums'] },
  pied: { gap: ESPACES_V2.xs },
});

import type { Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { rappelDe } from '#/features/betting/sheet/rappelDe';
import { Encart } from '#/features/betting/steps/blocks/Encart';
import { RappelEvenement } from '#/features/betting/steps/blocks/RappelEvenement';
import type { Event } from '#/features/events/event';
import { RegistreDuGain } from '#/features/wall/parts/RegistreDuGain';
import { Remarque } from '#/features/wall/parts/Remarque';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { PagePleineV2 } from '#/ui/sheets/PagePleineV2';
import type { PoigneeDePage } from '#/ui/sheets/useOuverture';
import { ChampPique, ChoixDeLaMise, ChoixDuCamp } from './ChampsDuKlash';
import { evaluerEligibilite, messageIneligibleKey } from './postingRules';
import { ReglagesDuKlash } from './ReglagesDuKlash';
import { type OptionsDePublication, type Publication, usePublication } from './usePublication';

interface CreateKlashSheetProps extends OptionsDePublication {
  sheetRef?: Ref<PoigneeDePage>;
  event: Event;
  /** Shown for as long as it is mounted, instead of by its handle. */
  ouvertAuMontage?: boolean;
}

/** Posts a klash on one event. */
export function CreateKlashSheet({ sheetRef, event, ouvertAuMontage = false, ...options }: CreateKlashSheetProps) {
  const { t } = useTranslation();
  const publication = usePublication(event.id, options);
  const { issues, motif } = evaluerEligibilite(event);
  return (
    <PagePleineV2
      defilant
      libelleFermeture={t('refonte.commun.fermer')}
      onClose={publication.fermer}
      pied={issues && <Pied {...publication} />}
      ref={sheetRef}
      testID="wall-create-sheet"
      titre={t('refonte.klash.pose.titre')}
      visible={ouvertAuMontage || undefined}
    >
      <View style={styles.contenu}>
        <RappelEvenement {...rappelDe(event, t)} />
        {issues ? (
          <>
            <ChoixDuCamp {...publication} event={event} issues={issues} />
            <ChoixDeLaMise {...publication} />
            <ChampPique {...publication} />
            <ReglagesDuKlash {...publication} />
            <RegistreDuGain
              libelleGain={t('refonte.klash.pose.gainNetTout')}
              libellePot={t('refonteV2.poser.potTout')}
              miseCentimes={publication.lecture.amount}
            />
            <Remarque texte={t('refonte.klash.pose.note')} />
          </>
        ) : (
          <Encart texte={t(messageIneligibleKey(motif))} />
        )}
      </View>
    </PagePleineV2>
  );
}

/** A refusal stands by the button: the end of the page is seldom in sight. */
function Pied({ formulaire, lecture, enEnvoi, erreur, enDoute, handlePublier }: Publication) {
  const { t } = useTranslation();
  const sansCamp = formulaire.issue === null ? t('wall.createPickIssue') : undefined;
  return (
    <View style={styles.pied}>
      <Remarque centree erreur testID="wall-create-erreur" texte={erreur} />
      <BoutonV2
        accessibilityHint={sansCamp}
        chargement={enEnvoi}
        desactive={!lecture.payload}
        libelle={
          enEnvoi ? t('refonte.klash.pose.envoi') : t('refonte.klash.pose.cta', { montant: formatZuv(lecture.amount) })
        }
        onPress={handlePublier}
        pleineLargeur
        taille="feuille"
        testID="wall-create-cta"
        variante="principal"
      />
      {enDoute ? <Remarque centree texte={t('refonte.klash.pose.doute')} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  contenu: { gap: ESPACES_V2.xl, paddingTop: ESPACES_V2.m },
  pied: { flex: 1, gap: ESPACES_V2.m },
});

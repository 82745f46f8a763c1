import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { formatJourEtHeure } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { usePause } from '#/features/responsible/gamblingChanges';
import { useEtatExclusion } from '#/features/responsible/gamblingQueries';
import { DUREES_PAUSE, finDePause } from '#/features/responsible/gamblingRules';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { Card, DurationButtons, OfferCard, SectionTitle, useLoadFailure } from './pageParts';

type Duration = (typeof DUREES_PAUSE)[number];

const startingNow = (duration: Duration) => ({
  ...duration,
  end: new Date(finDePause(duration.valeur, serverNow())).toISOString(),
});

function PauseOffer() {
  const { t } = useTranslation();
  const [asked, setAsked] = useState<ReturnType<typeof startingNow> | null>(null);
  const { mutate, isPending, variables } = usePause();
  return (
    <OfferCard testID="bloc-pause" text={t('refonte.jeuResponsable.pauseAide')}>
      <DurationButtons
        buttons={DUREES_PAUSE.map((duration) => ({
          libelle: t(duration.cle),
          accessibilityLabel: t('refonte.jeuResponsable.fairePause', { duree: t(duration.cle) }),
          desactive: isPending,
          chargement: isPending && variables === duration.valeur,
          onPress: () => setAsked(startingNow(duration)),
          testID: `pause-${duration.valeur}`,
        }))}
        testID="durees-pause"
      />
      <DialogueV2
        annuler={t('common.cancel')}
        confirmer={t('refonte.jeuResponsable.pauseConfirmAction')}
        onAnnuler={() => setAsked(null)}
        onConfirmer={() => {
          if (asked) mutate(asked.valeur);
          setAsked(null);
        }}
        phrase={t('refonte.jeuResponsable.pauseConfirmTexte', { date: formatJourEtHeure(asked?.end) })}
        titre={t('refonte.jeuResponsable.pauseConfirmTitre', { duree: asked ? t(asked.cle) : '' })}
        visible={asked !== null}
      />
    </OfferCard>
  );
}

function PauseArea({ isFrozen }: { isFrozen: boolean }) {
  const { t } = useTranslation();
  const query = useEtatExclusion();
  const failure = useLoadFailure(query, t('refonte.jeuResponsable.panneExclusion'), 'jeu-responsable-exclusion-panne');
  if (failure) return failure;
  if (!query.data) {
    return (
      <Card testID="jeu-responsable-pause-chargement">
        <SqueletteV2 hauteur={ESPACES_V2.l} largeur="90%" rayon={RAYONS_V2.pastille} />
        <SqueletteV2 hauteur={ESPACES_V2.l} largeur="60%" rayon={RAYONS_V2.pastille} />
      </Card>
    );
  }
  if (isFrozen) return <OfferCard testID="bloc-pause" text={t('refonte.jeuResponsable.exclusionEnCoursAide')} />;
  return <PauseOffer />;
}

export function PauseSection({ isFrozen }: { isFrozen: boolean }) {
  const { t } = useTranslation();
  return (
    <>
      <SectionTitle titre={t('refonte.jeuResponsable.fairePauseTitre')} />
      <PauseArea isFrozen={isFrozen} />
    </>
  );
}

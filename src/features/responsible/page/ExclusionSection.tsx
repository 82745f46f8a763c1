import { useTranslation } from 'react-i18next';
import { useSelfExclusion } from '#/features/responsible/gamblingChanges';
import type { ExclusionDuration } from '#/features/responsible/gamblingRecords';
import type { ExclusionChoice } from '#/features/responsible/gamblingRules';
import { FeuilleExclusion } from '#/features/responsible/sheets/FeuilleExclusion';
import { useFeuilleRetenue } from '#/ui/sheets/useFeuilleRetenue';
import { DurationButtons, OfferCard, SectionTitle } from './pageParts';

export function ExclusionSection({ offered, isFrozen }: { offered: readonly ExclusionChoice[]; isFrozen: boolean }) {
  const { t } = useTranslation();
  const { cible: chosen, ouverte, ouvrir, fermer, liberer } = useFeuilleRetenue<ExclusionDuration>();
  const { mutate, isPending } = useSelfExclusion();
  // An exclusion whose answer was lost is found in force later: nothing is left to confirm.
  if (ouverte && !offered.some(({ valeur }) => valeur === chosen)) fermer();
  return (
    <>
      {offered.length > 0 ? (
        <>
          <SectionTitle titre={t('refonte.jeuResponsable.exclusion')} />
          <OfferCard
            testID="bloc-exclusion"
            text={t(isFrozen ? 'refonteV2.jeuConfid.exclusionProlongerAide' : 'refonteV2.jeuConfid.exclusionAide')}
          >
            <DurationButtons
              buttons={offered.map(({ valeur, cle }) => ({
                libelle: t(cle),
                accessibilityLabel: t('refonte.jeuResponsable.exclusionConfirmTitre', { duree: t(cle) }),
                desactive: isPending,
                onPress: () => ouvrir(valeur),
                testID: `exclusion-ouvrir-${valeur}`,
              }))}
              testID={isFrozen ? undefined : 'durees-exclusion'}
            />
          </OfferCard>
        </>
      ) : null}
      {chosen ? (
        <FeuilleExclusion
          apresDescente={liberer}
          dureeInitiale={chosen}
          durees={offered}
          enCours={isPending}
          key={chosen}
          onClose={fermer}
          onDemander={(duration) => mutate(duration, { onSuccess: fermer })}
          visible={ouverte}
        />
      ) : null}
    </>
  );
}

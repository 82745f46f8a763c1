import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import Animated, { FadeIn } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { RepartitionIssues } from '#/features/event-detail/blocks/RepartitionIssues';
import { estRegle, type MesParis } from '#/features/event-detail/data/useMesParis';
import type { Event } from '#/features/events/event';
import { codeGagnant } from '#/features/events/eventOutcomes';
import { etatDeRangee } from '#/features/events/market/rowState';
import type { MarcheDuDetail } from '#/features/events/queries/useMarche';
import { BandeauDEtat } from '#/ui/bars/BandeauDEtat';

interface RepartitionProps {
  event: Event;
  marche: MarcheDuDetail;
  mesParis: MesParis;
  ouvert: boolean;
  onIssue: (code: string) => void;
}

const ENTREE = FadeIn.duration(motion.duration.fast);

/** The outcomes as this member can use them. */
export function Repartition({ event, marche: { marche, issues }, mesParis, ouvert, onIssue }: RepartitionProps) {
  const { t } = useTranslation();
  const [toutes, montrerToutes] = useState(false);
  if (!issues) {
    const texte = t('refonte.detail.issuesIndisponibles', { count: event.outcomeCount ?? 0 });
    return <BandeauDEtat icone="information-circle-outline" texte={texte} />;
  }
  if (issues.length === 0) return null;

  const { issueTenue, issueARenforcer, tenus } = mesParis;
  // An event that came without its list of outcomes has none of the server's ids: its other side goes by its code.
  const verrouillees = issues
    .filter(({ id, code }) => tenus?.blockedOutcomeIds?.includes(id) || code === tenus?.blockedIssue)
    .map(({ id }) => id);
  const etats = issues.map(({ id, code }) => {
    const regle = estRegle(event);
    return [
      code,
      etatDeRangee({ id, code, codeGagnant: codeGagnant(event), issueTenue, regle, verrouillees }),
    ] as const;
  });
  const aide = issues.length > 2 ? 'refonte.detail.aideMulti' : 'refonte.detail.aideBinaire';
  return (
    <Animated.View entering={ENTREE}>
      <RepartitionIssues
        aide={ouvert && !issueTenue ? t(aide) : null}
        etats={Object.fromEntries(etats)}
        issues={issues}
        libelleTenu={issues.find(({ code }) => code === issueARenforcer)?.label}
        montantParIssue={marche.montantParIssue}
        onIssue={ouvert ? onIssue : undefined}
        onVoirToutes={() => montrerToutes(true)}
        parisParIssue={marche.parisParIssue}
        toutes={toutes}
      />
    </Animated.View>
  );
}

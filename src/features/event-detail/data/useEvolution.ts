import { useState } from 'react';
import { instantDe } from '#/core/format/dates';
import { PERIODES, type Periode } from '#/features/event-detail/evolution/periods';
import { PERIOD_MAP } from '#/features/event-detail/shared/eventDetailValues';
import type { Event } from '#/features/events/event';
import { DUREE_DE_FENETRE, marcheDansLeTemps } from '#/features/events/market/overTime';
import type { MarketSnapshot } from '#/features/events/market/snapshot';
import { echeanceDesParis } from '#/features/events/model/bettingWindow';
import { useEventSnapshots } from '#/features/events/queries/useEventMarket';
import type { MarcheDuDetail } from '#/features/events/queries/useMarche';

const FENETRES = Object.keys(PERIODES) as Periode[];

/** The shortest window that holds the life of the market; a week is enough while it lasts. */
function periodeDeDepart({ opensAt, createdAt }: Event, ouvert: boolean, now: number): Periode {
  const age = now - (instantDe(opensAt ?? createdAt) ?? now);
  const found = FENETRES.find((periode) => DUREE_DE_FENETRE[periode] >= age) ?? '1Y';
  return ouvert && DUREE_DE_FENETRE[found] > DUREE_DE_FENETRE['7D'] ? '7D' : found;
}

/** The shares over a window that the member chooses. */
export function useEvolution(event: Event, { marche, issues }: MarcheDuDetail, ouvert: boolean, now: number) {
  const [periode, setPeriode] = useState(() => periodeDeDepart(event, ouvert, now));
  const { data, isError, isPaused, refetch } = useEventSnapshots(event.id, { period: PERIOD_MAP[periode] });
  // The curve of the last window stays until that of the next has come.
  const [vue, setVue] = useState({ periode, data });
  if (data && vue.data !== data) setVue({ periode, data });

  const shown = vue.data;
  const fin = ouvert ? now : Math.min(now, instantDe(echeanceDesParis(event)) ?? now);
  const duree = DUREE_DE_FENETRE[vue.periode];
  const tracer = (releves: readonly MarketSnapshot[]) =>
    marcheDansLeTemps(
      releves,
      (issues ?? []).map(({ code }) => code),
      { instant: fin, parts: marche.parts, total: marche.total, paris: marche.totalParis },
      { debut: now - duree, avant: shown },
    );
  const releves = shown?.snapshots ?? [];
  // The live reading stands for those taken just before it: both would make a cliff at the end of the curve.
  const anciens = tracer(releves.filter(({ capturedAt }) => (instantDe(capturedAt) ?? 0) < fin - duree / 60));
  // Of a young event they are all that there is.
  const points = anciens.length > 0 ? anciens : tracer(releves);
  // Stakes may have grown without moving the shares: the present is read as it is.
  const dernier = points.at(-1);
  if (dernier?.prolonge) Object.assign(dernier, { total: marche.total, paris: marche.totalParis });
  // Without a connection the request rests instead of failing.
  const panne = (isError || isPaused) && !data;
  return {
    periode,
    fenetre: vue.periode,
    onPeriode: setPeriode,
    points: panne ? [] : points,
    enAttente: !data && !panne,
    onReessayer: panne ? () => void refetch() : null,
  };
}

import { useEffect, useState } from 'react';
import { EstimationCard } from '#/features/betting/quote/EstimationCard';
import { selectEstimation } from '#/features/betting/quote/estimate';

const MISES = [100_000, 250_000, 1_200_050];
const MARCHE = selectEstimation({ amount: 1, pricingMode: 'MARKET', quote: {} }, 250_000, 0.05, true);

function Exemples() {
  const [tour, setTour] = useState(0);
  useEffect(() => {
    const minuterie = setInterval(() => setTour((avant) => avant + 1), 2000);
    return () => clearInterval(minuterie);
  }, []);
  return (
    <>
      <EstimationCard amount={MISES[tour % MISES.length] ?? 0} animated />
      <EstimationCard amount={500_000} commissionNote="sur le gain" />
      <EstimationCard amount={250_000} estimation={MARCHE} />
    </>
  );
}

export const estimation = {
  titre: 'Estimation',
  recette: 'Ce que rapporterait la mise',
  Exemples,
};

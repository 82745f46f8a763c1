/*
 * Shows three rulers, two of them controlled by local state, so a drag comes back through
 * `onChange` and returns as `valeurZuv`.
 */
import { useState } from 'react';
import { Reglette } from '#/ui/ruler/Reglette';

function Exemples() {
  // The disabled ruler also receives `setMise` but displays a constant 500, so it doesn't follow
  // this state.
  const [mise, setMise] = useState(2500);
  const [gain, setGain] = useState(12_345);
  return (
    <>
      <Reglette
        boutonSaisie={{ libelle: 'Saisir la mise' }}
        indication="Solde : 20 000 ZUV"
        maxZuv={20_000}
        minZuv={500}
        onChange={setMise}
        testID="galerie-reglette"
        valeurZuv={mise}
      />
      <Reglette gain maxZuv={1_000_000} minZuv={100} onChange={setGain} tailleMontant={30} valeurZuv={gain} />
      <Reglette desactive maxZuv={1000} minZuv={100} onChange={setMise} valeurZuv={500} />
    </>
  );
}

export const reglette = {
  titre: 'Réglette',
  recette: 'Elle suit le doigt, le clavier et la souris, et clique à chaque cran',
  Exemples,
};

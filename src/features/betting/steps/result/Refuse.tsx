import { useTranslation } from 'react-i18next';
import type { PariRefuse } from '#/features/betting/placement/placementResult';
import { Pictogramme } from '#/features/betting/steps/blocks/Pictogramme';
import { BoutonDeResultat, BoutonFermer, Boutons } from './Boutons';
import type { ActionsDuResultat, PropsDuResultat } from './contexte';
import { MiseEnPage } from './MiseEnPage';
import { type IssueDuRefus, refusRaconte } from './refusRaconte';

const LIBELLES = {
  modifierMise: 'refonte.pari.refus.modifierMise',
  voirMonPari: 'refonte.pari.refus.voirMonPari',
  reessayer: 'refonte.pari.refus.reessayer',
} as const;

const actionDe = ({ onModifierMise, onVoirMonPari, onReessayer }: ActionsDuResultat, issue?: IssueDuRefus) =>
  issue && { modifierMise: onModifierMise, voirMonPari: onVoirMonPari, reessayer: onReessayer }[issue];

/** The bet was turned down: why, what became of the money, and the way on. */
export function Refuse({ resultat, contexte, actions }: PropsDuResultat<PariRefuse>) {
  const { t } = useTranslation();
  const { icone, titre, texte, lignes, action } = refusRaconte(resultat, contexte, t);
  const agir = actionDe(actions, action);
  return (
    <MiseEnPage
      centre
      boutons={
        <Boutons>
          {action && agir ? (
            <BoutonDeResultat libelle={t(LIBELLES[action])} onPress={agir} testID={`pari-${action}`} />
          ) : null}
          <BoutonFermer neutre={Boolean(agir)} onPress={actions.onTerminer} />
        </Boutons>
      }
      lignes={lignes}
      phrase={texte}
      tete={<Pictogramme icone={icone} />}
      titre={titre}
    />
  );
}

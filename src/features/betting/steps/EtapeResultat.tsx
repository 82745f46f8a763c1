import type { ResultatDuPari } from '#/features/betting/placement/placementResult';
import { Apparie } from './result/Apparie';
import type { PropsDuResultat } from './result/contexte';
import { EnAttente } from './result/EnAttente';
import { EnLot } from './result/EnLot';
import { EnVerification } from './result/EnVerification';
import { Partiel } from './result/Partiel';
import { Refuse } from './result/Refuse';

/** What became of the bet, and what one can do next. */
export function EtapeResultat({ resultat, ...suite }: PropsDuResultat<ResultatDuPari>) {
  switch (resultat.type) {
    case 'apparie':
      return <Apparie resultat={resultat} {...suite} />;
    case 'partiel':
      return <Partiel resultat={resultat} {...suite} />;
    case 'enAttente':
      return <EnAttente resultat={resultat} {...suite} />;
    case 'lot':
      return <EnLot resultat={resultat} {...suite} />;
    case 'verification':
      return <EnVerification {...suite} />;
    default:
      return <Refuse resultat={resultat} {...suite} />;
  }
}

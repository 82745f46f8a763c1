import { useTranslation } from 'react-i18next';
import { registreDuPari } from '#/features/betting/model/ledger';
import { finDuPari } from '#/features/betting/model/progression';
import type { Bet } from '#/features/betting/rules/bet';
import { Pictogramme } from '#/features/betting/steps/blocks/Pictogramme';
import { BoutonFermer, Boutons } from './Boutons';
import { MiseEnPage } from './MiseEnPage';

interface FiniProps {
  bet: Bet;
  /** The label of the outcome. */
  issue: string;
  titreDeLEvenement: string;
  onTerminer: () => void;
}

/** The bet has ended while the member still looked at what became of it. */
export function Fini({ bet, issue, titreDeLEvenement, onTerminer }: FiniProps) {
  const { t } = useTranslation();
  const chiffres = registreDuPari(bet, t).map(({ libelle, valeur, total }) => ({
    libelle,
    valeur,
    total,
    fort: total,
  }));
  return (
    <MiseEnPage
      boutons={
        <Boutons>
          <BoutonFermer onPress={onTerminer} />
        </Boutons>
      }
      lignes={[{ libelle: t('refonte.pari.tonCamp'), valeur: issue }, ...chiffres]}
      phrase={titreDeLEvenement}
      tete={<Pictogramme icone="receipt-outline" />}
      titre={finDuPari(bet, t)}
    />
  );
}

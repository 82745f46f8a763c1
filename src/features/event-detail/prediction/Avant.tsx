import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { TintTable } from '#/design/images/outcomeTints';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BullesPronostic } from './BullesPronostic';
import { ListePronostic, useToutesLesIssues, VoirLesIssues } from './ListePronostic';
import type { EtatDuPronostic } from './predictionState';

interface AvantProps {
  etat: Extract<EtatDuPronostic, { type: 'avant' }>;
  couleurs?: TintTable | undefined;
}

/** Which outcome does the member believe in? */
export function Avant({ etat: { issues, enCours, onPronostiquer }, couleurs }: AvantProps) {
  const { t } = useTranslation();
  const [code, choisir] = useState<string | null>(null);
  const { toutes, resteAVoir, listerTout } = useToutesLesIssues(issues.length);
  const choisie = issues.find((issue) => issue.code === code);
  const choix = { issues, choisie: choisie?.code ?? null, desactive: enCours, onChoisir: choisir };
  const aDeuxCotes = issues.length === 2;
  return (
    <>
      <TexteV2 typo="corps">
        {t(aDeuxCotes ? 'refonte.detail.prono.questionBinaire' : 'refonte.detail.prono.questionMulti')}
      </TexteV2>
      {aDeuxCotes ? <BullesPronostic {...choix} couleurs={couleurs} /> : <ListePronostic {...choix} toutes={toutes} />}
      {choisie ? (
        <BoutonV2
          chargement={enCours}
          libelle={t('refonte.detail.prono.valider', { issue: choisie.libelle })}
          onPress={() => onPronostiquer(choisie.code)}
          pleineLargeur
          taille="grand"
          testID="prono-valider"
        />
      ) : null}
      {!aDeuxCotes && resteAVoir ? <VoirLesIssues nombre={issues.length} onPress={listerTout} /> : null}
    </>
  );
}

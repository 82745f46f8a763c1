import { useTranslation } from 'react-i18next';
import { formatZuv } from '#/core/format/amounts';
import type { PariPartiel } from '#/features/betting/placement/placementResult';
import { DuelAvatars } from '#/features/betting/steps/blocks/DuelAvatars';
import { PartPrise } from '#/features/betting/steps/blocks/PartPrise';
import { auMoins, INCONNU } from '#/features/betting/steps/gainEstime';
import { marque } from '#/ui/text/markedSentence';
import { Annulation } from './Annulation';
import { Boutons, BoutonTerminer } from './Boutons';
import type { PropsDuResultat } from './contexte';
import { MiseEnPage } from './MiseEnPage';

/** A part of the stake is taken, the rest waits. */
export function Partiel({ resultat, contexte, actions }: PropsDuResultat<PariPartiel>) {
  const { t } = useTranslation();
  const { adversaires, betId, pris, enAttente } = resultat;
  const { issue, issueAdverse, moi, siPersonne, auMoinsPartPrise } = contexte;
  const [adversaire] = adversaires;
  const parts = { pris: formatZuv(pris), reste: formatZuv(enAttente), issue: issueAdverse ?? issue };
  return (
    <MiseEnPage
      avancement={<PartPrise pris={pris} total={pris + enAttente} />}
      boutons={
        <Boutons>
          <BoutonTerminer onPress={actions.onTerminer} />
          <Annulation onPress={() => actions.onAnnuler(betId)} precision={t('refonte.pari.resultat.annulerPenalite')} />
        </Boutons>
      }
      lignes={[
        { libelle: t('refonte.pari.tonCamp'), valeur: issue },
        { libelle: t('refonte.pari.resultat.partPrise'), valeur: formatZuv(pris) },
        { libelle: t('refonte.pari.resultat.enAttente'), valeur: formatZuv(enAttente) },
        { libelle: t('refonte.pari.resultat.siPersonneReste'), valeur: siPersonne },
        {
          libelle: t('refonte.pari.resultat.gainPartPrise'),
          valeur: auMoinsPartPrise == null ? INCONNU : auMoins(auMoinsPartPrise, t),
          total: true,
          fort: auMoinsPartPrise != null,
        },
      ]}
      phrase={
        adversaire && adversaires.length === 1
          ? t('refonte.pari.resultat.partielTexte', { ...parts, nom: marque(adversaire) })
          : t('refonte.pari.resultat.partielTexteSansNom', parts)
      }
      tete={<DuelAvatars adversaire={adversaire} moi={moi} />}
      titre={t('refonte.pari.resultat.partiel')}
    />
  );
}

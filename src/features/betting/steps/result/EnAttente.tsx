import { useTranslation } from 'react-i18next';
import { formatZuv } from '#/core/format/amounts';
import type { PariEnAttente } from '#/features/betting/placement/placementResult';
import { AttenteLot } from '#/features/betting/steps/blocks/AttenteLot';
import { DuelAvatars } from '#/features/betting/steps/blocks/DuelAvatars';
import { PartPrise } from '#/features/betting/steps/blocks/PartPrise';
import { marque } from '#/ui/text/markedSentence';
import { Annulation } from './Annulation';
import { BoutonFermer, Boutons } from './Boutons';
import type { PropsDuResultat } from './contexte';
import { MiseEnPage } from './MiseEnPage';
import { Precision } from './Precision';

const TEXTES = {
  duel: {
    titre: 'refonte.pari.resultat.attente',
    duree: 'refonte.pari.resultat.attenteEstimee',
    siPersonne: 'refonte.pari.recap.siPersonne',
    annuler: 'refonte.pari.resultat.annulerGratuit',
  },
  lot: {
    titre: 'refonte.pari.resultat.enFile',
    duree: 'refonte.pari.resultat.lotEstime',
    siPersonne: 'refonte.pari.siAucunLot',
    annuler: 'refonte.pari.resultat.annulerGratuitMulti',
  },
} as const;

/** Nobody has taken the other side yet. */
export function EnAttente({ resultat, contexte, actions }: PropsDuResultat<PariEnAttente>) {
  const { t } = useTranslation();
  const { issue, issueAdverse, estMulti, miseCentimes, moi, siPersonne, attente } = contexte;
  const textes = TEXTES[estMulti ? 'lot' : 'duel'];
  const bloquee = resultat.enAttente || miseCentimes;
  const suivi = attente
    ? t('refonteV2.parier.attenteEtMiseAJour', { attente: t(textes.duree, { duree: attente }) })
    : t('refonteV2.parier.miseAJourSeule');
  return (
    <MiseEnPage
      avancement={estMulti ? <Precision texte={suivi} /> : <PartPrise pris={0} sousTexte={suivi} total={bloquee} />}
      boutons={
        <Boutons>
          <BoutonFermer onPress={actions.onTerminer} />
          <Annulation onPress={() => actions.onAnnuler(resultat.betId)} precision={t(textes.annuler)} />
        </Boutons>
      }
      lignes={[
        { libelle: t('refonte.pari.tonCamp'), valeur: issue },
        { libelle: t('refonte.pari.resultat.miseBloquee'), valeur: formatZuv(bloquee) },
        { libelle: t(textes.siPersonne), valeur: siPersonne },
      ]}
      phrase={
        estMulti
          ? t('refonte.pari.resultat.enFileTexte')
          : t('refonte.pari.resultat.attenteTexte', { issue: marque(issueAdverse ?? issue) })
      }
      tete={estMulti ? <AttenteLot /> : <DuelAvatars moi={moi} />}
      titre={t(textes.titre)}
    />
  );
}

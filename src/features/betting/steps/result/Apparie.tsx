import { useTranslation } from 'react-i18next';
import { formatZuv } from '#/core/format/amounts';
import { formatJour } from '#/core/format/dates';
import { referenceDuPari } from '#/features/betting/placement/betFigures';
import type { PariApparie } from '#/features/betting/placement/placementResult';
import { DuelAvatars } from '#/features/betting/steps/blocks/DuelAvatars';
import { marque } from '#/ui/text/markedSentence';
import { BoutonPartager, Boutons, BoutonTerminer } from './Boutons';
import type { PropsDuResultat } from './contexte';
import { gainDuPariApparie } from './gainDuPariApparie';
import { MiseEnPage } from './MiseEnPage';

/** Somebody has taken the whole stake. */
export function Apparie({ resultat, contexte, actions }: PropsDuResultat<PariApparie>) {
  const { t, i18n } = useTranslation();
  const { adversaires, betId, pris } = resultat;
  const { issue, issueAdverse, miseCentimes, moi, resultatAttenduIso } = contexte;
  const [adversaire, ...autres] = adversaires;
  const date = formatJour(resultatAttenduIso);

  const enFace = { nom: marque(adversaire ?? ''), issue: issueAdverse ?? issue };
  const quiAPris = () => {
    if (!adversaire) return t(contexte.auPot ? 'refonte.pari.resultat.auPot' : 'refonte.pari.resultat.apparieSansNom');
    return autres.length > 0
      ? t('refonte.pari.resultat.aPrisPlusieurs', { ...enFace, count: autres.length })
      : t('refonte.pari.resultat.aPris', enFace);
  };
  const { commission, gain } = gainDuPariApparie(contexte, pris, t, i18n.language);

  return (
    <MiseEnPage
      boutons={
        <Boutons>
          <BoutonTerminer onPress={actions.onTerminer} />
          <BoutonPartager onPress={() => actions.onPartager(betId)} />
        </Boutons>
      }
      lignes={[
        { libelle: t('refonte.pari.tonCamp'), valeur: issue },
        { libelle: t('refonte.pari.recap.mise'), valeur: formatZuv(miseCentimes) },
        commission,
        { libelle: t('refonte.pari.resultat.reference'), valeur: referenceDuPari(betId) },
        gain,
      ]}
      phrase={[quiAPris(), date && t('refonte.pari.resultat.attendu', { date })].filter(Boolean).join(' ')}
      tete={<DuelAvatars adversaire={adversaire} moi={moi} />}
      titre={t('refonte.pari.resultat.confirme')}
    />
  );
}

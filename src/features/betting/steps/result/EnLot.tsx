import { useTranslation } from 'react-i18next';
import { formatZuv } from '#/core/format/amounts';
import { detailDuLot, type PariEnLot } from '#/features/betting/placement/placementResult';
import { Pictogramme } from '#/features/betting/steps/blocks/Pictogramme';
import { commissionRetenue, INCONNU } from '#/features/betting/steps/gainEstime';
import { BoutonPartager, Boutons, BoutonTerminer } from './Boutons';
import type { PropsDuResultat } from './contexte';
import { MiseEnPage } from './MiseEnPage';
import { Precision } from './Precision';

/** The stake plays in a group of bettors. */
export function EnLot({ resultat, contexte, actions }: PropsDuResultat<PariEnLot>) {
  const { t } = useTranslation();
  const { betId, mise, potentialWin, participants } = resultat;
  const { pot, commission } = detailDuLot(contexte.detail);
  const { issue } = contexte;
  return (
    <MiseEnPage
      boutons={
        <Boutons>
          <BoutonTerminer onPress={actions.onTerminer} />
          <BoutonPartager onPress={() => actions.onPartager(betId)} />
          <Precision texte={t('refonte.pari.resultat.lotDefinitif')} />
        </Boutons>
      }
      lignes={[
        { libelle: t('refonte.pari.tonCamp'), valeur: issue },
        { libelle: t('refonte.pari.taMise'), valeur: formatZuv(mise) },
        { libelle: t('refonte.pari.resultat.potDuLot'), valeur: pot === null ? INCONNU : formatZuv(pot) },
        { libelle: t('refonte.pari.recap.commissionMulti'), valeur: commissionRetenue(commission) },
        {
          libelle: t('refonte.pari.resultat.gainSiIssueGagne', { issue }),
          valeur: potentialWin === null ? INCONNU : formatZuv(potentialWin - mise, { signe: true }),
          total: true,
          fort: true,
        },
      ]}
      phrase={
        participants === null
          ? t('refonte.pari.resultat.lotSansNombre')
          : t('refonte.pari.resultat.lotTexte', { count: participants })
      }
      tete={<Pictogramme icone="people-outline" />}
      titre={t('refonte.pari.resultat.lot')}
    />
  );
}

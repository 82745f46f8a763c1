import { useTranslation } from 'react-i18next';
import { PuceEcheance } from './PuceEcheance';
import { PuceImage } from './PuceImage';

export type EtatDuHeros =
  | { type: 'ouvert'; echeanceIso?: string | null }
  | { type: 'ferme' }
  | { type: 'resolu'; gagnant?: string | null }
  | { type: 'annule' };

/** Where the event has got to. */
export function PuceEtat({ etat }: { etat: EtatDuHeros }) {
  const { t } = useTranslation();
  if (etat.type === 'ouvert') return etat.echeanceIso ? <PuceEcheance finIso={etat.echeanceIso} /> : null;
  if (etat.type === 'ferme') return <PuceImage icone="lock-closed-outline" libelle={t('refonte.detail.parisFermes')} />;
  if (etat.type !== 'resolu') return <PuceImage icone="close-circle-outline" libelle={t('refonte.detail.annule')} />;
  const libelle = etat.gagnant
    ? t('refonte.detail.bandeauResoluSansDate', { issue: etat.gagnant })
    : t('refonte.detail.resolu');
  return <PuceImage icone="trophy-outline" libelle={libelle} />;
}

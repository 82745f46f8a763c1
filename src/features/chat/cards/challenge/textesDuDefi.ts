import type { TFunction } from 'i18next';
import { formatAmountCentimes, MOINS } from '#/core/format/currency';
import { recetteDuGagnant } from './challengeFigures';
import type { ActionsDuDefi, DefiMontre } from './defi';

const ETATS = {
  apparie: 'refonte.conversation.defiAccepte',
  resolu: 'refonte.conversation.defiTermine',
  decline: 'refonte.conversation.defiRefuse',
  expire: 'refonte.conversation.defiExpire',
} as const;

function kicker({ etat, eux: { pseudo: nom } }: DefiMontre, t: TFunction) {
  if (etat === 'recu') {
    return nom.trim() ? t('refonte.conversation.teDefie', { nom }) : t('bubble.event.challenge.kickerReceived');
  }
  if (etat === 'envoye') {
    return nom.trim() ? t('refonte.conversation.tuDefies', { nom }) : t('bubble.event.challenge.kickerSent');
  }
  return t(ETATS[etat]);
}

function refus({ jeLance, eux: { pseudo: name } }: DefiMontre, amount: string, t: TFunction) {
  if (jeLance === false) return t('refonte.conversation.tuAsRefuse', { amount });
  if (jeLance && name.trim()) return t('bubble.event.challenge.declinedBy', { name, amount });
  return t('refonte.conversation.refusNeutre', { amount });
}

function enjeu(mise: number, miseDejaDite: boolean, t: TFunction) {
  const montant = formatAmountCentimes(mise);
  const gain = recetteDuGagnant(mise);
  if (gain === null) return miseDejaDite ? '' : t('refonte.conversation.chacun', { montant });
  const recette = formatAmountCentimes(gain);
  return miseDejaDite
    ? t('bubble.event.challenge.winnerGets', { recette })
    : t('refonte.conversation.chacunEtRecette', { montant, recette });
}

function phrase(defi: DefiMontre, miseDejaDite: boolean, t: TFunction) {
  const { etat, montant, reglement, nul, commission = 0 } = defi;
  const amount = formatAmountCentimes(montant);
  if (etat === 'decline') return refus(defi, amount, t);
  if (etat === 'expire') return t('bubble.event.challenge.expiredNoAnswer', { amount });
  if (etat === 'resolu') {
    if (nul) return t('bubble.event.challenge.stakesBack');
    const figures = { pot: formatAmountCentimes(2 * montant), fee: formatAmountCentimes(commission) };
    return t('bubble.event.challenge.potAndFee', figures);
  }
  const quand = etat === 'apparie' && reglement && t('bubble.event.challenge.settlesOn', { date: reglement });
  return [enjeu(montant, miseDejaDite, t), quand].filter(Boolean).join(' ');
}

function verdict({ etat, montant, gagne = false, nul, gainNet }: DefiMontre, t: TFunction) {
  if (etat !== 'resolu') return null;
  if (nul) return { libelle: t('bubble.event.resolved.draw'), montant: null, gagne: false };
  const net = formatAmountCentimes(Math.abs(gainNet ?? (gagne ? 0 : montant)));
  return gagne
    ? { libelle: t('bubble.event.challenge.youWon'), montant: `+${net}`, gagne }
    : { libelle: t('bubble.event.challenge.youLost'), montant: `${MOINS}${net}`, gagne };
}

/** The words of both challenge cards. `miseDejaDite`: the card has a line of its own for the stake. */
export function textesDuDefi(defi: DefiMontre, t: TFunction, miseDejaDite = false) {
  const toi = t('bubble.event.challenge.you');
  const { eux, sonIssue: issueGauche, monIssue: issueDroite } = defi;
  return {
    kicker: kicker(defi, t),
    toi,
    faceAFace: t('refonte.conversation.faceAFace', { gauche: eux.pseudo, issueGauche, droite: toi, issueDroite }),
    verdict: verdict(defi, t),
    phrase: phrase(defi, miseDejaDite, t),
  };
}

const VOIR = [
  { action: 'onViewChallenge', cle: 'refonte.conversation.voirLeDetail', testID: 'cta-voir-defi' },
] as const;

const BOUTONS = {
  recu: [
    { action: 'onAccept', cle: 'bubble.event.challenge.acceptShort', testID: 'cta-accept-challenge' },
    { action: 'onDecline', cle: 'bubble.event.challenge.decline', testID: 'cta-decline-challenge' },
  ],
  envoye: [{ action: 'onCancel', cle: 'bubble.event.challenge.cancel', testID: 'cta-cancel-challenge' }],
  apparie: VOIR,
  resolu: VOIR,
  decline: [],
  expire: [],
} as const;

/** The buttons of a state, the main one first. A screen reader says whose challenge they are about, and what. */
export const boutonsDuDefi = (defi: DefiMontre & ActionsDuDefi, t: TFunction) =>
  BOUTONS[defi.etat].flatMap(({ action, cle, testID }) => {
    const onPress = defi[action];
    const libelle = t(cle);
    const accessibilityLabel = [libelle, defi.eux.pseudo.trim(), defi.titre].filter(Boolean).join(', ');
    return onPress ? [{ libelle, accessibilityLabel, onPress, testID, principal: action === 'onAccept' }] : [];
  });

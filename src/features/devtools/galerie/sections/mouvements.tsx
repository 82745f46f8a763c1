/*
 * Lists sample wallet movements, one row each: a payout, a commission, a shop purchase and a
 * deposit.
 */
import { TransactionRow } from '#/features/wallet/movements/TransactionRow';
import { aMovement } from '#/features/wallet/sampleMovement';

const FINALE = { eventId: 'finale', eventTitle: 'La France gagne la finale ?' };
const MOUVEMENTS = [
  aMovement({ ...FINALE, type: 'WIN_PAYOUT', amount: 475_050, isCredit: true }),
  aMovement({ ...FINALE, type: 'COMMISSION', amount: 25_000 }),
  aMovement({ type: 'SHOP_PURCHASE', description: 'Achat de "Cadre doré"' }),
  aMovement({ type: 'DEPOSIT', isCredit: true }),
];

/**
 * The type is the key, so each sample needs a type of its own; a second deposit would give React a
 * duplicate key.
 */
const Exemples = () => MOUVEMENTS.map((mouvement) => <TransactionRow key={mouvement.type} transaction={mouvement} />);

export const mouvements = {
  titre: 'Mouvements',
  recette: 'La rangée qui se déplie',
  Exemples,
};

import { signeMouvement } from '#/core/format/currency';
import { HEURE, instantDe, JOUR, MINUTE } from '#/core/format/dates';
import { formateurDate, localeIntl } from '#/core/format/localeFormatters';
import { serverNow } from '#/core/serverClock';
import { APLAT_DE_MOUVEMENT } from '#/design/color/plates';
import type { Palette } from '#/design/palette/palette';
import { UNKNOWN_AMOUNT } from '#/features/wallet/hiddenAmounts';
import type { Transaction } from '#/features/wallet/records';
import { i18n } from '#/i18n/i18n';

type Ink = 'main' | 'secondary' | 'success';
type Look = readonly [icon: string, tint: keyof typeof APLAT_DE_MOUVEMENT, labelKey: string, ink: Ink];

const TYPES = {
  DEPOSIT: ['arrow-down', 'flux', 'transactions.deposit', 'main'],
  WITHDRAWAL: ['arrow-up', 'flux', 'transactions.withdrawal', 'main'],
  BET_PLACED: ['target', 'engagement', 'transactions.betPlaced', 'main'],
  BET_CANCELLED: ['refresh', 'entree', 'transactions.betCancelled', 'main'],
  BET_CANCEL_PENALTY: ['swap-horizontal', 'frais', 'transactions.betCancelPenalty', 'secondary'],
  BET_REFUNDED: ['refresh', 'entree', 'transactions.betRefunded', 'main'],
  WIN_PAYOUT: ['trophy', 'entree', 'transactions.winPayout', 'success'],
  COMMISSION: ['swap-horizontal', 'frais', 'transactions.commission', 'secondary'],
  REFERRAL_BONUS: ['people', 'entree', 'transactions.referral', 'success'],
  BONUS: ['gift', 'entree', 'transactions.bonus', 'success'],
  SHOP_PURCHASE: ['cart', 'engagement', 'transactions.shopPurchase', 'main'],
  WALL_LOCKED: ['lock-closed', 'engagement', 'transactions.wallLocked', 'main'],
  WALL_RELEASED: ['lock-open', 'entree', 'transactions.wallReleased', 'main'],
  WALL_PROPOSAL_LOCKED: ['lock-closed', 'engagement', 'transactions.wallProposalLocked', 'main'],
  WALL_PROPOSAL_RELEASED: ['lock-open', 'entree', 'transactions.wallProposalReleased', 'main'],
  ZUV_PURCHASE: ['arrow-down', 'flux', 'transactions.zuvPurchase', 'main'],
  WITHDRAWAL_PENDING: ['arrow-up', 'flux', 'transactions.withdrawalPending', 'main'],
  WITHDRAWAL_FEE: ['swap-horizontal', 'frais', 'transactions.withdrawalFee', 'main'],
  WITHDRAWAL_REVERSED: ['refresh', 'entree', 'transactions.withdrawalReversed', 'main'],
} as const satisfies Record<string, Look>;

export type TransactionType = keyof typeof TYPES;

export const isKnownType = (type: string): type is TransactionType => Object.hasOwn(TYPES, type);

interface TxConfig {
  icon: string;
  tint?: string;
  labelKey: string;
  amountColor: string;
}

function construireTxConfig(colors: Palette) {
  const inks = { main: colors.text.main, secondary: colors.text.secondary, success: colors.status.success };
  const entries = Object.entries<Look>(TYPES).map(([type, [icon, tint, labelKey, ink]]) => [
    type,
    { icon, tint: APLAT_DE_MOUVEMENT[tint], labelKey, amountColor: inks[ink] },
  ]);
  return Object.fromEntries(entries) as Record<TransactionType, TxConfig>;
}

const configs = new WeakMap<Palette, Record<TransactionType, TxConfig>>();

function getTxConfig(colors: Palette) {
  const config = configs.get(colors) ?? construireTxConfig(colors);
  configs.set(colors, config);
  return config;
}

export const txConfigOf = (type: string, colors: Palette): TxConfig =>
  isKnownType(type)
    ? getTxConfig(colors)[type]
    : { icon: 'help-circle', labelKey: 'transactions.unknown', amountColor: colors.text.muted };

const RESIDUAL_KINDS = ['resolution_residual', 'forced_close_residual', 'matching_residual_refund'];

export function resolveTxLabelKey({ type, referenceType }: Pick<Transaction, 'type' | 'referenceType'>) {
  const isResidual = type === 'BET_REFUNDED' && RESIDUAL_KINDS.includes(referenceType ?? '');
  if (isResidual) return 'transactions.betRefundedResidual';
  return isKnownType(type) ? TYPES[type][2] : 'transactions.unknown';
}

/** These restate an amount that another movement holds already. */
export function mouvementInformatif(type: string) {
  if (type === 'COMMISSION') return 'commission';
  return type === 'BET_CANCEL_PENALTY' ? 'penalite' : null;
}

const MENTIONS = { commission: 'transactions.commissionIncluse', penalite: 'transactions.penaliteIncluse' } as const;

/** What the row of an informative movement says of it; nothing for the others. */
export function mentionOf(type: string): string {
  const kind = mouvementInformatif(type);
  return kind ? i18n.t(MENTIONS[kind]) : '';
}

/** Never the description itself, which may name an amount. */
export const titreMouvementMasque = ({ eventTitle, description }: Transaction, fallback: string) =>
  eventTitle || description?.match(/"([^"]+)"/)?.[1] || fallback;

export const libelleDeTransaction = (tx: Transaction, fallback: string) =>
  titreMouvementMasque(tx, tx.description?.trim() || fallback);

export const signeDeTransaction = ({ amount, isCredit }: Transaction) => (amount === 0 ? '' : signeMouvement(isCredit));

function formatDate(createdAt: string, options: Parameters<typeof formateurDate>[1]) {
  const instant = instantDe(createdAt);
  return instant === null ? UNKNOWN_AMOUNT : formateurDate(localeIntl(i18n.language), options).format(instant);
}

export const formatFullDate = (createdAt: string) =>
  formatDate(createdAt, { day: 'numeric', month: 'long', year: 'numeric', hour: '2-digit', minute: '2-digit' });

export function formatRelativeTime(createdAt: string, now = serverNow()): string {
  const age = now - Date.parse(createdAt);
  if (age < MINUTE) return i18n.t('transactions.justNow');
  if (age < HEURE) return i18n.t('transactions.minutesAgo', { count: Math.floor(age / MINUTE) });
  if (age < JOUR) return i18n.t('transactions.hoursAgo', { count: Math.floor(age / HEURE) });
  if (age < 2 * JOUR) return i18n.t('transactions.yesterday');
  if (age < 7 * JOUR) return i18n.t('transactions.daysAgo', { count: Math.floor(age / JOUR) });
  return formatDate(createdAt, { day: 'numeric', month: 'short' });
}

// Amounts of the cash flows are in ZUV, not in hundredths.

type MethodKey =
  'wallet.methodCard' | 'wallet.methodBankTransfer' | 'wallet.delayInstant' | 'wallet.delayOneToThreeDays';

export interface PaymentMethod {
  id: string;
  /** A brand's name, which is never translated. */
  label?: string;
  labelCle?: MethodKey;
  initiales?: string;
  icone?: string;
  delaiCle?: MethodKey;
  delaiIcone?: string;
  disabled?: boolean;
}

export interface ResolvedPaymentMethod extends Omit<PaymentMethod, 'label' | 'labelCle' | 'delaiCle'> {
  label: string;
  delai?: string;
}

export interface TokenPack {
  id: string;
  amount: number;
  bonus: number;
  priceFCFA: number;
  popular?: boolean;
}

const INSTANT = { delaiCle: 'wallet.delayInstant', delaiIcone: 'flash' } as const;
const OM = { id: 'om', label: 'Orange Money', initiales: 'OM', ...INSTANT };
const MTN = { id: 'mtn', label: 'MTN Mobile Money', initiales: 'MTN', ...INSTANT };
const CARD: PaymentMethod = { id: 'card', labelCle: 'wallet.methodCard', icone: 'card', ...INSTANT };
const BANK: PaymentMethod = {
  id: 'bank',
  labelCle: 'wallet.methodBankTransfer',
  icone: 'business',
  delaiCle: 'wallet.delayOneToThreeDays',
  delaiIcone: 'time',
};

export const DEPOSIT_METHODS: readonly PaymentMethod[] = [OM, MTN, CARD, BANK];
export const WITHDRAW_METHODS: readonly PaymentMethod[] = [OM, MTN, BANK];
export const BUY_METHODS: readonly PaymentMethod[] = [OM, MTN];

export const TOKEN_PACKS: readonly TokenPack[] = [
  { id: 'pack1', amount: 5000, bonus: 0, priceFCFA: 2500 },
  { id: 'pack2', amount: 10_000, bonus: 500, priceFCFA: 5000 },
  { id: 'pack3', amount: 25_000, bonus: 2500, priceFCFA: 12_500, popular: true },
  { id: 'pack4', amount: 50_000, bonus: 7500, priceFCFA: 25_000 },
  { id: 'pack5', amount: 100_000, bonus: 20_000, priceFCFA: 50_000 },
];

const QUICK_AMOUNTS: readonly number[] = [5000, 10_000, 25_000, 50_000, 100_000];
export const QUICK_DEPOSIT_AMOUNTS = QUICK_AMOUNTS;
export const QUICK_WITHDRAW_AMOUNTS = QUICK_AMOUNTS;
export const QUICK_BUY_AMOUNTS = QUICK_AMOUNTS;

export const resoudreMethodes = (
  methods: readonly PaymentMethod[],
  translate: (key: MethodKey) => string,
): ResolvedPaymentMethod[] =>
  methods.map(({ label, labelCle, delaiCle, ...method }) => ({
    ...method,
    label: label ?? (labelCle ? translate(labelCle) : method.id),
    ...(delaiCle && { delai: translate(delaiCle) }),
  }));

/** In whole percent. */
export const tauxBonusPack = ({ amount, bonus }: Pick<TokenPack, 'amount' | 'bonus'>) =>
  amount > 0 ? Math.round((bonus / amount) * 100) : 0;

export { TransactionRow } from '#/features/wallet/movements/TransactionRow';
export { AmountInputLarge } from './AmountInputLarge';
export { PaymentMethodSelector } from './PaymentMethodSelector';
export { QuickAmountButtons } from './QuickAmountButtons';
export { TransactionSummary } from './TransactionSummary';

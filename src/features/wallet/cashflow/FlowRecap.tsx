import { useTranslation } from 'react-i18next';
import { ConfirmationFluxSheet } from './ConfirmationFluxSheet';
import { PaymentMethodSelector, TransactionSummary } from './kit/index';
import type { SummaryLine, SummaryTotal } from './kit/TransactionSummary';
import type { useCashflow } from './useCashflow';

interface Recap {
  flow: ReturnType<typeof useCashflow>;
  lines: readonly SummaryLine[];
  total: SummaryTotal;
  title: string;
}

/** The choice of a method under `title`, and what the flow then comes to. */
export function MethodAndRecap({ flow: { methods, method, chooseMethod }, lines, total, title }: Recap) {
  return (
    <>
      <PaymentMethodSelector methods={methods} onSelect={chooseMethod} selectedId={method?.id} title={title} />
      <TransactionSummary lines={lines} total={total} />
    </>
  );
}

interface FlowReviewProps extends Recap {
  consequence: string;
  onConfirm: () => void;
  testID: string;
}

/** The same recap once more, in the sheet that `flow.review` opens. */
export function FlowReview({
  flow: { sheet, cancel },
  lines,
  total,
  title,
  consequence,
  onConfirm,
  testID,
}: FlowReviewProps) {
  const { t } = useTranslation();
  return (
    <ConfirmationFluxSheet
      consequence={consequence}
      labelAnnuler={t('common.cancel')}
      labelConfirmer={t('wallet.confirm')}
      lignes={lines}
      onAnnuler={cancel}
      onConfirmer={onConfirm}
      ref={sheet}
      testID={testID}
      titre={title}
      total={total}
    />
  );
}

import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { formatWholeZuv } from '#/core/format/amounts';
import { TEST_IDS } from '#/core/testIds';
import { errorAbove } from './amountErrors';
import { PorteFermee } from './closed/PorteFermee';
import { ENTER_AN_AMOUNT, FlowAction } from './FlowAction';
import { AmountError, FlowPage, LimitsLine } from './FlowPage';
import { FlowReview, MethodAndRecap } from './FlowRecap';
import { AmountInputLarge, QuickAmountButtons } from './kit/index';
import {
  corpsConfirmation,
  inWords,
  MAX_DEPOT,
  MIN_DEPOT_ACHAT,
  montantEnDestination,
  typedAmount,
  valeurOuVide,
} from './limits';
import { DEPOSIT_METHODS, QUICK_DEPOSIT_AMOUNTS } from './settings';
import { WALLET_CASHFLOW_ENABLED } from './switch';
import { useCashflow } from './useCashflow';

function DepositForm() {
  const { t } = useTranslation();
  const flow = useCashflow(DEPOSIT_METHODS);
  const [text, setText] = useState('');

  const amount = typedAmount(text);
  const written = `${formatWholeZuv(amount)} ZUV`;
  const error = errorAbove(MAX_DEPOT, amount, t);
  const isValid = amount >= MIN_DEPOT_ACHAT && error === null;
  const price = `${montantEnDestination(amount, flow.currency)} ${flow.symbol}`;
  const lines = [
    { label: t('wallet.summaryPrice'), value: valeurOuVide(isValid, price), bold: true },
    { label: t('wallet.summaryMethod'), value: flow.method?.label ?? '' },
    { label: t('wallet.summaryDelay'), value: flow.method?.delai ?? '' },
  ];
  const total = { label: t('wallet.summaryTotalReceived'), amount: isValid ? amount : null };
  const recap = { flow, lines, total };
  const consequence = corpsConfirmation('depot', amount, flow.method?.label, flow.currency);

  const obstacle = () => {
    if (flow.isBlockedByNetwork) return t('wallet.connectionRequired');
    if (isValid) return null;
    return error ?? (amount > 0 ? 'Minimum 1 000 ZUV' : ENTER_AN_AMOUNT);
  };
  const submit = () =>
    flow.confirm({
      done: { title: 'Depot reussi', body: `${written} ont ete ajoutes a votre wallet.`, button: 'OK' },
      failed: { title: 'Erreur', body: 'Le dépôt a échoué. Veuillez réessayer.' },
    });

  return (
    <FlowPage
      action={
        <FlowAction
          hasGradient
          isPending={flow.isPending}
          label={`Deposer ${written}`}
          obstacle={obstacle()}
          onPress={flow.review}
        />
      }
      isOffline={flow.isBlockedByNetwork}
      sheet={
        <FlowReview
          {...recap}
          consequence={inWords(consequence, t)}
          onConfirm={submit}
          testID="depot-confirmation"
          title={t('wallet.confirmDepositTitle')}
        />
      }
      testID={TEST_IDS.WALLET.DEPOSIT_SCREEN}
      title={t('wallet.deposit')}
    >
      <AmountInputLarge
        equivalence={isValid ? price : undefined}
        label={t('wallet.amountToDeposit')}
        mention={<LimitsLine kind="depot" />}
        onChangeValue={setText}
        value={text}
      />
      <AmountError text={error} />
      <QuickAmountButtons
        amounts={QUICK_DEPOSIT_AMOUNTS}
        onSelect={(quick) => setText(String(quick))}
        selectedAmount={amount}
      />
      <MethodAndRecap {...recap} title={t('wallet.paymentMethod')} />
    </FlowPage>
  );
}

export function DepositScreen() {
  const { t } = useTranslation();
  if (WALLET_CASHFLOW_ENABLED) return <DepositForm />;
  return (
    <PorteFermee
      phrase={t('wallet.cashflowClosedDeposit')}
      testID={TEST_IDS.WALLET.DEPOSIT_SCREEN}
      testIDCorps="depot-flux-ferme"
      titre={t('wallet.deposit')}
    />
  );
}

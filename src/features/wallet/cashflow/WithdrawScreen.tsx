import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { formatWholeZuv } from '#/core/format/amounts';
import { centimesToZuv, formatAmountCentimes } from '#/core/format/currency';
import { useColors } from '#/design/theme/useTheme';
import { useBalance } from '#/features/auth/balance';
import { withdrawalError } from './amountErrors';
import { PorteFermee } from './closed/PorteFermee';
import { ENTER_AN_AMOUNT, FlowAction } from './FlowAction';
import { AmountError, FlowNote, FlowPage, LimitsLine } from './FlowPage';
import { FlowReview, MethodAndRecap } from './FlowRecap';
import { AmountInputLarge, QuickAmountButtons } from './kit/index';
import { panel } from './kit/panel';
import { Figure, Prose } from './kit/RoleText';
import {
  fraisRetrait,
  MAX_WITHDRAW,
  montantEnDestination,
  typedAmount,
  valeurOuVide,
  WITHDRAW_FEE_RATE,
} from './limits';
import { QUICK_WITHDRAW_AMOUNTS, WITHDRAW_METHODS } from './settings';
import { WALLET_CASHFLOW_ENABLED } from './switch';
import { useCashflow } from './useCashflow';

const AVAILABLE = 'Disponible';
const percent = WITHDRAW_FEE_RATE * 100;

function WithdrawForm() {
  const { t } = useTranslation();
  const { status } = useColors();
  const flow = useCashflow(WITHDRAW_METHODS);
  const [text, setText] = useState('');
  const balance = useBalance();

  const available = centimesToZuv(balance);
  const maximum = Math.min(Math.floor(available), MAX_WITHDRAW);
  const amount = typedAmount(text);
  const written = `${formatWholeZuv(amount)} ZUV`;
  const error = withdrawalError(amount, balance, t);
  const isValid = amount > 0 && error === null;
  const obstacle = isValid ? null : (error ?? ENTER_AN_AMOUNT);
  const destination = flow.method?.label ?? '';
  const lines = [
    { label: t('wallet.summaryAmount'), value: valeurOuVide(isValid, written) },
    {
      label: t('wallet.summaryFeePercent', { percent }),
      value: valeurOuVide(isValid, `-${formatWholeZuv(fraisRetrait(amount))} ZUV`),
      color: isValid ? status.warning : undefined,
    },
    { label: t('wallet.destination'), value: destination },
    { label: t('wallet.summaryDelay'), value: flow.method?.delai ?? '' },
  ];
  const total = { label: t('wallet.summaryTotalReceived'), amount: isValid ? amount : null };
  const recap = { flow, lines, total };

  const submit = () => {
    // The balance may have fallen under the open sheet.
    if (!isValid) return flow.cancel();
    const received = montantEnDestination(amount, flow.currency);
    flow.confirm({
      done: {
        title: t('wallet.withdrawInitiatedTitle'),
        body: t('wallet.withdrawInitiatedBody', { received, devise: flow.symbol, destination }),
        button: 'OK',
      },
      failed: { title: 'Erreur', body: 'Le retrait a échoué. Veuillez réessayer.' },
    });
  };

  return (
    <FlowPage
      action={
        <FlowAction
          isPending={flow.isPending}
          label={`Retirer ${written}`}
          obstacle={flow.isBlockedByNetwork ? t('wallet.connectionRequired') : obstacle}
          onPress={flow.review}
        />
      }
      isOffline={flow.isBlockedByNetwork}
      sheet={
        <FlowReview
          {...recap}
          consequence={t('wallet.confirmWithdrawConsequence', { destination })}
          onConfirm={submit}
          testID="retrait-confirmation"
          title={t('wallet.confirmWithdrawTitle')}
        />
      }
      testID="withdraw-screen"
      title={t('wallet.withdraw')}
    >
      <View style={[panel.between, panel.inset]}>
        <Prose ink="secondary" typo="label">
          {AVAILABLE}
        </Prose>
        <Figure typo="rowAmount">{`${formatAmountCentimes(balance)} ZUV`}</Figure>
      </View>
      <AmountInputLarge
        label={t('wallet.amountToWithdraw')}
        maxAmount={maximum}
        maxLabel={t('wallet.max')}
        mention={<LimitsLine kind="retrait" />}
        onChangeValue={setText}
        onMax={() => setText(String(maximum))}
        value={text}
      />
      <AmountError text={error} />
      <QuickAmountButtons
        amounts={QUICK_WITHDRAW_AMOUNTS.filter((quick) => quick <= available)}
        onSelect={(quick) => setText(String(quick))}
        selectedAmount={amount}
      />
      <MethodAndRecap {...recap} title={t('wallet.destination')} />
      <FlowNote
        text={t('wallet.withdrawFeeNote', {
          percent,
          delay: flow.method?.delai ?? t('wallet.delayOneToThreeBusinessDays'),
        })}
      />
    </FlowPage>
  );
}

export function WithdrawScreen() {
  const { t } = useTranslation();
  if (WALLET_CASHFLOW_ENABLED) return <WithdrawForm />;
  return (
    <PorteFermee
      phrase={t('wallet.cashflowClosedWithdraw')}
      testID="withdraw-screen"
      testIDCorps="retrait-flux-ferme"
      titre={t('wallet.withdraw')}
    />
  );
}

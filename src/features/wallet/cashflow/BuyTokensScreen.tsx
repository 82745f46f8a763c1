import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { formatWholeZuv } from '#/core/format/amounts';
import { tauxDepuisZuv } from '#/core/format/currency';
import { showAlert } from '#/ui/dialogs/showAlert';
import { errorAbove } from './amountErrors';
import { PorteFermee } from './closed/PorteFermee';
import { AmountError, FlowNote, FlowPage, LimitsLine } from './FlowPage';
import { FlowReview, MethodAndRecap } from './FlowRecap';
import { BoutonFlux } from './kit/frame';
import { AmountInputLarge, QuickAmountButtons } from './kit/index';
import {
  corpsConfirmation,
  inWords,
  MAX_DEPOT,
  MIN_FLUX_ZUV,
  mentionLimites,
  montantEnDestination,
  typedAmount,
  valeurOuVide,
} from './limits';
import { BUY_METHODS, QUICK_BUY_AMOUNTS, TOKEN_PACKS, type TokenPack } from './settings';
import { WALLET_CASHFLOW_ENABLED } from './switch';
import { TokenPackList } from './TokenPackList';
import { useCashflow } from './useCashflow';

const formatPrix = (price: number) => `${formatWholeZuv(price)} FCFA`;

/** A pack has a price of its own; a typed amount is paid at the rate. */
function purchaseOf(choice: TokenPack | string, currency: string) {
  if (typeof choice !== 'string') return { zuv: choice.amount, bonus: choice.bonus, prixFcfa: choice.priceFCFA };
  const zuv = typedAmount(choice);
  return { zuv, bonus: 0, prixFcfa: Math.round(zuv * tauxDepuisZuv(currency)) };
}

function BuyForm() {
  const { t } = useTranslation();
  const flow = useCashflow(BUY_METHODS);
  // A pack or a typed amount: each takes the place of the other.
  const [choice, setChoice] = useState<TokenPack | string>('');
  const text = typeof choice === 'string' ? choice : '';

  const { zuv, bonus, prixFcfa } = purchaseOf(choice, flow.currency);
  const error = errorAbove(MAX_DEPOT, zuv, t);
  const isValid = zuv >= MIN_FLUX_ZUV && error === null;
  const lines = [
    { label: t('wallet.summaryAmount'), value: valeurOuVide(isValid, `${formatWholeZuv(zuv)} ZUV`) },
    { label: t('wallet.summaryBonus'), value: valeurOuVide(bonus, `+${formatWholeZuv(bonus)} ZUV`) },
    { label: t('wallet.summaryPrice'), value: valeurOuVide(isValid, formatPrix(prixFcfa)), bold: true },
    { label: t('wallet.summaryMethod'), value: flow.method?.label ?? '' },
  ];
  const total = { label: t('wallet.summaryTotalReceived'), amount: isValid ? zuv + bonus : null };
  const recap = { flow, lines, total };
  const { cle, valeurs } = corpsConfirmation('achat', zuv, null, flow.currency);

  const goOn = () => {
    if (isValid) return flow.review();
    showAlert(t('common.error'), inWords(mentionLimites('achat'), t));
  };
  const submit = () =>
    flow.confirm({
      done: {
        title: t('wallet.buySuccessTitle'),
        body: t('wallet.buySuccessBody', { amount: formatWholeZuv(zuv + bonus) }),
        button: t('common.ok'),
      },
      failed: { title: t('common.error'), body: t('errors.generic') },
    });
  const label = () => {
    if (flow.isBlockedByNetwork) return t('wallet.connectionRequired');
    return flow.isPending ? t('wallet.buyRunning') : t('wallet.buyContinue');
  };

  return (
    <FlowPage
      action={
        <BoutonFlux
          disponible={!flow.isBlockedByNetwork && !flow.isPending && error === null}
          label={label()}
          onPress={goOn}
          testID="flux-action"
        />
      }
      isOffline={flow.isBlockedByNetwork}
      sheet={
        <FlowReview
          {...recap}
          consequence={inWords(
            { cle, valeurs: { ...valeurs, amount: formatWholeZuv(zuv), price: formatWholeZuv(prixFcfa) } },
            t,
          )}
          onConfirm={submit}
          testID="achat-confirmation"
          title={t('wallet.confirmBuyTitle')}
        />
      }
      testID="buy-screen"
      title={t('wallet.buy')}
    >
      <TokenPackList
        formatPrix={formatPrix}
        formatZuv={formatWholeZuv}
        labelBonus={(amount) => t('wallet.packBonus', { amount })}
        labelSansBonus={t('wallet.packNoBonus')}
        onSelect={setChoice}
        packs={TOKEN_PACKS}
        selectedId={typeof choice === 'string' ? undefined : choice.id}
      />
      <AmountInputLarge
        equivalence={text && isValid ? formatPrix(prixFcfa) : undefined}
        label={t('wallet.customAmount')}
        mention={<LimitsLine kind="achat" />}
        onChangeValue={setChoice}
        value={text}
      />
      <AmountError text={error} />
      <QuickAmountButtons
        amounts={QUICK_BUY_AMOUNTS}
        onSelect={(quick) => setChoice(String(quick))}
        selectedAmount={typedAmount(text)}
      />
      <FlowNote
        text={t('wallet.buyRateNote', { price: montantEnDestination(1, flow.currency), devise: flow.symbol })}
      />
      <MethodAndRecap {...recap} title={t('wallet.paymentMethod')} />
    </FlowPage>
  );
}

export function BuyTokensScreen() {
  const { t } = useTranslation();
  if (WALLET_CASHFLOW_ENABLED) return <BuyForm />;
  return (
    <PorteFermee
      phrase={t('wallet.cashflowClosedBuy')}
      testID="buy-screen"
      testIDCorps="achat-flux-ferme"
      titre={t('wallet.buy')}
    />
  );
}

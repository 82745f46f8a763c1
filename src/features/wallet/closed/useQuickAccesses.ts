import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import type { AccesRapide } from './AccesRapides';

const SHOWN = 4;
const ACCES_DEPOSER_RETIRER_PAIEMENTS_FERMES = false;

/** The first four that lead somewhere. */
export function useQuickAccesses(): AccesRapide[] {
  const { t } = useTranslation();
  const openDeposit = useDoor('DepositScreen');
  const openWithdraw = useDoor('WithdrawScreen');
  const candidates = [
    { cle: 'deposit', icone: 'arrow-down', open: ACCES_DEPOSER_RETIRER_PAIEMENTS_FERMES ? openDeposit : undefined },
    { cle: 'withdraw', icone: 'arrow-up', open: ACCES_DEPOSER_RETIRER_PAIEMENTS_FERMES ? openWithdraw : undefined },
    { cle: 'bets', icone: undefined, open: useDoor('MyBets') },
    { cle: 'missions', icone: 'target-outline', open: useDoor('Missions') },
    { cle: 'shop', icone: 'storefront-outline', open: useDoor('ShopScreen') },
    { cle: 'invite', icone: 'gift-outline', open: useDoor('ReferralScreen') },
    { cle: 'events', icone: 'compass-outline', open: useDoor('PopularEvents') },
    { cle: 'history', icone: 'time-outline', open: useDoor('WalletHistory') },
  ] as const;
  return candidates
    .filter(({ open }) => open)
    .slice(0, SHOWN)
    .map(({ cle, icone, open }) => ({
      cle,
      icone,
      libelle: t(`wallet.access.${cle}`),
      indice: t(`wallet.access.${cle}Hint`),
      testID: `portefeuille-acces-${cle}`,
      onPress: () => open?.(),
    }));
}

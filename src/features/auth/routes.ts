declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Welcome: undefined;
      Login: { deuxFacteurs?: boolean; defiExpire?: boolean } | undefined;
      OtpVerify: { email: string; resendCooldownSec: number; contexte?: 'connexion' };
      TwoFactorVerify: undefined;
      Interests: undefined;
      ZarnelReveal: undefined;
      EmailSignup: undefined;
      Username: undefined;
      StartingBalance: { balanceZuv?: number } | undefined;
      FirstBet: undefined;
      NotificationsPrimer: { stakeZuv?: number; campName?: string } | undefined;
      TermsOfService: undefined;
      PrivacyPolicy: undefined;
    }
  }
}

export {};

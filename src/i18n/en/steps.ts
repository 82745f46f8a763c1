import type fr from '#/i18n/fr/steps';

export default {
  'onboarding.notifBlockedBody': 'Your device blocks them for Zebrolan. You can allow them in its settings.',
  'onboarding.notifBlockedTitle': 'Notifications are blocked',
  'onboarding.notifExampleClosingBody': 'Cup final',
  'onboarding.notifExampleClosingTitle': 'Betting closes at 21:00',
  'onboarding.notifExampleOpponentBody': 'Your bet on “Yes” is matched',
  'onboarding.notifExampleOpponentTitle': 'Awa took the other side',
  'onboarding.notifExampleWinBody': '{{montant}} on your balance',
  'onboarding.notifExampleWinTitle': 'Bet won!',
  'onboarding.notifLater': 'Later',
  'onboarding.notifOpenSettings': 'Settings',
  'onboarding.notifPrimerBodyAfter': ' wins.',
  'onboarding.notifPrimerBodyBefore': "With notifications on, you'll know right away if ",
  'onboarding.notifPrimerBodyGeneric':
    'An opponent, a result, a message: your phone tells you. You can change your mind in the settings.',
  'onboarding.notifPrimerConfirmSubtitle': 'Your first bet is in play.',
  'onboarding.notifPrimerConfirmTitle': 'Bet confirmed',
  'onboarding.notifPrimerEnable': 'Turn on notifications',
  'onboarding.notifPrimerStake': '{{amount}} ZUV on “{{camp}}”',
  'onboarding.notifPrimerTitle': 'The result, the moment it lands',
  'onboarding.notifPrimerTitleGeneric': 'Know when things move',
} satisfies Record<keyof typeof fr, string>;

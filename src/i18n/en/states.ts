import type fr from '#/i18n/fr/states';

export default {
  'errors.connecting': 'Reconnecting…',
  'errors.offline': 'Offline',
  'errors.offlineSince': 'Offline since {{heure}}',
  'errors.reconnected': 'Back online',
  'errors.unauthorized': 'Session expired',
  'legal.published.openError': "The page didn't open. Check your connection and try again.",
  'refonteV2.couches.maintenanceJusqua': 'Expected back at {{heure}}. Your bets and your ZUV will be waiting for you.',
  'refonteV2.couches.maintenanceVerification': 'Checked at {{heure}}',
  'refonteV2.couches.sessionPhrase': 'Sign in again to get back to your bets. Nothing in your account has changed.',
  'refonteV2.couches.sessionReconnecter': 'Sign in again',
  'refonteV2.couches.suspenduContester': 'Appeal the suspension',
  'refonteV2.couches.suspenduPhrase':
    'Our team has suspended your account. If you think this is a mistake, ask us to review the decision.',
  'refonteV2.couches.suspenduRegles': 'Read the rules',
  'refonteV2.couches.suspenduTitre': 'Account suspended',
  'refonteV2.securiteAide.emailIntrouvable': 'No email app opened. Write to us at {{email}}',
  'refonteV2.securiteAide.objetMail': 'Zebrolan: {{sujet}}',
  'refonteV2.securiteAide.sujet.compte': 'my account',
  'states.maintenanceMessage': 'Zebrolan will be back in a moment. Your bets and your ZUV are waiting for you.',
  'states.maintenanceTitle': 'Down for maintenance',
} satisfies Record<keyof typeof fr, string>;

import type fr from '#/i18n/fr/common';

export default {
  'common.back': 'Back',
  'common.cancel': 'Cancel',
  'common.close': 'Close',
  'common.continue': 'Continue',
  'common.delete': 'Delete',
  'common.doneBefore': 'That had already gone through, and nothing more was taken. Do it again to bet once more.',
  'common.loading': 'Loading',
  'common.nextPageFailed': "Couldn't load more.",
  'common.notConfirmed': "This isn't confirmed: check whether it's done before you do it again.",
  'common.notDone': "That didn't work. Try again.",
  'common.notSentOffline': 'You need a connection. Nothing was sent.',
  'common.ok': 'OK',
  'common.retry': 'Try again',
  'common.save': 'Save',
  'common.sectionErrorTitle': "This section can't be shown",
  'common.sectionErrorHint': 'The rest of the app works. Try again in a moment.',
  'common.undo': 'Undo',
  'common.undoTooLate': 'Too late to undo.',
} satisfies Record<keyof typeof fr, string>;

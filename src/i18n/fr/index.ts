import account from './account';
import auth from './auth';
import common from './common';
import controls from './controls';
import devtools from './devtools';
import format from './format';
import klashCard from './klashCard';
import live from './live';
import onboarding from './onboarding';
import sheets from './sheets';
import shell from './shell';
import ui from './ui';

export default {
  ...account,
  ...auth,
  ...common,
  ...controls,
  ...devtools,
  ...format,
  ...klashCard,
  ...live,
  ...onboarding,
  ...sheets,
  ...shell,
  ...ui,
} as const;

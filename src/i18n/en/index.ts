import account from './account';
import auth from './auth';
import common from './common';
import controls from './controls';
import devtools from './devtools';
import events from './events';
import format from './format';
import kit from './kit';
import klashCard from './klashCard';
import links from './links';
import live from './live';
import onboarding from './onboarding';
import profile from './profile';
import security from './security';
import sheets from './sheets';
import shell from './shell';
import states from './states';
import ui from './ui';

export default {
  ...account,
  ...auth,
  ...common,
  ...controls,
  ...devtools,
  ...events,
  ...format,
  ...kit,
  ...klashCard,
  ...links,
  ...live,
  ...onboarding,
  ...profile,
  ...security,
  ...sheets,
  ...shell,
  ...states,
  ...ui,
};

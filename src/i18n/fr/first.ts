import auth from './auth';
import betRefusals from './betRefusals';
import common from './common';
import controls from './controls';
import eventCards from './eventCards';
import eventList from './eventList';
import events from './events';
import format from './format';
import home from './home';
import kit from './kit';
import klashCard from './klashCard';
import legal from './legal';
import links from './links';
import live from './live';
import onboarding from './onboarding';
import sheets from './sheets';
import shell from './shell';
import states from './states';
import ui from './ui';
import update from './update';

/** What the welcome, the home and the shell say: a browser starts with these alone. */
export const first = {
  ...auth,
  ...betRefusals,
  ...common,
  ...controls,
  ...eventCards,
  ...eventList,
  ...events,
  ...format,
  ...home,
  ...kit,
  ...klashCard,
  ...legal,
  ...links,
  ...live,
  ...onboarding,
  ...sheets,
  ...shell,
  ...states,
  ...ui,
  ...update,
};

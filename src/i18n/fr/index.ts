import account from './account';
import auth from './auth';
import betRefusals from './betRefusals';
import betting from './betting';
import capsule from './capsule';
import common from './common';
import controls from './controls';
import devtools from './devtools';
import eventCards from './eventCards';
import eventChat from './eventChat';
import eventDetail from './eventDetail';
import eventList from './eventList';
import events from './events';
import format from './format';
import kit from './kit';
import klashCard from './klashCard';
import legal from './legal';
import links from './links';
import live from './live';
import myBets from './myBets';
import onboarding from './onboarding';
import placeBet from './placeBet';
import playerCard from './playerCard';
import profile from './profile';
import security from './security';
import sheets from './sheets';
import shell from './shell';
import states from './states';
import steps from './steps';
import ui from './ui';

export const fr = {
  ...account,
  ...auth,
  ...betRefusals,
  ...betting,
  ...capsule,
  ...common,
  ...controls,
  ...devtools,
  ...eventCards,
  ...eventChat,
  ...eventDetail,
  ...eventList,
  ...events,
  ...format,
  ...kit,
  ...klashCard,
  ...legal,
  ...links,
  ...live,
  ...myBets,
  ...onboarding,
  ...placeBet,
  ...playerCard,
  ...profile,
  ...security,
  ...sheets,
  ...shell,
  ...states,
  ...steps,
  ...ui,
} as const;

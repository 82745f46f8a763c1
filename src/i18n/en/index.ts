import account from './account';
import auth from './auth';
import betRefusals from './betRefusals';
import betting from './betting';
import bubbles from './bubbles';
import calls from './calls';
import capsule from './capsule';
import cashflow from './cashflow';
import challenges from './challenges';
import chat from './chat';
import chatInfo from './chatInfo';
import comments from './comments';
import common from './common';
import composer from './composer';
import controls from './controls';
import devtools from './devtools';
import discussions from './discussions';
import eventCards from './eventCards';
import eventChat from './eventChat';
import eventDetail from './eventDetail';
import eventList from './eventList';
import events from './events';
import feed from './feed';
import format from './format';
import friends from './friends';
import kit from './kit';
import klashCard from './klashCard';
import leagues from './leagues';
import legal from './legal';
import links from './links';
import live from './live';
import myBets from './myBets';
import onboarding from './onboarding';
import placeBet from './placeBet';
import playerCard from './playerCard';
import postCards from './postCards';
import profile from './profile';
import publish from './publish';
import report from './report';
import security from './security';
import sheets from './sheets';
import shell from './shell';
import socialHub from './socialHub';
import sonicStickers from './sonicStickers';
import states from './states';
import steps from './steps';
import ui from './ui';
import wall from './wall';
import wallet from './wallet';
import wallSearch from './wallSearch';

export const en = {
  ...account,
  ...auth,
  ...betRefusals,
  ...betting,
  ...bubbles,
  ...calls,
  ...capsule,
  ...cashflow,
  ...challenges,
  ...chat,
  ...chatInfo,
  ...comments,
  ...common,
  ...composer,
  ...controls,
  ...devtools,
  ...discussions,
  ...eventCards,
  ...eventChat,
  ...eventDetail,
  ...eventList,
  ...events,
  ...feed,
  ...format,
  ...friends,
  ...kit,
  ...klashCard,
  ...leagues,
  ...legal,
  ...links,
  ...live,
  ...myBets,
  ...onboarding,
  ...placeBet,
  ...playerCard,
  ...postCards,
  ...profile,
  ...publish,
  ...report,
  ...security,
  ...sheets,
  ...shell,
  ...socialHub,
  ...sonicStickers,
  ...states,
  ...steps,
  ...ui,
  ...wall,
  ...wallSearch,
  ...wallet,
};

import account from './account';
import achievements from './achievements';
import auth from './auth';
import betRefusals from './betRefusals';
import betting from './betting';
import bubbles from './bubbles';
import calls from './calls';
import capsule from './capsule';
import cashflow from './cashflow';
import ceremonies from './ceremonies';
import challengePages from './challengePages';
import challenges from './challenges';
import chat from './chat';
import chatInfo from './chatInfo';
import comments from './comments';
import common from './common';
import composer from './composer';
import contacts from './contacts';
import controls from './controls';
import deletion from './deletion';
import devtools from './devtools';
import discovery from './discovery';
import discussions from './discussions';
import eventCards from './eventCards';
import eventChat from './eventChat';
import eventDetail from './eventDetail';
import eventList from './eventList';
import events from './events';
import feed from './feed';
import format from './format';
import friends from './friends';
import help from './help';
import home from './home';
import kit from './kit';
import klashCard from './klashCard';
import leaguePages from './leaguePages';
import leagueSettings from './leagueSettings';
import leagues from './leagues';
import legal from './legal';
import links from './links';
import live from './live';
import myBets from './myBets';
import notifications from './notifications';
import onboarding from './onboarding';
import placeBet from './placeBet';
import playerCard from './playerCard';
import playerProfile from './playerProfile';
import postCards from './postCards';
import predictions from './predictions';
import preferences from './preferences';
import profile from './profile';
import profileEdit from './profileEdit';
import profilePages from './profilePages';
import progression from './progression';
import publish from './publish';
import ranking from './ranking';
import report from './report';
import responsible from './responsible';
import security from './security';
import settings from './settings';
import sharing from './sharing';
import sheets from './sheets';
import shell from './shell';
import shop from './shop';
import socialHub from './socialHub';
import sonicStickers from './sonicStickers';
import states from './states';
import status from './status';
import statusComposer from './statusComposer';
import statusTray from './statusTray';
import steps from './steps';
import stickerCreation from './stickerCreation';
import stickerPacks from './stickerPacks';
import ui from './ui';
import update from './update';
import wall from './wall';
import wallet from './wallet';
import wallSearch from './wallSearch';

export const en = {
  ...account,
  ...achievements,
  ...auth,
  ...betRefusals,
  ...betting,
  ...bubbles,
  ...calls,
  ...capsule,
  ...cashflow,
  ...ceremonies,
  ...challengePages,
  ...challenges,
  ...chat,
  ...chatInfo,
  ...comments,
  ...common,
  ...composer,
  ...contacts,
  ...controls,
  ...deletion,
  ...devtools,
  ...discovery,
  ...discussions,
  ...eventCards,
  ...eventChat,
  ...eventDetail,
  ...eventList,
  ...events,
  ...feed,
  ...format,
  ...friends,
  ...help,
  ...home,
  ...kit,
  ...klashCard,
  ...leaguePages,
  ...leagueSettings,
  ...leagues,
  ...legal,
  ...links,
  ...live,
  ...myBets,
  ...notifications,
  ...onboarding,
  ...placeBet,
  ...playerCard,
  ...playerProfile,
  ...postCards,
  ...predictions,
  ...preferences,
  ...profile,
  ...profileEdit,
  ...profilePages,
  ...progression,
  ...publish,
  ...ranking,
  ...report,
  ...responsible,
  ...security,
  ...settings,
  ...sharing,
  ...sheets,
  ...shell,
  ...shop,
  ...socialHub,
  ...sonicStickers,
  ...states,
  ...status,
  ...statusComposer,
  ...statusTray,
  ...steps,
  ...stickerCreation,
  ...stickerPacks,
  ...ui,
  ...update,
  ...wall,
  ...wallSearch,
  ...wallet,
};

// npm run dev: the sandbox, and the app with fast refresh in a browser.
import { startDevServers } from './devServers.mjs';
import { installWhatIsMissing } from './install.mjs';

installWhatIsMissing();
startDevServers(process.env.APP_PORT ?? '8090');

// npm run build: the web version alone.
import { exportWeb } from './run.mjs';
import { readSettings } from './settings.mjs';

readSettings('production');
const { ok, output } = await exportWeb();
if (!ok) console.error(output);
process.exit(ok ? 0 : 1);

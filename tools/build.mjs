// npm run build: the web version alone.
import { exportWeb } from './run.mjs';

const { ok, output } = await exportWeb();
if (!ok) console.error(output);
process.exit(ok ? 0 : 1);

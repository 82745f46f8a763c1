import { READY_MEMBERS } from './members/readyMembers.ts';
import { startSandbox } from './startSandbox.ts';

export { startSandbox };

if (import.meta.main) {
  const port = Number(process.env.PORT ?? 4100);
  // What fails in a timer or at a socket's message is told, and ends nothing: all that was tried lives in this process.
  process.on('uncaughtException', (error) => console.error(error));
  try {
    if (!Number.isInteger(port) || port < 0 || port > 65535)
      throw new Error(`PORT is no port number: ${process.env.PORT}`);
    const { url, world } = await startSandbox({ port, lively: true });
    const { ready, friend, twoFactor, blocked } = READY_MEMBERS;
    const api = process.env.EXPO_PUBLIC_API_URL || `${url}/api/v1`;
    const own = `  Sign in     ${ready.email}, password ${ready.password}
  A friend    ${friend.email}, same password: sign in from a private window to chat with and call ${ready.username}
  Also        ${twoFactor.email} (asks for a second factor), ${blocked.email} (blocked), same password
  E-mails     ${url}/mail shows every code, those of the second factor too
  Mishaps     ${url}/sandbox`;
    console.log(`
  Zebrolan    ${process.env.APP_URL ?? url}
${api.startsWith(`${url}/`) ? own : `  Server      ${api}, as EXPO_PUBLIC_API_URL says: sign in with an account there`}
`);
    world.mailbox.listen(({ to, subject, code }) => console.log(`  ✉ ${to}  ${subject}: ${code}`));
  } catch (error) {
    const { code, message } = error as NodeJS.ErrnoException;
    const isTaken = code === 'EADDRINUSE';
    console.error(isTaken ? `Port ${port} is in use. Choose another one: PORT=${port + 1} npm start` : message);
    process.exitCode = 1;
  }
}

const started = new Set();

/** Has a child process end with this one, however this one is ended. */
export function endsWithThis(child) {
  started.add(child);
  child.on('close', () => started.delete(child));
  return child;
}

process.on('exit', () => {
  for (const child of started) child.kill();
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(1));

// Whoever ends npm by its number ends the shell between npm and this process, too, and no signal comes here.
const shell = process.ppid;
if (process.env.npm_lifecycle_event) {
  setInterval(() => {
    if (process.ppid !== shell) process.exit(1);
  }, 500).unref();
}

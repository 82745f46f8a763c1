/**
 * Ends a command that can't do what was asked, with a sentence for whoever typed it.
 * @param {string} message
 * @returns {never}
 */
export function refuse(message) {
  console.error(message);
  process.exit(1);
}

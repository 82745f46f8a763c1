/** The first letter and the host of an e-mail address; null for what is none. */
export function masquerAdresse(address: string | null | undefined) {
  const trimmed = address?.trim() ?? '';
  const at = trimmed.indexOf('@');
  return at > 0 && at < trimmed.length - 1 ? `${[...trimmed][0]}•••${trimmed.slice(at)}` : null;
}

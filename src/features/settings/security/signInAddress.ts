/** Enough of the address to tell which of their own it is. What isn't an address is left as it is. */
export function masquerEmail(email?: string | null) {
  const [local = '', domain] = (email ?? '').split('@');
  return domain ? `${local.slice(0, 2)}•••@${domain}` : (email ?? '');
}

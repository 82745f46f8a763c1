/** The first two letters of the name, and the host. */
export function masquerEmail(address: string | null | undefined) {
  const [name = '', host] = (address ?? '').split('@');
  return host ? `${name.slice(0, 2)}•••@${host}` : (address ?? '');
}

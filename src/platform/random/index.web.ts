export const random = {
  uuid: () => crypto.randomUUID() as string,
  bytes: (count: number): Uint8Array => crypto.getRandomValues(new Uint8Array(count)),
};

export async function sha256(text: string) {
  const hash = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
  return Array.from(new Uint8Array(hash), (byte) => byte.toString(16).padStart(2, '0')).join('');
}

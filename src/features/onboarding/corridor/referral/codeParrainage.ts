const FORME = /^[A-Z0-9]{4,12}$/;

/** The code as the sign-up takes it; none when it can't be one. */
export function codeParrainagePourInscription(code: string | null | undefined): string | null {
  const written = (code ?? '').trim().toUpperCase();
  return FORME.test(written) ? written : null;
}

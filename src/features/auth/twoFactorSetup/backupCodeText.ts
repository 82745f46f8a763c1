const QUATRE = /.{1,4}/g;

const parQuatre = (texte: string) => (texte.match(QUATRE) ?? []).join(' ');

/** As it is read; what gets copied is the code as it came. */
export function grouperCode(code: string) {
  const net = code.trim();
  return /[\s-]/.test(net) ? net : parQuatre(net);
}

export const grouperCle = (cle: string) => parQuatre(cle);

const PLUS_LONG_A_DEUX = 10;

export const colonnesDesCodes = (codes: readonly string[]) =>
  codes.every((code) => grouperCode(code).length <= PLUS_LONG_A_DEUX) ? 2 : 1;

const plier = (texte: string) =>
  texte
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

export const normaliserTerme = (texte: string) => plier(texte).trim();

export interface SegmentSurligne {
  texte: string;
  trouve: boolean;
}

/** The folded text, and for each of its units where its character stands in the written one. */
function plierAvecPlaces(texte: string) {
  const places: { debut: number; fin: number }[] = [];
  let plie = '';
  let debut = 0;
  for (const caractere of texte) {
    const fin = debut + caractere.length;
    plie += plier(caractere);
    while (places.length < plie.length) places.push({ debut, fin });
    debut = fin;
  }
  return { plie, places };
}

/** The text as written, cut where the term begins and ends, whatever its case and accents. */
export function segmentsSurlignes(texte: string | null | undefined, terme: string): SegmentSurligne[] {
  if (!texte) return [];
  const cherche = normaliserTerme(terme);
  if (cherche === '') return [{ texte, trouve: false }];
  const { plie, places } = plierAvecPlaces(texte);
  const segments: SegmentSurligne[] = [];
  let lu = 0;
  const avancer = (jusqua: number, trouve: boolean) => {
    if (jusqua <= lu) return;
    segments.push({ texte: texte.slice(lu, jusqua), trouve });
    lu = jusqua;
  };
  for (let ici = plie.indexOf(cherche); ici >= 0; ici = plie.indexOf(cherche, ici + cherche.length)) {
    avancer(places[ici]?.debut ?? lu, false);
    avancer(places[ici + cherche.length - 1]?.fin ?? lu, true);
  }
  avancer(texte.length, false);
  return segments;
}

// Angles are degrees, clockwise from the top of the ring.

export const TRAIT_CADRAN = 2.5;
const ECART_SEGMENTS = 6;

export function tracerArc(centre: number, rayon: number, debut: number, fin: number) {
  const point = (angle: number) => {
    const radians = (angle * Math.PI) / 180;
    const place = [centre + rayon * Math.sin(radians), centre - rayon * Math.cos(radians)];
    return place.map((value) => Math.round(value * 100) / 100).join(' ');
  };
  const arc = (angle: number, grand: boolean) => `A${rayon} ${rayon} 0 ${grand ? 1 : 0} 1 ${point(angle)}`;
  if (fin - debut >= 360) return `M${point(0)}${arc(180, true)}${arc(0, true)}Z`;
  return `M${point(debut)}${arc(fin, fin - debut > 180)}`;
}

export const nombreDeSegments = (statuts = 1) => (Number.isFinite(statuts) && statuts >= 1 ? Math.floor(statuts) : 1);

export function segmentsDeLAnneau(taille: number, trait: number, affleurant: boolean, statuts = 1) {
  const centre = taille / 2;
  const rayon = centre - (affleurant ? trait / 2 : trait);
  const segment = (debut: number, fin: number) => ({ debut, fin, d: tracerArc(centre, rayon, debut, fin) });
  const nombre = nombreDeSegments(statuts);
  if (nombre === 1) return { rayon, segments: [segment(0, 360)] };

  const pas = 360 / nombre;
  // The round end of a stroke reaches beyond its arc.
  const retrait = Math.min(ECART_SEGMENTS, 0.4 * pas) / 2 + ((trait / 2 / rayon) * 180) / Math.PI;
  const demi = Math.max(0.5, pas / 2 - retrait);
  const milieux = Array.from({ length: nombre }, (_, place) => (place + 0.5) * pas);
  return { rayon, segments: milieux.map((milieu) => segment(milieu - demi, milieu + demi)) };
}

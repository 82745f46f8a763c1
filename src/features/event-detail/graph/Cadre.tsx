import { StyleSheet, View } from 'react-native';
import { Circle } from 'react-native-svg';
import { couleurDuTheme } from '#/design/color/outcomeInks';
import { useHorlogeNative, VueAuPiloteNatif } from '#/design/motion/clocks';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TexteV2 } from '#/ui/text/TexteV2';
import { AireQuiApparait } from './AireQuiApparait';
import { AnneauQuiBat } from './AnneauQuiBat';
import { Curseur } from './Curseur';
import { ANNEAU, PERIODE_RESPIRATION, RESPIRATION } from './curves';
import { Fond } from './Fond';
import {
  BAS_DU_TRACE,
  chemin,
  cheminDeLAire,
  ETIQUETTE,
  echelleDuMarche,
  HAUTEUR_CADRE,
  hauteurDe,
  niveauxSansHeurt,
  type Serie,
} from './geometry';
import type { GrapheMarcheProps } from './graphProps';
import { Niveaux } from './Niveaux';
import { Reperes } from './Reperes';
import { TraceRevelee } from './TraceRevelee';

interface CadreProps extends Omit<GrapheMarcheProps, 'suivie'> {
  abscisses: readonly number[];
  index: number | null;
  largeur: number;
  plot: number;
  suivie: Serie;
}

/** Levels beyond these would say little, and cover each other. */
const NIVEAUX = 4;

/** The drawing: lines, levels, the member's bets, and the cursor over them. */
export function Cadre(props: CadreProps) {
  const { series, suivie, couleurs, abscisses, index, largeur, plot, reperes, vivant = false } = props;
  const p = useRefonteV2();
  const souffle = useHorlogeNative(PERIODE_RESPIRATION, { pret: props.enAttente === true });

  const echelle = echelleDuMarche(series.flatMap(({ parts }) => parts));
  const dernier = abscisses.length - 1;
  const aDeuxCotes = series.length <= 2;
  const traces = series.map(({ code, libelle, parts }) => {
    const teinte = couleurs.get(code);
    const hauteurs = parts.map((part) => hauteurDe(part, echelle));
    return {
      code,
      nom: aDeuxCotes ? null : libelle,
      hauteurs,
      d: chemin(abscisses, hauteurs),
      y: hauteurs[dernier] ?? BAS_DU_TRACE,
      part: parts[dernier] ?? 0,
      encre: teinte ? couleurDuTheme(teinte, p) : null,
    };
  });
  const tete = traces.find(({ code }) => code === suivie.code);
  if (!tete) return null;

  const trait = tete.encre ?? p.texte;
  const parPoids = [tete, ...traces.filter((trace) => trace !== tete).sort((a, b) => b.part - a.part)];
  const montres = aDeuxCotes ? parPoids : niveauxSansHeurt(parPoids).slice(0, NIVEAUX);
  const niveaux = montres.map((trace) => ({ ...trace, suivi: trace === tete }));
  // A line without a level is only there to compare with.
  const autres = parPoids.slice(1).map((trace) => (montres.includes(trace) ? trace : { ...trace, encre: null }));
  const places = reperes.flatMap((repere) => {
    const trace = traces.find(({ code }) => code === repere.code);
    const [x, y] = [abscisses[repere.index], trace?.hauteurs[repere.index]];
    return x === undefined || y === undefined ? [] : { ...repere, x, y };
  });

  return (
    <VueAuPiloteNatif style={[styles.cadre, { width: largeur, opacity: souffle?.interpolate(RESPIRATION) ?? 1 }]}>
      <Fond largeur={largeur} plot={plot} traces={autres} />
      <AireQuiApparait d={cheminDeLAire(tete.d, abscisses)} largeur={largeur} trait={trait} />
      <AnneauQuiBat
        actif={vivant && index === null}
        cle={[props.cleFenetre, ...traces.map(({ part }) => part)].join()}
        couleur={trait}
        x={plot}
        y={tete.y}
      />
      <TraceRevelee d={tete.d} largeur={largeur} trait={trait}>
        {index === null ? <Circle cx={plot} cy={tete.y} fill={trait} fillOpacity={0.25} r={ANNEAU.rayon - 1} /> : null}
        {index === null ? <Circle cx={plot} cy={tete.y} fill={trait} r={4.5} /> : null}
      </TraceRevelee>
      {index === null ? (
        <>
          <Niveaux gauche={plot} niveaux={niveaux} />
          <Reperes plot={plot} reperes={places} />
          <View style={[styles.bornes, { width: plot }]}>
            <Borne texte={props.debut} />
            {dernier > 0 ? <Borne texte={props.fin} /> : null}
          </View>
        </>
      ) : (
        <Curseur
          autres={autres.map(({ hauteurs, encre }) => ({ y: hauteurs[index] ?? BAS_DU_TRACE, couleur: encre }))}
          date={props.libelleInstant(index)}
          index={index}
          largeur={largeur}
          n={abscisses.length}
          partTete={suivie.parts[index] ?? 0}
          plot={plot}
          trait={trait}
          x={abscisses[index] ?? 0}
          yTete={tete.hauteurs[index] ?? BAS_DU_TRACE}
        />
      )}
    </VueAuPiloteNatif>
  );
}

function Borne({ texte }: { texte: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteTertiaire} numberOfLines={1} scalable={false} typo="petit">
      {texte}
    </TexteV2>
  );
}

const styles = StyleSheet.create({
  cadre: { height: HAUTEUR_CADRE },
  bornes: {
    position: 'absolute',
    left: 0,
    top: BAS_DU_TRACE + 3,
    height: ETIQUETTE.hauteur,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'none',
  },
});

import { Fragment } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { segmentsDeLAnneau, TRAIT_CADRAN, tracerArc } from './ring';
import { CRANS } from './statusClock';

interface CadranStatutProps {
  taille: number;
  heures: number | null;
  vu?: boolean;
  allume: string;
  eteint: string;
  trait?: number;
  affleurant?: boolean;
  statuts?: number;
  nonVus?: number;
  libelle?: string;
  testID?: string;
}

/** Several statuses stay lit as a whole while one of them lives. */
function partDeVie(heures: number | null, nombre: number) {
  if (heures === null) return 1;
  if (nombre > 1) return heures > 0 ? 1 : 0;
  return Math.min(1, Math.max(0, heures / CRANS));
}

/** A ring with one segment a status, the unseen ones lit; a single status is lit over the hours it has left. */
export function CadranStatut(props: CadranStatutProps) {
  const { taille, heures, vu, allume, eteint, statuts, nonVus, libelle, testID } = props;
  const trait = props.trait ?? TRAIT_CADRAN;
  const { rayon, segments } = segmentsDeLAnneau(taille, trait, props.affleurant ?? false, statuts);
  const vus = vu ? segments.length : segments.length - (nonVus ?? segments.length);
  const part = partDeVie(heures, segments.length);
  const plume = { fill: 'none', strokeLinecap: 'round', strokeWidth: trait } as const;
  const lecture = libelle
    ? ({ accessible: true, accessibilityRole: 'image', accessibilityLabel: libelle } as const)
    : { 'aria-hidden': true };

  return (
    <View {...lecture} testID={testID}>
      <Svg height={taille} viewBox={`0 0 ${taille} ${taille}`} width={taille}>
        {segments.map(({ debut, fin, d }, place) => (
          <Fragment key={debut}>
            <Path
              {...plume}
              d={d}
              stroke={place >= vus && part === 1 ? allume : eteint}
              testID={place >= vus ? 'segment-non-vu' : 'segment-vu'}
            />
            {place >= vus && part > 0 && part < 1 && (
              <Path
                {...plume}
                d={tracerArc(taille / 2, rayon, debut, debut + (fin - debut) * part)}
                stroke={allume}
                testID="segment-heures"
              />
            )}
          </Fragment>
        ))}
      </Svg>
    </View>
  );
}

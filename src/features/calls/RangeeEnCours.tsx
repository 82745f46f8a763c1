import { useTranslation } from 'react-i18next';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { BoutonAppel } from './BoutonAppel';

interface RangeeEnCoursProps {
  libelleFin: string;
  testIDFin: string;
  onFin: () => void;
  isMuted: boolean;
  onMuet: () => void;
  hautParleur: boolean;
  onHautParleur: () => void;
  hautParleurDisponible: boolean;
  couleurs: RefonteV2Colors;
}

/** The buttons of a call that rings over there, or is under way. */
export function RangeeEnCours(props: RangeeEnCoursProps) {
  const { libelleFin, testIDFin, onFin, isMuted, onMuet, hautParleur, onHautParleur, couleurs } = props;
  const { t } = useTranslation();
  const bascule = (coche: boolean) =>
    ({ accessibilityRole: 'switch', coche, couleurs, forme: coche ? 'encre' : 'neutre' }) as const;
  return (
    <>
      <BoutonAppel
        {...bascule(isMuted)}
        icone={isMuted ? 'mic-off-outline' : 'mic-outline'}
        libelle={t('voiceCall.mute')}
        onPress={onMuet}
        testID="appel-muet"
      />
      <BoutonAppel
        couleurs={couleurs}
        forme="fin"
        icone="call-end"
        libelle={libelleFin}
        onPress={onFin}
        testID={testIDFin}
      />
      {props.hautParleurDisponible ? (
        <BoutonAppel
          {...bascule(hautParleur)}
          icone="volume-high"
          libelle={t('voiceCall.speaker')}
          onPress={onHautParleur}
          testID="appel-haut-parleur"
        />
      ) : null}
    </>
  );
}

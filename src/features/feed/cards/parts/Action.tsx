import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon, type IconName } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Appui } from './Appui';

const ICONE = 20;

/** From the edge of an action to its icon. */
export const RETRAIT_ACTION = (MESURES_V2.cible - ICONE) / 2;

interface ActionProps {
  icone: IconName;
  plein?: boolean;
  actif?: boolean;
  nombre?: number | null;
  libelle: string;
  /** Why it is off. */
  aide?: string;
  onPress?: () => void;
  /** Wraps the icon in what moves it. */
  animer?: (icone: ReactNode) => ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function Action({ icone, plein, actif, nombre, libelle, aide, onPress, animer, style, testID }: ActionProps) {
  const { texte, texteSecondaire, desactive } = useRefonteV2();
  const encre = actif ? texte : texteSecondaire;
  const picture = <Icon active={plein} color={onPress ? encre : desactive} name={icone} size={ICONE} />;
  return (
    <Appui
      aide={onPress ? undefined : aide}
      choisi={actif}
      eteint={!onPress}
      libelle={libelle}
      onPress={onPress}
      style={[styles.action, style]}
      testID={testID}
    >
      {animer ? animer(picture) : picture}
      {nombre && nombre > 0 ? (
        <TexteV2 couleur={encre} numberOfLines={1} style={styles.nombre} typo={actif ? 'metaGras' : 'metaFort'}>
          {formatNombre(nombre)}
        </TexteV2>
      ) : null}
    </Appui>
  );
}

const styles = StyleSheet.create({
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: ESPACES_V2.s,
    height: MESURES_V2.cible,
    minWidth: MESURES_V2.cible,
    paddingLeft: RETRAIT_ACTION,
    paddingRight: ESPACES_V2.xs,
  },
  nombre: { flexShrink: 1, fontVariant: ['tabular-nums'] },
});

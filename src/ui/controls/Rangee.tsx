import type { ReactNode } from 'react';
import { type AccessibilityRole, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { InterrupteurV2 } from './InterrupteurV2';
import { ENTRE_DEUX_TEXTES } from './texteLu';

interface RangeeProps {
  libelle: string;
  sousTexte?: string | undefined;
  icone?: string | undefined;
  valeur?: string | undefined;
  /** What a screen reader says instead of the value. */
  valeurLue?: string | undefined;
  /** Beside the label, the value keeps to one line and half of the row. */
  valeurCourte?: boolean;
  /** Another icon than the forward one of a row that is pressed; null for none. */
  chevron?: string | null | undefined;
  /** For a row that folds something away. */
  deplie?: boolean | undefined;
  noScale?: boolean;
  /** Takes the place of the value and the chevron, also when it draws nothing. */
  droite?: ReactNode;
  onPress?: (() => void) | undefined;
  /** The first of its group has no line above it. */
  premiere?: boolean;
  choisie?: boolean | undefined;
  /** Makes the whole row a switch. */
  interrupteur?: { actif: boolean; onChange: (actif: boolean) => void; desactive?: boolean } | undefined;
  accessibilityRole?: AccessibilityRole | undefined;
  accessibilityLabel?: string | undefined;
  accessibilityHint?: string | undefined;
  testID?: string | undefined;
}

/** Under very large text, a value that stands alone goes below its label. */
const valeurDessous = ({ valeur, droite, interrupteur }: RangeeProps, tresGrand: boolean) =>
  tresGrand && Boolean(valeur) && droite === undefined && !interrupteur;

function Valeur({ children, courte = false }: { children: string; courte?: boolean }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <TexteV2
      couleur={texteSecondaire}
      numberOfLines={courte ? 1 : undefined}
      style={courte && styles.courte}
      testID="rangee-valeur"
      typo="corpsSerre"
    >
      {ENTRE_DEUX_TEXTES + children}
    </TexteV2>
  );
}

function Droite(props: RangeeProps & { dessous: boolean }) {
  const { texteTertiaire } = useRefonteV2();
  const { interrupteur, droite, valeur, valeurCourte, onPress, dessous } = props;
  const chevron = props.chevron === undefined ? onPress && 'chevron-forward' : props.chevron;
  if (interrupteur) return <InterrupteurV2 actif={interrupteur.actif} desactive={interrupteur.desactive} inerte />;
  if (droite !== undefined) return droite;
  return (
    <>
      {valeur && !dessous ? <Valeur courte={valeurCourte}>{valeur}</Valeur> : null}
      {chevron ? <Icon color={texteTertiaire} name={chevron} size={16} /> : null}
    </>
  );
}

function Contenu(props: RangeeProps) {
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const { icone, libelle, sousTexte, valeur } = props;
  const dessous = valeurDessous(props, tresGrand);
  return (
    <>
      {icone ? <Icon color={texteSecondaire} name={icone} size={mesures.icone} /> : null}
      <View style={styles.textes}>
        <TexteV2 numberOfLines={tresGrand ? undefined : 2} typo="corpsFort">
          {libelle}
        </TexteV2>
        {sousTexte ? (
          <TexteV2 couleur={texteTertiaire} typo="meta">
            {ENTRE_DEUX_TEXTES + sousTexte}
          </TexteV2>
        ) : null}
        {dessous && valeur ? <Valeur>{valeur}</Valeur> : null}
      </View>
      <Droite {...props} dessous={dessous} />
    </>
  );
}

/** A line of a list: something to read, to press or to switch. */
export function Rangee(props: RangeeProps) {
  const set = useRefonteV2();
  const { libelle, sousTexte, valeur, valeurLue, droite, onPress, premiere = false } = props;
  const { choisie, deplie, noScale, interrupteur, accessibilityRole, testID } = props;
  const accessibilityLabel =
    props.accessibilityLabel ?? [libelle, sousTexte, valeurLue || valeur].filter(Boolean).join(', ');
  const style = [styles.rangee, !premiere && filet(set.filet, 'haut')];
  const contenu = <Contenu {...props} />;

  if (interrupteur) {
    const { actif, onChange, desactive = false } = interrupteur;
    return (
      <Touchable
        accessibilityHint={props.accessibilityHint}
        accessibilityLabel={accessibilityLabel}
        accessibilityRole="switch"
        accessibilityState={{ checked: actif, disabled: desactive }}
        disabled={desactive}
        noScale
        onPress={() => onChange(!actif)}
        style={style}
        testID={testID}
      >
        {contenu}
      </Touchable>
    );
  }
  if (onPress) {
    return (
      <Touchable
        accessibilityHint={props.accessibilityHint}
        accessibilityLabel={accessibilityLabel}
        accessibilityRole={accessibilityRole}
        accessibilityState={{ checked: choisie, selected: choisie, expanded: deplie }}
        noScale={noScale}
        onPress={() => onPress()}
        scale="subtle"
        style={style}
        testID={testID}
      >
        {contenu}
      </Touchable>
    );
  }
  // What stands on the right may be a control of its own, which a grouped row would hide from screen readers.
  if (droite !== undefined) return <View style={style}>{contenu}</View>;
  return (
    <View accessibilityLabel={accessibilityLabel} accessible style={style} testID={testID}>
      {contenu}
    </View>
  );
}

const mesures = COMPOSANTS_V2.rangee;

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: mesures.ecart,
    minHeight: HAUTEURS_V2.rangee,
    paddingVertical: mesures.rembourrageV,
    paddingHorizontal: mesures.rembourrageH,
  },
  textes: { flex: 1, minWidth: 0 },
  courte: { flexShrink: 1, maxWidth: '50%', textAlign: 'right' },
});

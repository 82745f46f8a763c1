/*
 * Supplies the small controls of the composer: the two tools for text, the buttons that choose or
 * change a medium, and the caption counter. They hold no state. A tool only reports which menu was
 * pressed, and the parent settles whether that opens or closes it.
 */
import { useTranslation } from 'react-i18next';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { BoutonRondStatut } from '#/features/status/kit/BoutonRondStatut';
import { resolveBackground } from '#/features/status/statusPresets';
import { DisqueDeFond } from '#/features/status/text/FondDegrade';
import { useMetriquesPique } from '#/features/status/text/statusFonts';
import { styleDePique } from '#/features/status/text/textStyles';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';

export type MenuPique = 'polices' | 'fonds';

const ECHANTILLON = 'Aa';

interface OutilsPiqueProps {
  fond: number;
  police: number;
  /**
   * Null when both are closed; otherwise the matching button is drawn as chosen.
   */
  menu: MenuPique | null;
  onMenu: (menu: MenuPique) => void;
  desactive: boolean;
}

/** For the right end of the header: their menus are placed under them. */
export function OutilsPique({ fond, police, menu, onMenu, desactive }: OutilsPiqueProps) {
  const { t } = useTranslation();
  // The sample is drawn in the current font, so the button itself shows the choice.
  const { fontFamily } = useMetriquesPique(police);
  // A number with no known style is read out as `titre`.
  const style = t(`refonteV2.statuts.styles.${styleDePique(police)?.cle ?? 'titre'}`);
  return (
    <>
      <BoutonRondStatut
        choisi={menu === 'polices'}
        desactive={desactive}
        enfant={
          <TexteV2 scalable={false} style={{ fontFamily }} testID="statut-outil-style-aa" typo="titreSection">
            {ECHANTILLON}
          </TexteV2>
        }
        libelle={t('refonteV2.statuts.styleA11y', { nom: style })}
        onPress={() => onMenu('polices')}
        testID="statut-outil-style"
      />
      <BoutonRondStatut
        choisi={menu === 'fonds'}
        desactive={desactive}
        enfant={<DisqueDeFond fond={fond} taille={26} />}
        libelle={t('refonteV2.statuts.fondChoisiA11y', {
          nom: t(`refonteV2.statuts.fonds.${resolveBackground(fond).cle}`),
        })}
        onPress={() => onMenu('fonds')}
        testID="statut-outil-fond"
      />
    </>
  );
}

type BoutonProps = { libelle: string; onPress: () => void };

/**
 * The fixed props follow the spread, so a caller can't override them.
 */
export const BoutonChoisir = (props: BoutonProps & { icone: string }) => (
  <BoutonV2 {...props} style={{ alignSelf: 'center' }} taille="grand" testID="statut-choisir" variante="neutre" />
);

/**
 * `libelle` is taken out of the spread because it is only spoken here: the button shows a general
 * word for changing, and a screen reader gets the label of the medium.
 */
export function BoutonChanger({ libelle, ...props }: BoutonProps & { desactive: boolean }) {
  const { t } = useTranslation();
  return (
    <BoutonV2
      {...props}
      accessibilityLabel={libelle}
      libelle={t('refonte.commun.changer')}
      style={{ alignSelf: 'center' }}
      taille="grand"
      testID="statut-changer"
      variante="neutre"
    />
  );
}

/**
 * Takes the finished text, such as `100/140`; the caller draws no counter while there is none.
 */
export function CompteurLegende({ texte }: { texte: string }) {
  return (
    <TexteV2 align="right" couleur={useRefonteV2().texteSecondaire} testID="statut-signes" typo="meta">
      {texte}
    </TexteV2>
  );
}

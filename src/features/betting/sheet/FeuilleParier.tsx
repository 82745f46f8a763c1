import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { SimpleBottomSheet } from '#/ui/sheets/SimpleBottomSheet';
import { useApparenceV2 } from '#/ui/sheets/useApparenceV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { EnTeteParier, type EnTeteParierProps } from './EnTeteParier';
import { useHauteurTenue } from './useHauteurTenue';

interface FeuilleParierProps extends EnTeteParierProps {
  visible: boolean;
  piedFixe?: ReactNode;
  /** Share of the window. */
  hauteur?: number;
  /** Keeps that height whatever it shows, for a sheet of several pages. */
  tenue?: boolean;
  sansEntete?: boolean;
  apresDescente?: (() => void) | undefined;
  children?: ReactNode;
}

/** The sheet in which a bet is placed, followed and cancelled. */
export function FeuilleParier({
  visible,
  piedFixe,
  hauteur = 0.92,
  tenue = false,
  sansEntete = false,
  apresDescente,
  children,
  ...entete
}: FeuilleParierProps) {
  const apparence = useApparenceV2();
  const { onClose, onRetour, occupee } = entete;
  const [cede, setCede] = useState(false);
  // Pulled down while it can't close, the sheet would stay where the finger left it: it yields a little and comes back.
  const resister = () => {
    setCede(true);
    requestAnimationFrame(() => setCede(false));
  };
  const { style, surPied } = useHauteurTenue(hauteur, Boolean(piedFixe));
  return (
    <SimpleBottomSheet
      apparence={apparence}
      apresDescente={apresDescente}
      height={hauteur}
      onClose={occupee ? resister : onClose}
      onRetourMateriel={occupee ? resister : onRetour}
      piedFixe={
        piedFixe ? (
          <EchelleEtendue>
            <View onLayout={surPied}>{piedFixe}</View>
          </EchelleEtendue>
        ) : undefined
      }
      visible={visible && !cede}
    >
      <EchelleEtendue>
        <View style={tenue && style}>
          {sansEntete ? null : <EnTeteParier {...entete} />}
          {children}
        </View>
      </EchelleEtendue>
    </SimpleBottomSheet>
  );
}

import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SimpleBottomSheet } from '#/ui/sheets/SimpleBottomSheet';
import { useApparenceV2 } from '#/ui/sheets/useApparenceV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { EnTeteParier, type EnTeteParierProps } from './EnTeteParier';
import { useHauteurTenue } from './useHauteurTenue';

interface FeuilleParierProps extends EnTeteParierProps {
  visible: boolean;
  /** Names what it shows: another page starts at its top and takes no press at once. */
  page?: string;
  piedFixe?: ReactNode;
  /** Share of the window. */
  hauteur?: number | undefined;
  /** Keeps that height whatever it shows, for a sheet of several pages. */
  tenue?: boolean;
  sansEntete?: boolean;
  apresDescente?: (() => void) | undefined;
  children?: ReactNode;
}

/** The sheet in which a bet is placed, followed and cancelled. */
export function FeuilleParier({
  visible,
  page,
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
  const { style, surPied } = useHauteurTenue(hauteur, Boolean(piedFixe));
  return (
    <SimpleBottomSheet
      apparence={apparence}
      apresDescente={apresDescente}
      height={hauteur}
      onClose={onClose}
      onRetourMateriel={onRetour}
      page={page}
      piedFixe={
        piedFixe ? (
          <EchelleEtendue>
            <View onLayout={surPied}>{piedFixe}</View>
          </EchelleEtendue>
        ) : undefined
      }
      verrouillee={occupee}
      visible={visible}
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

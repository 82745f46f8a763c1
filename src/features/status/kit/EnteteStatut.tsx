import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { CadranStatut } from '#/features/status/clock/CadranStatut';
import { nombreDeSegments } from '#/features/status/clock/ring';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { GEOMETRIE_STATUT } from './geometry';
import { usePaletteStatut } from './usePaletteStatut';

interface EnteteStatutProps {
  debut?: ReactNode;
  fin?: ReactNode;
  auteur: { id: string; pseudo: string; photoUrl?: string | null };
  meta?: string | null;
  heures: number | null;
  statuts?: number;
  vus?: number;
  libelleCadran?: string;
  onAuteur?: () => void;
  libelleAuteur?: string;
  titreA11y?: string;
  style?: StyleProp<ViewStyle>;
  testIDAuteur?: string;
}

const { entete, cadran, avatar } = GEOMETRIE_STATUT;

export function EnteteStatut(props: EnteteStatutProps) {
  const { debut, fin, auteur, meta, heures, statuts, vus, onAuteur, titreA11y } = props;
  const p = usePaletteStatut();
  const nombre = nombreDeSegments(statuts);
  const bloc = (
    <>
      <View>
        <CadranStatut
          allume={p.texte}
          eteint={p.cranEteint}
          heures={heures}
          libelle={props.libelleCadran}
          nonVus={nombre - Math.min(nombre - 1, Math.max(0, vus ?? 0))}
          statuts={nombre}
          taille={cadran}
          testID="statut-cadran"
        />
        <View style={styles.avatar}>
          <AvatarR
            identifiant={auteur.id}
            initialeMin={15}
            photoUrl={auteur.photoUrl}
            pseudo={auteur.pseudo}
            taille={avatar}
          />
        </View>
      </View>
      <View style={styles.plein}>
        <TexteV2 numberOfLines={1} typo="auteurStatut">
          {auteur.pseudo}
        </TexteV2>
        {meta ? (
          <TexteV2 couleur={p.texteSecondaire} numberOfLines={1} typo="meta">
            {meta}
          </TexteV2>
        ) : null}
      </View>
    </>
  );
  const titre = titreA11y
    ? ({ accessible: true, accessibilityRole: 'header', accessibilityLabel: titreA11y } as const)
    : {};

  return (
    <View style={[styles.entete, props.style]}>
      {debut}
      {onAuteur ? (
        <Touchable
          accessibilityLabel={props.libelleAuteur}
          accessibilityRole="button"
          flat
          noScale
          onPress={onAuteur}
          style={styles.auteur}
          testID={props.testIDAuteur}
        >
          {bloc}
        </Touchable>
      ) : (
        <View {...titre} style={styles.auteur}>
          {bloc}
        </View>
      )}
      {fin}
    </View>
  );
}

const styles = StyleSheet.create({
  entete: {
    minHeight: entete,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    paddingHorizontal: MESURES_V2.marge,
  },
  auteur: { flex: 1, minHeight: MESURES_V2.cible, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  avatar: { position: 'absolute', top: (cadran - avatar) / 2, left: (cadran - avatar) / 2, pointerEvents: 'none' },
  plein: { flex: 1 },
});

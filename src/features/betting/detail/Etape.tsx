import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import type { EtapeDuPari } from '#/features/betting/model/progression';
import { Icon } from '#/ui/icon/Icon';
import { avecSonUnite } from '#/ui/text/avecSonUnite';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface EtapeProps {
  e: EtapeDuPari;
  premiere: boolean;
  derniere: boolean;
  onAdversaire?: ((id: string) => void) | undefined;
}

/** One step on the thread of a bet. */
export function Etape({ e, premiere, derniere, onAdversaire }: EtapeProps) {
  const p = useRefonteV2();
  const { texte, sousTexte, faite, nom, adversaireId } = e;
  const ouvrir = adversaireId && onAdversaire ? () => onAdversaire(adversaireId) : undefined;
  const fil = { backgroundColor: p.piste };
  const contenu = (
    <>
      <View aria-hidden style={styles.rail}>
        <View style={[styles.fil, !premiere && fil]} />
        <View style={[styles.point, faite ? { backgroundColor: p.texte } : contour(p.texte, TRAIT)]} />
        <View style={[styles.fil, !derniere && fil]} />
      </View>
      <View style={styles.textes}>
        <TexteV2>
          {nom ? <TexteV2 typo="corpsFort">{`${nom} `}</TexteV2> : null}
          {avecSonUnite(texte)}
        </TexteV2>
        {sousTexte ? (
          <TexteV2 couleur={p.texteTertiaire} typo="meta">
            {sousTexte}
          </TexteV2>
        ) : null}
      </View>
      {ouvrir ? <Icon color={p.texteTertiaire} name="chevron-forward" size={14} /> : null}
    </>
  );
  if (!ouvrir) return <View style={styles.etape}>{contenu}</View>;
  return (
    <Touchable
      accessibilityLabel={`${nom ?? ''} ${texte}`.trim()}
      accessibilityRole="link"
      noScale
      onPress={ouvrir}
      style={styles.etape}
    >
      {contenu}
    </Touchable>
  );
}

const POINT = 10;
const TRAIT = 1.5;

const styles = StyleSheet.create({
  etape: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: HAUTEURS_V2.rangee,
    paddingHorizontal: ESPACES_V2.l,
  },
  rail: { width: 18, alignSelf: 'stretch', alignItems: 'center' },
  fil: { flex: 1, width: 1 },
  point: { width: POINT, height: POINT, borderRadius: POINT / 2 },
  textes: { flex: 1, paddingVertical: ESPACES_V2.m },
});

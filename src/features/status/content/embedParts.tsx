import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { traduireStatutPari } from './stakes';

export function EnteteEmbed({ icone, titre }: { icone: string; titre: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View style={styles.ligne}>
      <Icon color={texteSecondaire} name={icone} size={18} />
      <TexteV2 numberOfLines={1} style={styles.plein} typo="titreCarte">
        {titre}
      </TexteV2>
    </View>
  );
}

export function MetaEmbed({ children }: { children: string | undefined }) {
  return (
    <TexteV2 couleur={useRefonteV2().texteSecondaire} numberOfLines={1} style={styles.meta} typo="meta">
      {children}
    </TexteV2>
  );
}

export const LigneEmbed = ({ children }: { children: ReactNode }) => <View style={styles.ligne}>{children}</View>;

export const RangeeEmbed = ({ libelle, valeur }: { libelle: string; valeur: string }) => (
  <View style={[styles.ligne, styles.rangee]}>
    <MetaEmbed>{libelle}</MetaEmbed>
    <TexteV2 align="right" numberOfLines={1} style={styles.plein} typo="corpsSerreGras">
      {valeur}
    </TexteV2>
  </View>
);

export function RangeeStatut({ code }: { code?: string | null }) {
  const { t } = useTranslation();
  const statut = traduireStatutPari(code);
  if (!statut) return null;
  return (
    <View style={[styles.ligne, styles.rangee]}>
      <MetaEmbed>{t('status.viewer.statusLabel')}</MetaEmbed>
      <TexteV2 style={styles.pastille} typo="metaGras">
        {t(statut.cle)}
      </TexteV2>
    </View>
  );
}

interface ImageEmbedProps {
  uri?: string | null;
  blurhash?: string | null;
  largeur?: number | null;
  hauteur?: number | null;
}

/** On a short screen it gives way to the texts. */
export function ImageEmbed({ uri, blurhash, largeur, hauteur }: ImageEmbedProps) {
  const { width } = useWindowDimensions();
  if (!uri) return null;
  const ratio = largeur && hauteur ? Math.min(16 / 9, Math.max(0.8, largeur / hauteur)) : 4 / 3;
  return (
    <View style={[styles.image, { height: (width - 2 * (MESURES_V2.marge + ESPACES_V2.l)) / ratio }]}>
      <OptimizedImage blurhash={blurhash ?? undefined} decodeWidth={width} style={StyleSheet.absoluteFill} uri={uri} />
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  rangee: { minHeight: 40, justifyContent: 'space-between' },
  plein: { flex: 1 },
  meta: { flexShrink: 1 },
  pastille: {
    paddingHorizontal: ESPACES_V2.m,
    paddingVertical: ESPACES_V2.xs,
    borderRadius: RAYONS_V2.pastille,
    overflow: 'hidden',
    backgroundColor: OBSIDIENNE.translucide,
  },
  image: { flexShrink: 1, borderRadius: RAYONS_V2.vignette, overflow: 'hidden' },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatEcheance } from '#/core/format/deadlines';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import { useMaintenantEcheance } from '#/ui/kitR/useMaintenantEcheance';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteGrand } from '#/ui/text/textScale';
import { RETRAIT } from './retrait';

export interface RappelEvenementProps {
  titre: string;
  imageUrl?: string | null;
  categorie?: string | null;
  /** Stands in for a missing picture. */
  icone?: string;
  complement?: string | null;
  /** When bets close. */
  echeanceIso?: string | null;
}

/** Which event this is about, and how long it takes bets. */
export function RappelEvenement({ titre, imageUrl, categorie, icone, complement, echeanceIso }: RappelEvenementProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const grand = useTexteGrand();
  const echeance = formatEcheance(echeanceIso, useMaintenantEcheance(echeanceIso));
  const aVenir = echeance && !echeance.passee ? echeance : null;
  const sujet = [categorie, complement].filter(Boolean).join(' · ');
  return (
    <View style={styles.rappel}>
      <View style={[styles.vignette, { backgroundColor: p.piste }]}>
        {imageUrl ? (
          <OptimizedImage blurhash={SANS_FLOU} decodeWidth={largeur} height={hauteur} uri={imageUrl} width={largeur} />
        ) : (
          icone && <Icon color={p.texteTertiaire} name={icone} size={18} />
        )}
      </View>
      <View style={styles.textes}>
        <TexteV2 numberOfLines={2} typo="titreCarte">
          {titre}
        </TexteV2>
        <TexteV2
          accessibilityLabel={[sujet, aVenir?.lecteur].filter(Boolean).join(', ')}
          accessible
          couleur={p.texteSecondaire}
          numberOfLines={grand ? undefined : 1}
          typo="meta"
        >
          {sujet}
          {sujet && aVenir ? ' · ' : null}
          {aVenir ? (
            <TexteV2
              couleur={aVenir.urgente ? p.urgence : p.texteSecondaire}
              typo={aVenir.urgente ? 'metaFort' : 'meta'}
            >
              {t('refonteV2.parier.finDesParisDans', { duree: aVenir.court })}
            </TexteV2>
          ) : null}
        </TexteV2>
      </View>
    </View>
  );
}

const { largeur, hauteur } = COMPOSANTS_V2.carteKlash.vignette;

const styles = StyleSheet.create({
  rappel: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, marginHorizontal: RETRAIT },
  vignette: {
    width: largeur,
    height: hauteur,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.vignette,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  textes: { flex: 1, gap: ESPACES_V2.micro },
});

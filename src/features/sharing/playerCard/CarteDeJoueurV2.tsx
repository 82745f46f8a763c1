import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { formatPlace } from '#/core/format/places';
import type { Matiere } from '#/design/color/materials';
import { OBSIDIENNE, SOMBRE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { type Capturable, CapturedCard } from '#/features/sharing/cards/CapturedCard';
import { MatiereObsidienne } from '#/features/shop/art/MatiereObsidienne';
import { ZuvLogo } from '#/ui/brand/ZuvLogo';
import { Touchable } from '#/ui/touch/Touchable';
import { Cadran, type PhotoDuJoueur } from './Cadran';
import { ColonneCarte, type FiguresDePalier } from './ColonneCarte';
import { CADRAN, CARTE_JOUEUR_V2, tailleDuPseudo } from './cardGeometry';
import { INCONNU } from './figures';
import { LigneCarte } from './LigneCarte';
import { TexteDeCarte } from './TexteDeCarte';

interface CarteDeJoueurProps extends Capturable, PhotoDuJoueur, FiguresDePalier {
  matiere: Matiere;
  /** Month and year of arrival, as written. */
  depuis: string | null;
  /** Place among all predictors, and how many there are. */
  rang: { rang: number; sur: number | null } | null;
  pronostics: number | null;
  /** The site's address, as printed. */
  lienAffiche: string;
  /** What the code leads to. */
  lienQr: string;
  /** The card is another member's. */
  autre?: boolean;
  onAgrandir?: () => void;
}

function Marque({ titre }: { titre: string }) {
  const { t } = useTranslation();
  return (
    <View style={styles.tete}>
      <View style={styles.marque}>
        <View style={styles.logo}>
          <ZuvLogo color={SOMBRE_V2.surVert} size={13} />
        </View>
        <TexteDeCarte couleur={OBSIDIENNE.texte} typo="titreCarte">
          {t('refonteV2.monProfil.carte.marque')}
        </TexteDeCarte>
      </View>
      <TexteDeCarte couleur={OBSIDIENNE.texteSecondaire} typo="petit">
        {titre}
      </TexteDeCarte>
    </View>
  );
}

function useClassement(rang: CarteDeJoueurProps['rang']) {
  const { t } = useTranslation();
  if (!rang) return INCONNU;
  const place = formatPlace(rang.rang, t);
  return rang.sur ? t('carteJoueur.rangSur', { rang: place, total: formatNombre(rang.sur) }) : place;
}

function Registre({ depuis, rang, pronostics }: Pick<CarteDeJoueurProps, 'depuis' | 'rang' | 'pronostics'>) {
  const { t } = useTranslation();
  return (
    <View style={styles.registre}>
      <LigneCarte libelle={t('carteJoueur.depuis')} valeur={depuis ?? INCONNU} />
      <LigneCarte libelle={t('carteJoueur.classement')} valeur={useClassement(rang)} />
      <LigneCarte
        libelle={t('carteJoueur.pronostics')}
        valeur={pronostics === null ? INCONNU : formatNombre(pronostics)}
      />
    </View>
  );
}

/** A member's card: who they are, how well they predict, and the code that leads to them. */
export function CarteDeJoueurV2({
  matiere,
  depuis,
  rang,
  pronostics,
  amis,
  palier,
  points,
  lienAffiche,
  lienQr,
  autre = false,
  onAgrandir,
  ref,
  ...photo
}: CarteDeJoueurProps) {
  const { t } = useTranslation();
  const taille = tailleDuPseudo(photo.pseudo);
  const cadran = <Cadran {...photo} lien={lienQr} niveau={palier?.niveau ?? 0} ratio={points?.ratio ?? 0} />;
  return (
    <CapturedCard ref={ref} style={styles.carte} testID="carte-de-joueur">
      <MatiereObsidienne matiere={matiere} rayon={CARTE_JOUEUR_V2.rayon} style={StyleSheet.absoluteFill} />
      <Marque titre={t('carteJoueur.titre')} />
      <View style={styles.identite}>
        <TexteDeCarte
          couleur={OBSIDIENNE.texte}
          style={{ fontSize: taille, lineHeight: taille + 6, letterSpacing: -0.035 * taille }}
          typo="titreBienvenue"
        >
          {photo.pseudo}
        </TexteDeCarte>
        <TexteDeCarte couleur={OBSIDIENNE.texteSecondaire} style={styles.sousPseudo} typo="corpsSerre">
          {palier?.nom ?? t('carteJoueur.membre')}
        </TexteDeCarte>
      </View>
      <Registre depuis={depuis} pronostics={pronostics} rang={rang} />
      <View style={styles.creux} />
      <View style={styles.cadran}>
        {onAgrandir ? (
          <Touchable accessibilityLabel={t('carteJoueur.agrandir')} noScale onPress={onAgrandir}>
            {cadran}
          </Touchable>
        ) : (
          cadran
        )}
      </View>
      <View style={styles.colonne}>
        <ColonneCarte amis={amis} palier={palier} points={points} />
      </View>
      <View style={styles.pied}>
        <TexteDeCarte couleur={OBSIDIENNE.texteSecondaire} typo="petit">
          {t(autre ? 'carteJoueur.scanneLe' : 'carteJoueur.scanneMoi')}
        </TexteDeCarte>
        <TexteDeCarte couleur={OBSIDIENNE.texte} style={styles.adresse} typo="petitGras">
          {lienAffiche}
        </TexteDeCarte>
      </View>
    </CapturedCard>
  );
}

const { largeur, hauteur, rayon, marge } = CARTE_JOUEUR_V2;
const CREUX = 'rgba(0,0,0,0.3)';
const bande = { position: 'absolute', left: marge, right: marge } as const;

const styles = StyleSheet.create({
  carte: {
    width: largeur,
    height: hauteur,
    borderRadius: rayon,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: OBSIDIENNE.socle,
  },
  tete: {
    ...bande,
    top: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: ESPACES_V2.ml,
  },
  marque: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  logo: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.puce,
    borderCurve: 'continuous',
    backgroundColor: SOMBRE_V2.vert,
  },
  identite: { ...bande, top: 72 },
  sousPseudo: { marginTop: ESPACES_V2.m },
  registre: { ...bande, top: 160, paddingTop: ESPACES_V2.l, gap: 11 },
  creux: {
    position: 'absolute',
    left: 10,
    right: 10,
    top: 272,
    bottom: 10,
    borderRadius: rayon - 10,
    borderCurve: 'continuous',
    backgroundColor: CREUX,
  },
  cadran: { position: 'absolute', left: marge, top: 286 },
  colonne: { position: 'absolute', right: 22, width: 96, top: 286, height: CADRAN.taille },
  pied: { ...bande, bottom: 28, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  adresse: { flexShrink: 1, marginLeft: 'auto' },
});

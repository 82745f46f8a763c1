import { memo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { montantServi } from '#/core/format/montantServi';
import { matiereUne } from '#/design/color/materials';
import { withAlpha } from '#/design/images/withAlpha';
import { useIsDark } from '#/design/theme/useTheme';
import { OBSIDIENNE, teinteDeKlash } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { ApercuAutocollant } from './ApercuAutocollant';
import { DuelDeKlash, type PersonneDeKlash } from './DuelDeKlash';
import { AUTOCOLLANT_GEO, ombreAutocollant, type Skin } from './habillages';
import { MatiereObsidienne } from './MatiereObsidienne';
import { TextureKlashFond } from './TextureKlashFond';

interface ActionDeKlash {
  libelle: string;
  /** The main action of the card, not a second one. */
  forte: boolean;
  onPress: () => void;
}

export interface CarteKlashV2Props {
  vignetteUrl: string | null;
  titre: string;
  meta: string;
  poseur: PersonneDeKlash;
  camp: string;
  campEnFace: string;
  releveur?: PersonneDeKlash | null;
  releveCentimes: number;
  totalCentimes: number;
  /** The hue that lights the stone, in degrees. */
  teinteDominante?: number | null;
  action?: ActionDeKlash | null;
  pique?: string | null;
  onPress?: () => void;
  accessibilityLabel?: string;
  releveMasque?: boolean;
  onPressPoseur?: () => void;
  /** Stands across from the poster in place of the app's own free seat. */
  placeLibre?: ReactNode;
  habillage?: Skin | null;
}

/** The poster of a klash: the question, who holds which side, how much of it is taken. */
export const CarteKlashV2 = memo(function CarteKlashV2(props: CarteKlashV2Props) {
  const { teinteDominante, pique, habillage, onPress, accessibilityLabel } = props;
  const teinte = typeof teinteDominante === 'number' ? teinteDeKlash(teinteDominante) : null;
  const carte = (
    <>
      <MatiereObsidienne
        matiere={teinte && matiereUne(teinte.h, teinte.l)}
        rayon={RAYONS_V2.carteKlash}
        style={styles.carte}
      >
        {habillage?.texture && <TextureKlashFond couleur={OBSIDIENNE.texte} texture={habillage.texture} />}
        <EnTete {...props} />
        <View style={styles.duel}>
          <DuelDeKlash {...props} />
        </View>
        {pique ? <Pique texte={pique} /> : null}
        <Pied {...props} />
      </MatiereObsidienne>
      {habillage?.autocollant && <AutocollantEpingle autocollant={habillage.autocollant} />}
    </>
  );
  // Without a press of its own the card must leave the touch to what holds it, a chat bubble for instance.
  if (!onPress) return <View>{carte}</View>;
  return (
    // A link, not a button: screen readers would hide the card's own button inside one.
    <Touchable accessibilityLabel={accessibilityLabel} accessibilityRole="link" flat onPress={onPress}>
      {carte}
    </Touchable>
  );
});

export default CarteKlashV2;

function EnTete({ vignetteUrl, titre, meta, habillage }: CarteKlashV2Props) {
  return (
    <View style={[styles.enTete, habillage?.autocollant && styles.sousLAutocollant]}>
      {vignetteUrl && (
        <OptimizedImage
          borderRadius={RAYONS_V2.vignette}
          height={klash.vignette.hauteur}
          uri={vignetteUrl}
          width={klash.vignette.largeur}
        />
      )}
      <View style={styles.titres}>
        <TexteV2 couleur={OBSIDIENNE.texte} numberOfLines={2} typo="titreEvenement">
          {titre}
        </TexteV2>
        <TexteV2 couleur={OBSIDIENNE.texteSecondaire} numberOfLines={2} typo="meta">
          {meta}
        </TexteV2>
      </View>
    </View>
  );
}

const Pique = ({ texte }: { texte: string }) => (
  <TexteV2 couleur={OBSIDIENNE.texteSecondaire} style={styles.pique} typo="corpsSerre">
    {texte}
  </TexteV2>
);

const SANS_UNITE = { unite: false };

function Pied({ releveMasque = false, releveCentimes, totalCentimes, action, poseur, titre }: CarteKlashV2Props) {
  const { t } = useTranslation();
  if (releveMasque && !action) return null;
  return (
    <View style={styles.pied}>
      {releveMasque ? (
        <View />
      ) : (
        <View style={styles.releves}>
          <TexteV2 couleur={OBSIDIENNE.texte} typo="montantCompact">
            {montantServi(releveCentimes, SANS_UNITE)}
          </TexteV2>
          <TexteV2 couleur={OBSIDIENNE.texteSecondaire} typo="meta">
            {t('refonteV2.klash.relevesSur', { total: montantServi(totalCentimes, SANS_UNITE) }).trim()}
          </TexteV2>
        </View>
      )}
      {action && <BoutonDeKlash {...action} de={action.forte ? poseur.pseudo : titre} />}
    </View>
  );
}

/** `de`: whose klash it is, or which of the member's own. */
const BoutonDeKlash = ({ libelle, forte, onPress, de }: ActionDeKlash & { de: string }) => (
  <Touchable
    accessibilityLabel={`${libelle}, ${de}`}
    flat
    hitSlop={(MESURES_V2.cible - klash.bouton) / 2}
    onPress={onPress}
    style={[styles.bouton, { backgroundColor: forte ? OBSIDIENNE.texte : OBSIDIENNE.translucide }]}
  >
    <TexteV2 couleur={forte ? OBSIDIENNE.surTexte : OBSIDIENNE.texte} numberOfLines={1} typo="boutonPetit">
      {libelle}
    </TexteV2>
  </Touchable>
);

function AutocollantEpingle({ autocollant }: { autocollant: string }) {
  const { couleur, opacite, rayon, decalageY } = ombreAutocollant(useIsDark());
  const ombre = { offsetX: 0, offsetY: decalageY, blurRadius: rayon, color: withAlpha(couleur, opacite) };
  return (
    <View style={[styles.autocollant, { boxShadow: [ombre] }]} testID={`klash-autocollant-${autocollant}`}>
      <ApercuAutocollant autocollant={autocollant} />
    </View>
  );
}

const klash = COMPOSANTS_V2.carteKlash;
const styles = StyleSheet.create({
  carte: { padding: klash.rembourrage },
  enTete: { flexDirection: 'row', alignItems: 'flex-start', gap: ESPACES_V2.l },
  sousLAutocollant: { paddingRight: 38 },
  titres: { flex: 1, gap: 2 },
  duel: { marginTop: klash.rembourrage },
  pique: {
    paddingLeft: klash.pique.retrait - klash.pique.trait,
    borderLeftWidth: klash.pique.trait,
    borderLeftColor: OBSIDIENNE.filetVertical,
    marginHorizontal: 4,
    marginTop: ESPACES_V2.m,
  },
  pied: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: ESPACES_V2.m,
    marginTop: ESPACES_V2.l,
    minHeight: 32,
  },
  releves: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: ESPACES_V2.s },
  bouton: {
    height: klash.bouton,
    paddingHorizontal: ESPACES_V2.lx,
    borderRadius: klash.rayonBouton,
    borderCurve: 'continuous',
    justifyContent: 'center',
  },
  autocollant: {
    position: 'absolute',
    top: AUTOCOLLANT_GEO.decalage,
    right: AUTOCOLLANT_GEO.decalageDroite,
    borderRadius: RAYONS_V2.rond,
    elevation: 4,
    pointerEvents: 'none',
  },
});

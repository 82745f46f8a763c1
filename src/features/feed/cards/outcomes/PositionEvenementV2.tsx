import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Echeance } from '#/core/format/deadlines';
import { cloudinaryPresets } from '#/design/images/cdn';
import type { TintTable } from '#/design/images/outcomeTints';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS, RAYONS_V2 } from '#/design/tokens/layout';
import type { IssueDuFil } from '#/features/feed/cards/model/issuesDuFil';
import { joindreLecture } from '#/features/feed/cards/model/position';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';
import type { JoueurPerche } from '#/ui/outcomes/PercheAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { BullesDuMur } from './BullesDuMur';

const VIGNETTE = 44;

interface TeteProps {
  etiquette?: string | null;
  categorie?: string | null;
  echeance?: Echeance | null;
}

interface Props extends TeteProps {
  titre: string;
  imageUrl?: string | null;
  issues?: readonly IssueDuFil[] | null;
  campAuteur?: string | null;
  auteur?: JoueurPerche;
  onOuvrir?: () => void;
  onParier?: (code: string) => void;
  couleurs?: TintTable;
  testID?: string;
}

function Tete({ etiquette, categorie, echeance }: TeteProps) {
  const { t } = useTranslation();
  const { texteTertiaire, urgence } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  if (!etiquette && !categorie && !echeance) return null;
  const lignes = tresGrand ? 2 : 1;
  const delai = echeance && t('refonteV2.fil.fermeDans', { duree: echeance.court });
  const encreDuDelai = echeance?.urgente ? urgence : texteTertiaire;

  return (
    <>
      <TexteV2
        couleur={texteTertiaire}
        numberOfLines={lignes}
        style={[styles.tete, tresGrand ? styles.entiere : styles.etiquette]}
        typo="libelle"
      >
        {etiquette}
      </TexteV2>
      {categorie || delai ? (
        <TexteV2
          couleur={categorie ? texteTertiaire : encreDuDelai}
          numberOfLines={lignes}
          style={[styles.tete, tresGrand ? styles.entiere : styles.meta]}
          typo="meta"
        >
          {categorie && delai ? `${categorie} · ` : categorie || delai}
          {categorie && delai ? (
            <TexteV2 couleur={encreDuDelai} typo="meta">
              {delai}
            </TexteV2>
          ) : null}
        </TexteV2>
      ) : null}
    </>
  );
}

/** A post's event, with its author sitting on the side they took. */
export function PositionEvenementV2(props: Props) {
  const { etiquette, categorie, titre, imageUrl, issues, campAuteur, auteur, onOuvrir } = props;
  const { t } = useTranslation();
  const { carte, secondaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const echeance = props.echeance?.passee ? null : props.echeance;
  const camp = issues?.find(({ code }) => code === campAuteur)?.libelle;
  const position = etiquette && camp ? t('refonteV2.fil.positionLue', { etiquette, camp }) : etiquette;

  return (
    <View style={[styles.panneau, { backgroundColor: carte }]} testID={props.testID}>
      <Appui
        libelle={joindreLecture([position, titre, categorie, echeance?.lecteur])}
        onPress={onOuvrir}
        role="link"
        style={styles.lignes}
      >
        <Tete categorie={categorie} echeance={echeance} etiquette={etiquette} />
        <View style={[styles.evenement, Boolean(etiquette || categorie || echeance) && styles.sousLaTete]}>
          {imageUrl ? (
            <OptimizedImage
              blurhash={SANS_FLOU}
              borderRadius={RAYONS.vignette}
              // Sized by its style: the address stays the one that the list has fetched ahead.
              style={[styles.vignette, { backgroundColor: secondaire }]}
              uri={cloudinaryPresets.eventThumbnail(imageUrl)}
            />
          ) : null}
          <TexteV2 numberOfLines={tresGrand ? undefined : 3} style={styles.titre} typo="corpsSerreGras">
            {titre}
          </TexteV2>
        </View>
      </Appui>
      <BullesDuMur
        anneau={carte}
        campAuteur={campAuteur}
        couleurs={props.couleurs}
        etiquetteCamp={etiquette}
        issues={issues}
        joueurs={campAuteur && auteur ? new Map([[campAuteur, [auteur]]]) : undefined}
        onChoisir={props.onParier}
        onVoirTout={onOuvrir}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panneau: {
    marginTop: ESPACES_V2.ml,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.carteListe,
    borderCurve: 'continuous',
  },
  tete: { marginTop: -ESPACES_V2.micro },
  entiere: { width: '100%' },
  // The countdown goes to the next line rather than cut a stake short.
  lignes: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: ESPACES_V2.m },
  etiquette: { flexGrow: 1, flexShrink: 1 },
  meta: { flexShrink: 0, maxWidth: '55%' },
  sousLaTete: { marginTop: ESPACES_V2.ml },
  evenement: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  vignette: { width: VIGNETTE, height: VIGNETTE },
  titre: { flex: 1 },
});

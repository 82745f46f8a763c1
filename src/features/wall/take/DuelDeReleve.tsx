import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { AVATARS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import type { PosterDisplay } from '#/features/wall/posterDisplay';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';

export interface Releveur {
  id: string;
  pseudo: string;
  photoUrl: string | null;
}

interface DuelDeReleveProps {
  auteur: PosterDisplay;
  /** Draws the avatar of a masked poster. */
  idRepli: string;
  moi: Releveur | null;
  campDuPosteur: string | null;
  campPris: string | null;
}

/** Who stands on which side. */
export function DuelDeReleve({ auteur, idRepli, moi, campDuPosteur, campPris }: DuelDeReleveProps) {
  const { t } = useTranslation();
  const toi = t('refonte.klash.toi');
  const lecture = t('refonte.klash.prise.duelA11y', {
    nom: auteur.label,
    campPosteur: campDuPosteur ?? '',
    camp: campPris ?? '',
  });
  return (
    <View accessibilityLabel={lecture} accessible style={styles.duel} testID="releve-duel">
      <Ligne
        camp={campDuPosteur}
        nom={auteur.label}
        qui={{ id: auteur.userId ?? idRepli, pseudo: auteur.label, photoUrl: auteur.avatarUrl }}
        suite={` ${t('refonte.klash.miseSur')}`}
        variante="neutre"
      />
      <Ligne
        camp={campPris}
        nom={toi}
        qui={moi ?? { id: 'moi', pseudo: toi, photoUrl: null }}
        suite={t('refonte.klash.prise.tuPrends')}
        variante="forte"
      />
    </View>
  );
}

interface LigneProps {
  qui: Releveur;
  nom: string;
  suite: string;
  camp: string | null;
  variante: 'neutre' | 'forte';
}

function Ligne({ qui, nom, suite, camp, variante }: LigneProps) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View style={styles.ligne}>
      <AvatarR identifiant={qui.id} photoUrl={qui.photoUrl} pseudo={qui.pseudo} taille={AVATARS_V2[0]} />
      <View style={styles.mots}>
        <TexteV2 couleur={texteSecondaire} numberOfLines={1} style={styles.phrase} typo="corpsSerre">
          <TexteV2 typo="corpsSerreGras">{nom}</TexteV2>
          {suite}
        </TexteV2>
        {camp ? <PastilleV2 libelle={camp} tronquee variante={variante} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  duel: { gap: ESPACES_V2.ml, marginHorizontal: RETRAIT },
  ligne: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  // A side that doesn't fit goes below: it is what the member stakes on.
  mots: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: ESPACES_V2.m,
    rowGap: ESPACES_V2.xs,
  },
  phrase: { flexShrink: 1 },
});

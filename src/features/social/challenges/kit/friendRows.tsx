import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { AvatarWithPresence } from '#/features/members/AvatarPersonne';
import type { JoueurDefi } from '#/features/social/challenges/challenge';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { MarqueCaseV2 as Case } from '#/ui/controls/MarqueCaseV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

const AVATAR = 40;

interface SearchProps {
  valeur: string;
  onChange: (texte: string) => void;
  placeholder: string;
}

export function RechercheAmi({ valeur, onChange, placeholder }: SearchProps) {
  const { t } = useTranslation();
  return (
    <ChampRechercheV2
      indice={placeholder}
      libelleEffacer={t('common.clear')}
      onTexte={onChange}
      principal
      valeur={valeur}
    />
  );
}

interface RowProps extends JoueurDefi {
  /** Null when it isn't told. */
  presence: { enLigne: boolean; libelle: string } | null;
  cochee: boolean;
  onBasculer: (id: string) => void;
}

/** A friend to tick. */
export const RangeeAmi = memo(function RangeeAmi({ id, pseudo, photoUrl, presence, cochee, onBasculer }: RowProps) {
  const p = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={presence ? `${pseudo}, ${presence.libelle}` : pseudo}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: cochee }}
      flat
      noScale
      onPress={() => onBasculer(id)}
      style={styles.row}
      testID={`defier-ami-${id}`}
    >
      <AvatarWithPresence
        identifiant={id}
        isOnline={presence?.enLigne}
        photoUrl={photoUrl}
        pseudo={pseudo}
        taille={AVATAR}
      />
      <View style={styles.texts}>
        <TexteV2 numberOfLines={1} typo="titreCarte">
          {pseudo}
        </TexteV2>
        {presence ? (
          <TexteV2 couleur={p.texteTertiaire} numberOfLines={1} typo="meta">
            {presence.libelle}
          </TexteV2>
        ) : null}
      </View>
      <Case cochee={cochee} />
    </Touchable>
  );
});

export function SeparateurAmis() {
  const p = useRefonteV2();
  return <View style={[styles.rule, { backgroundColor: p.filet }]} />;
}

export function SqueletteAmi() {
  const p = useRefonteV2();
  return (
    <View aria-hidden style={[styles.row, filet(p.filet)]}>
      <SqueletteV2 hauteur={AVATAR} largeur={AVATAR} rayon={RAYONS_V2.rond} />
      <View style={[styles.texts, styles.bars]}>
        <SqueletteV2 hauteur={12} largeur="45%" />
        <SqueletteV2 hauteur={12} largeur="28%" />
      </View>
    </View>
  );
}

const { ecart, rembourrageV } = COMPOSANTS_V2.rangee;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ecart,
    minHeight: HAUTEURS_V2.rangee,
    paddingHorizontal: MESURES_V2.retraitTexte,
    paddingVertical: rembourrageV,
  },
  texts: { flex: 1 },
  bars: { gap: ESPACES_V2.s },
  rule: { height: 1, marginHorizontal: MESURES_V2.retraitTexte },
});

import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { pointilles } from '#/design/tokens/surfaceStyles';
import type { AdversaireAffiche } from '#/features/betting/model/duel';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface RangeeDuelProps {
  issue: string;
  /** The bet is over: it steps back. */
  fini: boolean;
  adversaire: AdversaireAffiche;
}

/** The member's side, and who stands on the other. */
export function RangeeDuel({ issue, fini, adversaire: { texte, avatar, personne } }: RangeeDuelProps) {
  const p = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  return (
    <View style={[styles.duel, tresGrand && styles.enPile]}>
      <PastilleV2
        libelle={issue || '—'}
        style={styles.camp}
        tronquee={!tresGrand}
        variante={fini ? 'neutre' : 'forte'}
      />
      <View style={[styles.enFace, tresGrand && styles.aLaLigne]}>
        {personne ? <View style={[styles.place, pointilles(p.texteTertiaire)]} /> : null}
        {avatar ? (
          <AvatarR identifiant={avatar.id} photoUrl={avatar.photoUrl} pseudo={avatar.pseudo} taille={PETIT} />
        ) : null}
        <TexteV2
          couleur={personne ? p.texteTertiaire : p.texte}
          numberOfLines={tresGrand ? undefined : 1}
          style={styles.nom}
          typo="metaFort"
        >
          {texte}
        </TexteV2>
      </View>
    </View>
  );
}

const PETIT = 24;

const styles = StyleSheet.create({
  duel: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: ESPACES_V2.ml },
  enPile: { flexDirection: 'column', alignItems: 'flex-start', gap: ESPACES_V2.m },
  camp: { alignSelf: 'auto', flexShrink: 1, maxWidth: '100%' },
  enFace: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: ESPACES_V2.s, flexShrink: 1 },
  aLaLigne: { justifyContent: 'flex-start' },
  nom: { flexShrink: 1 },
  place: { width: PETIT, height: PETIT, borderRadius: RAYONS_V2.rond },
});

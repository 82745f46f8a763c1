import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { pointilles } from '#/design/tokens/surfaceStyles';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Groupe, Section } from './Section';

export interface MembreAffiche {
  identifiant: string;
  pseudo: string;
  photoUrl?: string | null;
}

const AVATAR = 28;
const PLACES_LIBRES = [1, 2, 3];

/** For a member who has no friend yet. */
export function ParieAvecTesAmis({ onInviter, ...membre }: MembreAffiche & { onInviter: () => void }) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <Section titre={t('refonte.accueil.parieAvecTesAmis')}>
      <Groupe rembourre>
        <View aria-hidden style={styles.places}>
          <AvatarR {...membre} initialeMin={TAILLE_MIN_V2} taille={AVATAR} />
          {PLACES_LIBRES.map((place) => (
            <View key={place} style={[styles.libre, pointilles(texteTertiaire)]} />
          ))}
        </View>
        <TexteV2 couleur={texteSecondaire} style={styles.texte} typo="corpsSerre">
          {t('refonte.accueil.parieAvecTesAmisTexte')}
        </TexteV2>
        <BoutonV2
          icone="share-outline"
          libelle={t('refonte.accueil.inviterUnAmi')}
          onPress={onInviter}
          pleineLargeur
          taille="grand"
          testID="accueil-inviter"
          variante="neutre"
        />
      </Groupe>
    </Section>
  );
}

const styles = StyleSheet.create({
  places: { flexDirection: 'row', gap: ESPACES_V2.s },
  libre: { width: AVATAR, height: AVATAR, borderRadius: RAYONS_V2.rond },
  texte: { marginTop: ESPACES_V2.ml, marginBottom: ESPACES_V2.l },
});

import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { useAuth } from '#/features/auth/useAuth';
import type { ShopItem } from '#/features/shop/shopRecords';
import { AvatarR } from '#/ui/avatars/AvatarR';

const COULEUR = /^#([\da-f]{3}){1,2}$/i;

export const couleurDuCadre = (previewData: { color?: unknown } | null | undefined, teinte: string) =>
  typeof previewData?.color === 'string' && COULEUR.test(previewData.color) ? previewData.color : teinte;

interface ApercuCadreProps {
  previewData: ShopItem['previewData'];
  /** For a frame without a usable colour. */
  teinte: string;
  taille?: number;
}

/** The member's own avatar in a frame. */
export const ApercuCadre = memo(function ApercuCadre({ previewData, teinte, taille = 56 }: ApercuCadreProps) {
  const { user } = useAuth();
  return (
    <View
      style={[styles.cadre, { width: taille, height: taille, borderColor: couleurDuCadre(previewData, teinte) }]}
      testID="apercu-cadre"
    >
      <AvatarR
        identifiant={user?.id ?? ''}
        photoUrl={user?.avatarUrl ?? null}
        pseudo={user?.username ?? ''}
        taille={taille - 10}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  cadre: { alignItems: 'center', justifyContent: 'center', borderWidth: 3, borderRadius: RAYONS_V2.rond },
});

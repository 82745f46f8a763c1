import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { VERRE } from '#/design/tokens/surfaceColors';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { Icon } from '#/ui/icon/Icon';
import { BrandMark } from '#/ui/legacy/BrandMark';
import { TexteR } from '#/ui/text/TexteR';

export const AVATAR_PUBLICATION = 40;

export const AvatarZebrolan = () => (
  <View style={styles.marque}>
    <BrandMark size={22} surSombre />
  </View>
);

interface Props {
  avatar: ReactNode;
  nom: string;
  badge?: ReactNode;
  categorie?: { icone: string; libelle: string };
  quand?: string;
  republiePar?: string;
  action?: ReactNode;
  onAuteur?: () => void;
  onAuteurPressIn?: () => void;
  onRepublieur?: () => void;
  onMenu?: () => void;
}

export function EnTetePublication(props: Props) {
  const { avatar, nom, badge, categorie, quand, republiePar, action, onAuteur, onMenu } = props;
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire, secondaire } = useRefonte();
  const age = quand ? <TexteR couleur={texteTertiaire} numberOfLines={1} typo="meta">{`· ${quand}`}</TexteR> : null;

  return (
    <>
      {republiePar ? (
        <Appui libelle={republiePar} onPress={props.onRepublieur} style={[styles.ligne, styles.republieur]}>
          <Icon color={texteTertiaire} name="repeat" size={14} />
          <TexteR couleur={texteTertiaire} numberOfLines={1} style={styles.retrecit} typo="metaFort">
            {republiePar}
          </TexteR>
        </Appui>
      ) : null}
      <View style={styles.ligne}>
        <Appui
          libelle={onAuteur ? t('refonte.fil.voirProfil', { nom }) : nom}
          onPress={onAuteur}
          onPressIn={props.onAuteurPressIn}
          style={styles.auteur}
        >
          {avatar}
          <View style={styles.textes}>
            <View style={styles.ligne}>
              <TexteR numberOfLines={1} style={styles.retrecit} typo="nomPublication">
                {nom}
              </TexteR>
              {badge}
              {categorie ? null : age}
            </View>
            {categorie ? (
              <View style={[styles.ligne, styles.enPlusieurs]}>
                <View style={[styles.ligne, styles.pastille, { backgroundColor: secondaire }]}>
                  <Icon color={texteSecondaire} name={categorie.icone} size={13} />
                  <TexteR couleur={texteSecondaire} typo="pastille">
                    {categorie.libelle}
                  </TexteR>
                </View>
                {age}
              </View>
            ) : null}
          </View>
        </Appui>
        {action}
        {onMenu ? (
          <Appui hitSlop={ESPACES.s} libelle={t('refonte.fil.options')} onPress={onMenu} style={styles.menu}>
            <Icon color={texteTertiaire} name="ellipsis-horizontal" size={20} />
          </Appui>
        ) : null}
      </View>
    </>
  );
}

const centre = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  marque: {
    ...centre,
    width: AVATAR_PUBLICATION,
    height: AVATAR_PUBLICATION,
    borderRadius: RAYONS.controle,
    borderCurve: 'continuous',
    backgroundColor: VERRE.repli,
  },
  ligne: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.xs },
  republieur: { alignSelf: 'flex-start', marginLeft: ESPACES.xl, marginBottom: ESPACES.s },
  auteur: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES.ml },
  textes: { flex: 1, gap: ESPACES.micro },
  retrecit: { flexShrink: 1 },
  enPlusieurs: { flexWrap: 'wrap' },
  pastille: { paddingHorizontal: ESPACES.s, paddingVertical: ESPACES.micro, borderRadius: RAYONS.pastille },
  menu: { ...centre, width: HAUTEURS.petitBouton, height: HAUTEURS.petitBouton },
});

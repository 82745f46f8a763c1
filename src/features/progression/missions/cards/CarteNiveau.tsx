import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { fontFamily } from '#/design/tokens/fonts';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { BarreXpOr } from '#/features/progression/kit/BarreXpOr';
import { CarteOr } from '#/features/progression/kit/cards';
import { EmblemeNiveau } from '#/features/progression/kit/EmblemeNiveau';
import { goldHairline } from '#/features/progression/kit/gold';
import { BOTH_ENDS, ROW_TEXTS, STACKED } from '#/features/progression/kit/listRow';
import { objetDuSucces } from '#/features/shop/art/illustratedObjects';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface CarteNiveauProps {
  niveau: number;
  /** Gathered inside the level, and what the level needs. */
  xp: number;
  requis: number;
  recompense?: { niveau: number; nom: string; icone?: string } | null;
}

export function CarteNiveau({ niveau, xp, requis, recompense }: CarteNiveauProps) {
  const { t } = useTranslation();
  const { or, texteSecondaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const stacked = isStacked && STACKED;
  const figures = { xp: formatNombre(xp), requis: formatNombre(requis), reste: formatNombre(Math.max(0, requis - xp)) };
  return (
    <CarteOr testID="missions-niveau">
      <View style={[styles.top, stacked]} testID="missions-niveau-haut">
        <EmblemeNiveau niveau={niveau} />
        <View style={[styles.texts, isStacked ? styles.fullWidth : styles.beside]}>
          <View style={[BOTH_ENDS, stacked]}>
            <TexteV2 accessibilityRole="header" style={styles.title} typo="montant">
              {t('refonte.missions.niveau', { n: niveau })}
            </TexteV2>
            <TexteV2 aria-hidden couleur={texteSecondaire} style={styles.shrinks} typo="meta">
              {t('refonteV2.progression.encoreXp', { n: figures.reste })}
            </TexteV2>
          </View>
          <BarreXpOr
            accessibilityLabel={t('refonte.missions.xpSur', { ...figures, suivant: niveau + 1 })}
            part={requis > 0 ? xp / requis : 0}
          />
          <View aria-hidden style={[BOTH_ENDS, stacked]} testID="missions-niveau-sous-barre">
            <TexteV2 style={styles.shrinks} typo="metaGras">
              {figures.xp}
              <TexteV2 couleur={texteSecondaire} typo="meta">
                {t('refonteV2.progression.surRequisXp', { requis: figures.requis })}
              </TexteV2>
            </TexteV2>
            <TexteV2 couleur={texteSecondaire} typo="meta">
              {t('refonteV2.progression.niveauSuivant', { n: niveau + 1 })}
            </TexteV2>
          </View>
        </View>
      </View>
      <View style={[styles.reward, goldHairline(or)]}>
        {recompense ? (
          <View testID="missions-recompense">
            <ObjetIllustre objet={objetDuSucces(recompense.icone)} taille={40} verrouille />
          </View>
        ) : null}
        <View style={ROW_TEXTS}>
          {recompense ? (
            <TexteV2 typo="corpsSerreGras">
              {t('refonte.missions.auNiveau', { n: recompense.niveau }) + recompense.nom}
            </TexteV2>
          ) : null}
          <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
            {t('refonte.missions.noteXp')}
          </TexteV2>
        </View>
        <Icon color={texteSecondaire} name="chevron-forward" size={16} />
      </View>
    </CarteOr>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.l },
  texts: { gap: ESPACES_V2.m },
  beside: { flex: 1 },
  fullWidth: { alignSelf: 'stretch' },
  title: { flexShrink: 0, fontFamily: fontFamily.bold },
  shrinks: { flexShrink: 1 },
  reward: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    marginTop: ESPACES_V2.l,
    paddingTop: ESPACES_V2.ml,
  },
});

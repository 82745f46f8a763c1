import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { Masquage } from './creerMasquages';
import { cleDuRetenu, MOTIFS_EVENEMENT, MOTIFS_PUBLICATION, type Motif } from './motifs';

interface Props {
  etat: Masquage;
  nature: 'evenement' | 'publication';
  auteur?: string | undefined;
  onAnnuler: () => void;
  onMotif: (motif: Motif) => void;
}

/** Stands in the place of what was hidden, to undo it or to say why. */
export const PublicationMasquee = memo(function PublicationMasquee(props: Props) {
  const { etat, nature, auteur = '', onAnnuler, onMotif } = props;
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const isEvent = nature === 'evenement';
  const motifs = isEvent
    ? MOTIFS_EVENEMENT.map((motif) => ({ motif, libelle: t(`feed.masque.motifsEvenement.${motif}`) }))
    : MOTIFS_PUBLICATION.map((motif) => ({ motif, libelle: t(`feed.masque.motifs.${motif}`, { auteur }) }));

  return (
    <View accessibilityLiveRegion="polite" style={styles.card} testID="publication-masquee">
      <View style={styles.line}>
        <Icon color={texteSecondaire} name="eye-off" size={20} />
        <View style={styles.words}>
          <TexteV2 typo="titreCarte">
            {t(isEvent ? 'feed.masque.titreEvenement' : 'feed.masque.titrePublication')}
          </TexteV2>
          <TexteV2 couleur={texteSecondaire} typo="meta">
            {t(isEvent ? 'feed.masque.detailEvenement' : 'feed.masque.detailPublication')}
          </TexteV2>
        </View>
        <Touchable
          accessibilityLabel={t('feed.masque.annuler')}
          accessibilityRole="button"
          activeOpacity={0.6}
          hitSlop={12}
          noScale
          onPress={onAnnuler}
          style={styles.undo}
          testID="publication-masquee-annuler"
        >
          <TexteV2 typo="boutonPetit">{t('feed.masque.annuler')}</TexteV2>
        </Touchable>
      </View>
      {etat.phase === 'masquee' ? (
        <View style={styles.reasons}>
          <TexteV2 couleur={texteSecondaire} typo="libelle">
            {t('feed.masque.pourquoi')}
          </TexteV2>
          <GroupeRangees>
            {motifs.map(({ motif, libelle }, index) => (
              <Rangee
                droite={null}
                key={motif}
                libelle={libelle}
                onPress={() => onMotif(motif)}
                premiere={index === 0}
              />
            ))}
          </GroupeRangees>
        </View>
      ) : null}
      {etat.motif ? (
        <View style={styles.line}>
          <Icon color={texteSecondaire} name="checkmark" size={16} />
          <TexteV2 couleur={texteSecondaire} style={styles.words} typo="metaFort">
            {t(cleDuRetenu(etat), { auteur })}
          </TexteV2>
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { gap: ESPACES_V2.ml, padding: MESURES_V2.marge },
  line: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  words: { flex: 1, gap: ESPACES_V2.micro },
  undo: { paddingVertical: ESPACES_V2.ml },
  reasons: { gap: ESPACES_V2.m },
});

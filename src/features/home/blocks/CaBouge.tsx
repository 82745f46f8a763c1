import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct, MOINS } from '#/core/format/amounts';
import { enPhrases } from '#/core/format/spoken';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { VignetteV2 } from '#/features/events/cards/VignetteV2';
import type { Mouvement } from '#/features/events/model/movements';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { joindre, metaCourte } from './labels';
import { type ActionsDEvenement, Groupe, Section, useFiletDuHaut } from './Section';

interface RangeeMouvementProps extends Pick<ActionsDEvenement, 'onOuvrir'> {
  mouvement: Mouvement;
  premiere: boolean;
  maintenant: number;
}

export function RangeeMouvement({
  mouvement: { event, issue, ecart },
  premiere,
  maintenant,
  onOuvrir,
}: RangeeMouvementProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const filet = useFiletDuHaut(premiere);
  const part = joindre([issue.libelle, issue.part !== null && formatPct(issue.part)], ' ');
  const count = Math.abs(ecart ?? 0);
  const hausse = (ecart ?? 0) > 0;
  const sens = hausse ? t('refonte.accueil.enHausseA11y', { count }) : t('refonte.accueil.enBaisseA11y', { count });
  return (
    <Touchable
      accessibilityLabel={enPhrases(event.title, part, count > 0 && sens)}
      flat
      noScale
      onPress={() => onOuvrir(event)}
      style={[styles.rangee, filet]}
    >
      <VignetteV2 categorie={event.category} hauteur={42} largeur={60} uri={event.imageUrl} />
      <View style={styles.textes}>
        <TexteV2 numberOfLines={2} typo="titreEvenement">
          {event.title}
        </TexteV2>
        <View style={styles.ligne}>
          <TexteV2 couleur={texteTertiaire} numberOfLines={1} style={styles.meta} typo="meta">
            {metaCourte(event, t, maintenant)}
          </TexteV2>
          <TexteV2 align="right" couleur={texteTertiaire} numberOfLines={1} style={styles.part} typo="metaGras">
            {part}
            {count > 0 ? (
              <TexteV2 couleur={texteSecondaire} typo="meta">
                {` · ${t('refonteV2.accueil.ecartPts', { count, signe: hausse ? '+' : MOINS })}`}
              </TexteV2>
            ) : null}
          </TexteV2>
        </View>
      </View>
    </Touchable>
  );
}

type CaBougeProps = Pick<RangeeMouvementProps, 'maintenant' | 'onOuvrir'> & { mouvements: readonly Mouvement[] };

/** Where the leading share has moved most in a day. */
export function CaBouge({ mouvements, ...commun }: CaBougeProps) {
  const { t } = useTranslation();
  if (mouvements.length === 0) return null;
  return (
    <Section note={t('refonteV2.accueil.sur24h')} titre={t('refonte.accueil.caBouge')}>
      <Groupe>
        {mouvements.map((mouvement, rang) => (
          <RangeeMouvement {...commun} key={mouvement.event.id} mouvement={mouvement} premiere={rang === 0} />
        ))}
      </Groupe>
    </Section>
  );
}

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.l,
    minHeight: HAUTEURS_V2.rangee,
    paddingVertical: ESPACES_V2.ml,
    paddingHorizontal: ESPACES_V2.lx,
  },
  textes: { flex: 1, gap: 3 },
  ligne: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: ESPACES_V2.m },
  meta: { flexShrink: 0 },
  part: { flexShrink: 1 },
});

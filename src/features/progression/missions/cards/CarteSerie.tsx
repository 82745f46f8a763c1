import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { CarteProgression } from '#/features/progression/kit/cards';
import { ROW_TEXTS } from '#/features/progression/kit/listRow';
import { type JourDeSerie, prochainJour } from '#/features/progression/missions/streakWeek';
import { CoffreQuiFlotte } from '#/features/shop/art/CoffreQuiFlotte';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { SEUIL_TEXTE_TRES_GRAND } from '#/ui/text/textScale';
import { LARGER_TITLE } from './largerTitle';

interface CarteSerieProps {
  jours: readonly JourDeSerie[];
  /** In days. */
  serie: number;
  phrase: string;
}

function CaseDuJour({ jour: { etat, gain }, prochaine }: { jour: JourDeSerie; prochaine: boolean }) {
  const set = useRefonteV2();
  if (etat === 'fait') {
    return (
      <View style={[styles.day, { backgroundColor: set.encre }]}>
        <Icon color={set.surEncre} name="checkmark" size={15} />
      </View>
    );
  }
  return (
    <View style={[styles.day, contour(prochaine ? set.texte : set.piste, 1.5)]}>
      <TexteV2
        adjustsFontSizeToFit
        couleur={prochaine ? set.texte : set.texteTertiaire}
        maxFontSizeMultiplier={SEUIL_TEXTE_TRES_GRAND}
        minimumFontScale={0.85}
        numberOfLines={1}
        typo="metaGras"
      >
        {gain === null ? '' : `+${formatNombre(gain)}`}
      </TexteV2>
    </View>
  );
}

export function CarteSerie({ jours, serie, phrase }: CarteSerieProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const next = prochainJour(jours);
  return (
    <CarteProgression style={styles.card} testID="missions-serie">
      <View style={styles.head}>
        <ObjetIllustre objet="streak" taille={44} />
        <View style={ROW_TEXTS}>
          <TexteV2 style={LARGER_TITLE} typo="titreCarte">
            {t('refonteV2.progression.serieDeJours', { count: serie, n: formatNombre(serie) })}
          </TexteV2>
          <TexteV2 couleur={texteSecondaire} typo="meta">
            {t('refonteV2.progression.bonusSeul')}
          </TexteV2>
        </View>
      </View>
      <View aria-hidden style={styles.week}>
        {jours.slice(0, -1).map((jour) => (
          <CaseDuJour jour={jour} key={jour.position} prochaine={jour === next} />
        ))}
        {jours.length > 0 ? (
          <View style={styles.chest}>
            <CoffreQuiFlotte libelle={t('refonteV2.progression.coffreLibelle')} taille={52} />
          </View>
        ) : null}
      </View>
      {phrase ? (
        <TexteV2 couleur={texteTertiaire} typo="meta">
          {phrase}
        </TexteV2>
      ) : null}
    </CarteProgression>
  );
}

const styles = StyleSheet.create({
  card: { gap: ESPACES_V2.ml },
  head: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  week: { flexDirection: 'row', alignItems: 'flex-end', gap: ESPACES_V2.xs },
  day: {
    flex: 1,
    height: MESURES_V2.cible,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.boutonGrand,
    borderCurve: 'continuous',
  },
  chest: { marginLeft: 2 - ESPACES_V2.xs, marginBottom: -2 },
});

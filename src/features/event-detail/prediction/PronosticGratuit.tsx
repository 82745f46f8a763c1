import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { TintTable } from '#/design/images/outcomeTints';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Bloc } from '#/features/event-detail/shared/Bloc';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Apres } from './Apres';
import { Avant } from './Avant';
import { type EtatDuPronostic, type ProgresDuDevin, type PronosticsJustes, piedDuPronostic } from './predictionState';

interface PronosticGratuitProps {
  etat: EtatDuPronostic;
  palier?: ProgresDuDevin | null;
  justes?: PronosticsJustes | null;
  couleurs?: TintTable;
}

/** A guess on the event that costs nothing. */
export function PronosticGratuit({ etat, palier, justes, couleurs }: PronosticGratuitProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const pied = piedDuPronostic({ etat, palier, justes }, t);
  return (
    <Bloc style={styles.carte} testID="event-detail-pronostic">
      <View style={styles.tete}>
        <View aria-hidden importantForAccessibility="no" style={[styles.tuile, { backgroundColor: p.selection }]}>
          <Icon color={p.vertTexte} name="flash-outline" size={16} />
        </View>
        <TexteV2
          accessibilityRole="header"
          numberOfLines={tresGrand ? undefined : 1}
          style={styles.titre}
          typo="titreCarte"
        >
          {t('refonte.detail.pronosticGratuit')}
          <TexteV2
            couleur={p.texteSecondaire}
            typo="corpsSerre"
          >{`  · ${t('refonte.detail.prono.sansMiser')}`}</TexteV2>
        </TexteV2>
        {etat.type === 'resolu' && etat.juste ? (
          <View style={[styles.juste, { backgroundColor: p.selection }]}>
            <Icon color={p.vertTexte} name="checkmark" size={14} weight="bold" />
            <TexteV2 couleur={p.vertTexte} typo="metaGras">
              {t('refonte.detail.prono.juste')}
            </TexteV2>
          </View>
        ) : null}
      </View>
      {etat.type === 'avant' ? <Avant couleurs={couleurs} etat={etat} /> : <Apres etat={etat} />}
      {pied ? (
        <TexteV2 couleur={p.texteSecondaire} typo="corps">
          {pied}
        </TexteV2>
      ) : null}
    </Bloc>
  );
}

const TUILE = 28;

const styles = StyleSheet.create({
  carte: { gap: ESPACES_V2.ml, marginTop: MESURES_V2.sectionsDenses },
  tete: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  tuile: {
    width: TUILE,
    height: TUILE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.pastille,
  },
  titre: { flex: 1 },
  juste: {
    minHeight: HAUTEURS_V2.pastille + 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.rond,
  },
});

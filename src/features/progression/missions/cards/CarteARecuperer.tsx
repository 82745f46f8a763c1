import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { CarteOr } from '#/features/progression/kit/cards';
import { goldHairline } from '#/features/progression/kit/gold';
import { ROW_TEXTS } from '#/features/progression/kit/listRow';
import { PastilleXp } from '#/features/progression/kit/PastilleXp';
import { xpCreditee } from '#/features/progression/levels/levelRules';
import type { Mission } from '#/features/progression/missions/missionsApi';
import { objetDeMission } from '#/features/shop/art/illustratedObjects';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { LARGER_TITLE } from './largerTitle';
import { countsOf } from './missionCounts';

interface CarteARecupererProps {
  missions: readonly Mission[];
  /** A claim is on its way. */
  enCours: boolean;
  onRecuperer: () => void;
  multiplicateur?: number;
}

export function CarteARecuperer({ missions, enCours, onRecuperer, multiplicateur = 1 }: CarteARecupererProps) {
  const { t } = useTranslation();
  const { or, texteSecondaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const total = missions.reduce((sum, { reward }) => sum + xpCreditee(reward, multiplicateur), 0);
  const pillOf = ({ reward }: Mission) => (
    <PastilleXp
      libelle={t('refonte.missions.plusXp', { n: formatNombre(xpCreditee(reward, multiplicateur)) })}
      style={isStacked ? styles.pillBelow : styles.pillBeside}
    />
  );
  return (
    <CarteOr style={styles.card} testID="missions-a-recuperer">
      {missions.map((mission, index) => (
        <View
          key={mission.id}
          style={[styles.row, index > 0 && goldHairline(or)]}
          testID={`missions-a-recuperer-${mission.id}`}
        >
          <ObjetIllustre objet={objetDeMission(mission.action)} taille={52} />
          <View style={ROW_TEXTS}>
            <TexteV2 numberOfLines={isStacked ? undefined : 2} style={LARGER_TITLE} typo="titreCarte">
              {mission.title}
            </TexteV2>
            <TexteV2 couleur={texteSecondaire} typo="meta">
              {t('refonteV2.progression.terminee', countsOf(mission))}
            </TexteV2>
            {isStacked ? pillOf(mission) : null}
          </View>
          {isStacked ? null : pillOf(mission)}
        </View>
      ))}
      <BoutonV2
        chargement={enCours}
        libelle={t(missions.length > 1 ? 'refonte.missions.toutRecuperer' : 'refonte.missions.recuperer', {
          n: formatNombre(total),
        })}
        onPress={onRecuperer}
        pleineLargeur
        taille="feuille"
        testID="missions-recuperer"
        variante="principal"
      />
    </CarteOr>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: ESPACES_V2.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, paddingVertical: ESPACES_V2.ml },
  pillBeside: { alignSelf: 'center' },
  pillBelow: { marginTop: ESPACES_V2.xs },
});

import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { formatJour } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';
import type { ExclusionDuration } from '#/features/responsible/gamblingRecords';
import { DUREES_EXCLUSION, type ExclusionChoice, finDExclusion } from '#/features/responsible/gamblingRules';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Registre } from '#/ui/controls/Registre';
import { RangeeRadio } from '#/ui/settingsKit/rows/RangeeRadio';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { SheetText, sheetStyles } from './SheetText';

interface FeuilleExclusionProps {
  visible: boolean;
  dureeInitiale: ExclusionDuration | null;
  durees?: readonly ExclusionChoice[];
  enCours: boolean;
  onDemander: (duration: ExclusionDuration) => void;
  onClose: () => void;
  apresDescente?: () => void;
}

const ACTION = { pleineLargeur: true, taille: 'feuille', variante: 'encre' } as const;

function Confirmation({ end }: { end: number | null }) {
  const { t } = useTranslation();
  const date = end === null ? null : formatJour(new Date(end).toISOString());
  return (
    <View style={sheetStyles.body}>
      <SheetText testID="exclusion-avertissement">
        {date
          ? t('refonteV2.jeuConfid.exclusionConfirmTexte', { date })
          : t('refonte.jeuResponsable.exclusionConfirmDefinitive')}
      </SheetText>
      <Registre
        lignes={[
          { libelle: t('refonteV2.jeuConfid.debut'), valeur: t('refonteV2.jeuConfid.aujourdhui') },
          { libelle: t('refonteV2.jeuConfid.fin'), valeur: date ?? t('refonteV2.jeuConfid.finJamais') },
          { libelle: t('refonteV2.jeuConfid.tonSolde'), valeur: t('refonteV2.jeuConfid.soldeReste') },
        ]}
        style={sheetStyles.inset}
      />
    </View>
  );
}

/** Two steps, since there is no way back: the duration, then what it means. */
export function FeuilleExclusion(props: FeuilleExclusionProps) {
  const { dureeInitiale, durees = DUREES_EXCLUSION, enCours, onDemander, ...sheet } = props;
  const { t } = useTranslation();
  const [duration, setDuration] = useState(dureeInitiale);
  /** When the member went on to the confirmation; null while they choose. */
  const [askedAt, setAskedAt] = useState<number | null>(null);
  const chosen = DUREES_EXCLUSION.find(({ valeur }) => valeur === duration);
  const duree = chosen ? t(chosen.cle) : '';

  if (chosen && askedAt !== null) {
    const end = finDExclusion(chosen.valeur, askedAt);
    return (
      <FeuilleV2
        {...sheet}
        hauteur={0.9}
        onRetour={() => setAskedAt(null)}
        page="confirmation"
        piedFixe={
          <BoutonV2
            {...ACTION}
            chargement={enCours}
            desactive={enCours}
            libelle={t('refonte.jeuResponsable.exclusionConfirmAction')}
            onPress={() => onDemander(chosen.valeur)}
            testID="exclusion-confirmer"
          />
        }
        titre={
          end === null
            ? t('refonteV2.jeuConfid.exclusionDefinitiveTitre')
            : t('refonte.jeuResponsable.exclusionConfirmTitre', { duree })
        }
      >
        <Confirmation end={end} />
      </FeuilleV2>
    );
  }
  return (
    <FeuilleV2
      {...sheet}
      hauteur={0.9}
      page="choix"
      piedFixe={
        <BoutonV2
          {...ACTION}
          desactive={!chosen || enCours}
          libelle={
            chosen ? t('refonte.jeuResponsable.demanderDuree', { duree }) : t('refonte.jeuResponsable.choisirDuree')
          }
          onPress={() => setAskedAt(serverNow())}
          testID="exclusion-demander"
        />
      }
      titre={t('refonte.jeuResponsable.exclusion')}
    >
      <View style={sheetStyles.body}>
        <SheetText>{t('refonte.jeuResponsable.exclusionExplication')}</SheetText>
        <View accessibilityRole="radiogroup">
          <GroupeRangees dansFeuille>
            {durees.map(({ valeur, cle }) => (
              <RangeeRadio
                choisi={valeur === duration}
                key={valeur}
                libelle={t(cle)}
                onPress={() => setDuration(valeur)}
                testID={`exclusion-${valeur}`}
              />
            ))}
          </GroupeRangees>
        </View>
      </View>
    </FeuilleV2>
  );
}

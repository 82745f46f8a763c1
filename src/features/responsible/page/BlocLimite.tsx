import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { spokenRow } from '#/ui/settingsKit/rows/RowFrame';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface BlocLimiteProps {
  champ: string;
  titre: string;
  aide?: string | undefined;
  /** Null without a limit. */
  centimes: number | null;
  /** The change that waits, in words. */
  attente?: string | undefined;
  /** How much of the limit is used, from 0 to 1. */
  part: number | null;
  libelleBarre?: string | undefined;
  /** The limits are still loading. */
  enRoute: boolean;
  premiere?: boolean;
  onModifier: () => void;
}

function BarrePertes({ part, libelle }: { part: number; libelle: string }) {
  const { texte, piste } = useRefonteV2();
  return (
    <View
      accessibilityLabel={libelle}
      accessibilityRole="progressbar"
      accessible
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={Math.round(part * 100)}
      style={styles.bar}
      testID="limite-pertes-barre"
    >
      {part > 0 ? <View style={[styles.segment, { flex: part, backgroundColor: texte }]} /> : null}
      {part < 1 ? <View style={[styles.segment, { flex: 1 - part, backgroundColor: piste }]} /> : null}
    </View>
  );
}

function Amount({ centimes }: { centimes: number | null }) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  if (centimes === null) {
    return (
      <TexteV2 couleur={texteSecondaire} typo="corpsFort">
        {t('refonte.jeuResponsable.aucune')}
      </TexteV2>
    );
  }
  return (
    <View style={styles.amount}>
      <TexteV2 typo="montant">{formatZuv(centimes, { unite: false })}</TexteV2>
      <TexteV2 couleur={texteTertiaire} typo="uniteSerree">
        {t('currency.zuv')}
      </TexteV2>
    </View>
  );
}

export function BlocLimite(props: BlocLimiteProps) {
  const { champ, titre, aide, centimes, attente, part, libelleBarre = '', enRoute, premiere = false } = props;
  const { t } = useTranslation();
  const set = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const amount = centimes === null ? t('refonte.jeuResponsable.aucune') : formatZuv(centimes);
  return (
    <View style={[styles.block, !premiere && filet(set.filet, 'haut')]} testID={`limite-${champ}`}>
      <View style={[styles.head, !isStacked && styles.headInRow]}>
        <View
          accessibilityLabel={spokenRow(titre, aide, enRoute ? undefined : amount, attente)}
          accessible={!enRoute}
          role="group"
          style={!isStacked && styles.texts}
        >
          <TexteV2 typo="titreCarte">{titre}</TexteV2>
          {aide ? (
            <TexteV2 couleur={set.texteTertiaire} typo="meta">
              {aide}
            </TexteV2>
          ) : null}
        </View>
        <BoutonV2
          accessibilityLabel={t('refonteV2.jeuConfid.modifierA11y', { limite: titre })}
          desactive={enRoute}
          libelle={t('common.edit')}
          onPress={props.onModifier}
          taille="petit"
          testID={`limite-${champ}-modifier`}
          variante="neutre"
        />
      </View>
      <View aria-hidden style={styles.value}>
        {enRoute ? (
          <SqueletteV2 hauteur={22} largeur={120} rayon={RAYONS_V2.pastille} />
        ) : (
          <Amount centimes={centimes} />
        )}
        {attente ? (
          <TexteV2 couleur={set.texteTertiaire} typo="meta">
            {attente}
          </TexteV2>
        ) : null}
      </View>
      {part === null ? null : <BarrePertes libelle={libelleBarre} part={part} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: ESPACES_V2.m, paddingVertical: ESPACES_V2.l },
  head: { alignItems: 'flex-start', gap: ESPACES_V2.ml },
  headInRow: { flexDirection: 'row' },
  texts: { flex: 1, minWidth: 0 },
  value: { gap: ESPACES_V2.micro },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.xs },
  bar: { flexDirection: 'row', gap: 2, height: 6 },
  segment: { borderRadius: 3 },
});

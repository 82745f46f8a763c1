import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { formatDuree } from '#/core/format/dates';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { ResultatPourMoi } from '#/features/betting/rules/position';
import { Bloc } from '#/features/event-detail/shared/Bloc';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { phraseDesRendus } from './pots';

interface ResultatPourMoiBlocProps {
  resultat: ResultatPourMoi;
  /** Stakes that were lost. Said beside a win, to a member who stood on both sides. */
  perdu?: number;
  /** Stakes that found no opponent. Said beside a win and a loss. */
  rendu?: number;
  /** Milliseconds in which a lost result can still be disputed. */
  resteAContester?: number | null;
  onPartager: () => void;
  onContester: () => void;
}

function contenu({ resultat, resteAContester, onPartager, onContester }: ResultatPourMoiBlocProps, t: TFunction) {
  if (resultat.type === 'gagne') {
    return {
      titre: t('refonte.detail.tuAsGagne'),
      montant: resultat.net,
      texte: t('refonte.detail.verseSurTonSolde'),
      action: { libelle: t('refonte.detail.partagerMonGain'), onPress: onPartager },
    };
  }
  if (resultat.type === 'rendu') {
    return {
      titre: t('refonte.detail.teSontRendus'),
      montant: resultat.montant,
      texte: phraseDesRendus(resultat, t),
      action: null,
    };
  }
  const duree = resteAContester == null ? null : formatDuree(resteAContester);
  return {
    titre: t('refonte.detail.tuAsPerdu'),
    montant: -resultat.montant,
    texte: t('refonte.detail.perduTexte'),
    action: duree === null ? null : { libelle: t('refonte.detail.contesterEncore', { duree }), onPress: onContester },
  };
}

/** How the event ended for the member. */
export function ResultatPourMoiBloc(props: ResultatPourMoiBlocProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { type } = props.resultat;
  const { titre, montant, texte, action } = contenu(props, t);
  return (
    <Bloc style={styles.bloc} testID={`event-detail-${type}`}>
      <View style={styles.tete}>
        <TexteV2 accessibilityRole="header" style={styles.titre} typo="titreSection">
          {titre}
        </TexteV2>
        {montant === null ? null : (
          <TexteV2 couleur={type === 'gagne' ? p.vertTexte : p.texte} typo="montant">
            {formatZuv(montant, { signe: true })}
          </TexteV2>
        )}
      </View>
      <TexteV2 couleur={p.texteSecondaire} typo="corps">
        {texte}
      </TexteV2>
      {type === 'gagne' && props.perdu ? (
        <TexteV2 couleur={p.texteSecondaire} typo="corps">
          {t('refonte.detail.perduAilleurs', { montant: formatZuv(props.perdu) })}
        </TexteV2>
      ) : null}
      {type !== 'rendu' && props.rendu ? (
        <TexteV2 couleur={p.texteSecondaire} typo="corps">
          {t('refonte.detail.renduAussi', { montant: formatZuv(props.rendu) })}
        </TexteV2>
      ) : null}
      {action ? <BoutonV2 {...action} pleineLargeur style={styles.action} taille="grand" /> : null}
    </Bloc>
  );
}

const styles = StyleSheet.create({
  bloc: { marginTop: ESPACES_V2.xl, gap: ESPACES_V2.s },
  tete: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.ml,
  },
  titre: { flexGrow: 1, flexShrink: 1 },
  action: { marginTop: ESPACES_V2.m },
});

import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { PileV2 } from '#/features/events/cards/PileV2';
import type { Event } from '#/features/events/event';
import { parieurs } from '#/features/events/model/bettors';
import { POINT } from '#/ui/text/LigneMeta';
import { MARQUE_GRAS, TexteAvecGras } from '#/ui/text/TexteAvecGras';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface LigneSocialeProps {
  event: Event;
  /** Its place among the trending events, from 0. */
  rang?: number;
  parisDuJour?: number;
}

const PREMIERS = 3;

export const aUneLigneSociale = ({ event, rang, parisDuJour = 0 }: LigneSocialeProps) =>
  (rang !== undefined && rang < PREMIERS && parisDuJour > 0) ||
  Boolean(event.recentBettors?.some(({ username }) => username));

/** Who has bet already, or that many do today. */
export const LigneSociale = memo(function LigneSociale({ event, rang, parisDuJour = 0 }: LigneSocialeProps) {
  const { t } = useTranslation();
  const { carte } = useRefonteV2();
  const lignes = useTexteTresGrand() ? undefined : 1;
  const enTendance = rang !== undefined && rang < PREMIERS && parisDuJour > 0;
  const nommes = enTendance ? [] : (event.recentBettors ?? []).filter(({ username }) => username);
  const gras = enTendance ? t('refonte.accueil.tendance') : nommes[0]?.username;
  if (!gras) return null;
  const autres = Math.max(0, parieurs(event) - 1);
  const phrase = () => {
    if (enTendance) return MARQUE_GRAS + POINT + t('refonte.accueil.parisAujourdhui', { count: parisDuJour });
    return autres > 0
      ? t('refonte.accueil.etAutresOntParie', { nom: MARQUE_GRAS, count: autres })
      : t('refonte.accueil.aParie', { nom: MARQUE_GRAS });
  };
  return (
    <View style={styles.ligne}>
      {enTendance ? null : (
        <PileV2
          anneau={carte}
          joueurs={nommes.map(({ id, username, avatarUrl }) => ({ id, pseudo: username, photoUrl: avatarUrl }))}
        />
      )}
      <TexteAvecGras gras={gras} numberOfLines={lignes} style={styles.texte} texte={phrase()} />
    </View>
  );
});

const styles = StyleSheet.create({
  ligne: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  texte: { flexShrink: 1 },
});

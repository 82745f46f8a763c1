import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { rien } from '#/features/devtools/catalogue/exemples';
import { Caption } from '#/features/devtools/DevPage';
import { EmptyState } from '#/features/devtools/EmptyState';
import { Text } from '#/ui/text/Text';
import { gainPastille, neutralPastille } from './glyphs';
import { Badge, Row, Shape } from './Planche';

const { pill, inner, action, bar } = radiusV2;

export function Outcome() {
  const { surfaceElevated, accent } = useV2Palette();
  return (
    <>
      <Row backgroundColor={surfaceElevated} borderRadius={action} height={48} paddingLeft={spacing.md}>
        <Text style={{ flex: 1 }}>Oui</Text>
        <Shape width={92}>
          <Text variant="h3">62 %</Text>
        </Shape>
      </Row>
      <Shape alignSelf="flex-start" borderRadius={pill} fill={accent.fill} height={32} paddingHorizontal={spacing.md}>
        <Text color={accent.onFill} variant="bodySmall">
          Ton pari : 2 000 ZUV
        </Text>
      </Shape>
    </>
  );
}

const MOVEMENTS = [
  { glyph: '🏆', line: 'Gain recu · 14:32', amount: '+12 500', isGain: true },
  { glyph: '🎯', line: 'Mise engagee · 11:08', amount: '−5 000', isGain: false },
];

export function Money() {
  const palette = useV2Palette();
  const gain = gainPastille(palette);
  return (
    <>
      <Row alignItems="baseline">
        <Text variant="h1">48 250</Text>
        <Caption text="ZUV" />
      </Row>
      <Shape
        alignSelf="flex-start"
        borderRadius={pill}
        fill={gain.background}
        height={26}
        paddingHorizontal={spacing.md}
      >
        <Text color={gain.glyph} variant="captionSmall">
          +7 500 cette semaine
        </Text>
      </Shape>
      {MOVEMENTS.map(({ glyph, line, amount, isGain }) => {
        const dot = isGain ? gain : neutralPastille(palette);
        return (
          <Row height={54} key={line}>
            <Shape borderRadius={pill} fill={dot.background} height={34} width={34}>
              <Text>{glyph}</Text>
            </Shape>
            <Text style={{ flex: 1 }} variant="bodySmall">
              {line}
            </Text>
            <Text color={dot.glyph}>{amount}</Text>
          </Row>
        );
      })}
    </>
  );
}

const STATUSES = [
  { initial: 'V', name: 'Toi', ring: 'none' },
  { initial: 'A', name: 'Awa', ring: 'new' },
  { initial: 'M', name: 'Malo', ring: 'seen' },
] as const;

export function People() {
  const { surfaceElevated, accent, gauge } = useV2Palette();
  const rings = { none: 'transparent', new: accent.text, seen: gauge.trackStrong };
  return (
    <>
      <Row>
        {STATUSES.map(({ initial, name, ring }) => (
          <Shape gap={spacing.xs} key={name} width={62}>
            <Shape borderRadius={pill} fill={rings[ring]} height={54} padding={2} width={54}>
              <Shape alignSelf="stretch" borderRadius={pill} fill={surfaceElevated} flex={1}>
                <Text>{initial}</Text>
              </Shape>
            </Shape>
            <Text variant="captionSmall">{name}</Text>
          </Shape>
        ))}
      </Row>
      <Row>
        <Shape borderRadius={pill} fill={surfaceElevated} height={44} width={44}>
          <Text>A</Text>
        </Shape>
        <Shape alignItems="flex-start" flex={1}>
          <Text>Awa</Text>
          <Caption text="Tu prends l’autre camp ?" />
        </Shape>
        <Shape alignItems="flex-end" gap={spacing.xs}>
          <Caption text="14:32" />
          <Badge text="2" />
        </Shape>
      </Row>
    </>
  );
}

export function Duel() {
  const { surfaceElevated, accent, matching, semantic } = useV2Palette();
  return (
    <>
      <Shape alignItems="stretch" borderRadius={inner} fill={surfaceElevated} overflow="hidden">
        <Row alignItems="stretch" gap={0} height={46}>
          <Shape fill={accent.tint} flex={1}>
            <Text>Toi · Oui</Text>
          </Shape>
          <Shape flex={1}>
            <Text>Malo · Non</Text>
          </Shape>
        </Row>
        <Row justifyContent="space-between" padding={spacing.md}>
          <Caption text="Pot" />
          <Text variant="bodySmall">10 000 ZUV</Text>
        </Row>
      </Shape>
      <Row gap={3}>
        <Shape borderRadius={bar} fill={matching.p2p} flex={5} height={8} />
        <Shape borderRadius={bar} fill={matching.cascade} flex={3} height={8} />
        <Shape borderRadius={bar} fill={matching.pending} flex={2} height={8} />
      </Row>
      <Shape borderRadius={action} fill={semantic.lossTint} height={44}>
        <Text>Annuler le pari</Text>
      </Shape>
    </>
  );
}

export const Empty = () => (
  <EmptyState
    actionLabel="Voir les événements"
    description="Tes paris restent ici jusqu’au résultat."
    icon="receipt"
    onAction={rien}
    title="Aucun pari en jeu"
  />
);

import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { rien } from '#/features/devtools/catalogue/exemples';
import { Icon } from '#/ui/icon/Icon';
import { Button } from '#/ui/legacy/Button';
import { Text } from '#/ui/text/Text';
import { CATEGORY_GLYPH, MENU_GLYPH, neutralPastille } from './glyphs';
import { Badge, Row, Shape, Swatch } from './Planche';

export function Colours() {
  const { canvas, surface, surfaceElevated, text, accent, semantic } = useV2Palette();
  const swatches = { canvas, surface, surfaceElevated, text: text.primary, accent: accent.fill, ...semantic };
  return (
    <Row flexWrap="wrap">
      {Object.entries(swatches).map(([label, value]) => (
        <Swatch key={label} label={label} value={value} />
      ))}
    </Row>
  );
}

const TABS = ['home', 'people', 'trophy', 'wallet', 'person'];

export function TabBar() {
  const { navBar, text } = useV2Palette();
  return (
    <Row backgroundColor={navBar} borderRadius={radiusV2.inner} gap={0} height={64}>
      {TABS.map((icon, index) => (
        <Shape flex={1} flexDirection="row" height={32} key={icon}>
          <Icon color={index === 0 ? text.primary : text.tertiary} name={icon} size={22} />
          {icon === 'people' ? <Badge text="3" /> : null}
        </Shape>
      ))}
    </Row>
  );
}

export const Buttons = () => (
  <>
    <Button onPress={rien} title="Miser 2 000 ZUV" />
    <Button onPress={rien} title="Voir mes paris" variant="secondary" />
    <Button disabled onPress={rien} title="Paris fermés" />
  </>
);

function GlyphChips({ glyphs }: { glyphs: Record<string, string> }) {
  const { background, glyph: ink } = neutralPastille(useV2Palette());
  return (
    <Row flexWrap="wrap">
      {Object.entries(glyphs).map(([name, glyph]) => (
        <Shape borderRadius={radiusV2.chip} fill={background} key={name} padding={spacing.sm}>
          <Text color={ink} variant="captionSmall">{`${glyph} ${name}`}</Text>
        </Shape>
      ))}
    </Row>
  );
}

export const CategoryGlyphs = () => <GlyphChips glyphs={CATEGORY_GLYPH} />;
export const MenuGlyphs = () => <GlyphChips glyphs={MENU_GLYPH} />;

const RADII = ['badge', 'chip', 'action', 'group', 'sheet'] as const;

export function Radii() {
  const { gauge } = useV2Palette();
  return (
    <Row flexWrap="wrap">
      {RADII.map((name) => (
        <Shape gap={spacing.xs} key={name} width={56}>
          <Shape borderRadius={radiusV2[name]} fill={gauge.track} height={44} width={44} />
          <Text variant="captionSmall">{name}</Text>
        </Shape>
      ))}
    </Row>
  );
}

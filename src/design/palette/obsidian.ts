/*
 * Holds the colour palettes from which the themes are built. The dark one fixes the shape, the
 * light one fills it, and each has a contrast variant that spreads it and replaces some values.
 * Three functions then move the surfaces for regions of the app, and the constants at the end
 * apply them once, at load. Spreads are shallow: groups that a variant doesn't replace are the
 * same objects as in its base, so changing one in place would show in several palettes.
 */
import { onPhoto, overlay } from './onPhoto';

export * from './onPhoto';

/**
 * Several values repeat on purpose of the scale: the sheet's canvas, surface and elevated equal
 * `surface`, `surfaceElevated` and `surfacePressed`, and `matching.pending` equals `gauge.track`.
 * They are separate literals, so moving one doesn't move its twin.
 */
export const obsidienneDark = {
  canvas: '#000000',
  surface: '#161719',
  surfaceElevated: '#1D1F22',
  surfacePressed: '#26282A',
  field: '#1D1F22',
  fieldOnCanvas: '#161719',
  elevatedOnCanvas: '#1D1F22',
  sheet: { canvas: '#161719', surface: '#1D1F22', elevated: '#26282A', handle: 'rgba(156,163,171,0.38)' },
  navBar: '#0C0D0E',
  deck: { layer1: '#191A1C', layer2: '#121315' },
  text: { primary: '#FFFFFF', secondary: '#BCC3CC', tertiary: '#AEB6C1' },
  accent: {
    fill: '#0F6B4F',
    fillPressed: '#0B5640',
    onFill: '#FFFFFF',
    text: '#10B981',
    tint: 'rgba(15,107,79,0.16)',
    tintSoft: 'rgba(15,107,79,0.14)',
    selection: '#14342C',
    tintSolid: '#15312A',
    tintInset: 'rgba(12,13,14,0.40)',
  },
  semantic: { gain: '#10B981', loss: '#8E3B47', lossTint: 'rgba(142,59,71,0.16)', lossText: '#CF6470' },
  gauge: { track: '#2A2D31', trackStrong: '#3A3D41' },
  inert: '#6B6F74',
  separator: '#3C3F44',
  matching: { p2p: '#0F6B4F', cascade: '#3E8E71', pending: '#2A2D31' },
  onPhoto,
  overlay,
  origin: { community: '#587BE4', league: '#58E47A', challenge: '#E458B5' },
  chatOwn: {
    fill: '#2D4D44',
    onFill: '#E1F4EE',
    onFillMuted: 'rgba(225,244,238,0.83)',
    quote: '#3F5E55',
    nested: '#192A25',
  },
  chatPeer: {
    fill: '#212427',
    onFill: '#FFFFFF',
    onFillMuted: 'rgba(255,255,255,0.62)',
    quote: '#313336',
    nested: '#2C2F33',
  },
  chatMuted: { fill: '#141618', onFill: '#AEB6C1' },
  betState: { wait: '#E48258', partial: '#99E458', matched: '#5899E4', pool: '#587BE4' },
  skeleton: { base: '#1D1F22', highlight: '#26282A' },
};
/**
 * Taken from the dark palette, whose colours widen to plain strings: other palettes must have the
 * same keys but may hold other values.
 */
export type ObsidianPalette = typeof obsidienneDark;

/**
 * Here `surfaceElevated` and `field` equal the canvas, #F6F7F9, and would vanish on it. That is
 * why `elevatedOnCanvas` is darker, #EAECEF, and `fieldOnCanvas` is white. `onPhoto` and `overlay`
 * are the same objects as in the dark palette, since they don't depend on the theme.
 */
export const obsidienneLight: ObsidianPalette = {
  canvas: '#F6F7F9',
  surface: '#FFFFFF',
  surfaceElevated: '#F6F7F9',
  surfacePressed: '#EAECEF',
  field: '#F6F7F9',
  fieldOnCanvas: '#FFFFFF',
  elevatedOnCanvas: '#EAECEF',
  sheet: { canvas: '#FFFFFF', surface: '#F4F5F7', elevated: '#FFFFFF', handle: 'rgba(95,100,109,0.38)' },
  navBar: '#FFFFFF',
  deck: { layer1: '#EDEFF1', layer2: '#E4E7EA' },
  text: { primary: '#0C0D0F', secondary: '#2B2F35', tertiary: '#3E434A' },
  accent: {
    fill: '#0F6B4F',
    fillPressed: '#0B5640',
    onFill: '#FFFFFF',
    text: '#0F6B4F',
    tint: 'rgba(15,107,79,0.16)',
    tintSoft: 'rgba(15,107,79,0.14)',
    selection: '#DDEAE6',
    tintSolid: '#D9F4EB',
    tintInset: '#EEF9F4',
  },
  semantic: { gain: '#0F6B4F', loss: '#8E3B47', lossTint: 'rgba(142,59,71,0.10)', lossText: '#8E3B47' },
  gauge: { track: '#DDE0E4', trackStrong: '#A8ADB4' },
  inert: '#A8ADB4',
  separator: '#C8CBD0',
  matching: { p2p: '#0F6B4F', cascade: '#3E8E71', pending: '#DDE0E4' },
  onPhoto,
  overlay,
  origin: { community: '#232FA9', league: '#23A946', challenge: '#A9237D' },
  chatOwn: {
    fill: '#D2EFE6',
    onFill: '#0B3D2E',
    onFillMuted: 'rgba(11,61,46,0.83)',
    quote: '#C2E1D7',
    nested: '#E6F6F1',
  },
  chatPeer: { fill: '#FFFFFF', onFill: '#0C0D0F', onFillMuted: '#3E434A', quote: '#F3F3F3', nested: '#F6F7F9' },
  chatMuted: { fill: '#EDEFF2', onFill: '#3E434A' },
  betState: { wait: '#A94C23', partial: '#62A923', matched: '#2362A9', pool: '#232FA9' },
  skeleton: { base: '#EAECEF', highlight: '#F6F7F9' },
};

/**
 * Each nested group spreads its own base first, because the outer spread alone would let a partial
 * group replace the whole one. Canvas, `navBar` and `deck.layer2` stay as they were: surfaces gain
 * contrast by growing lighter above them.
 */
export const obsidienneDarkContraste: ObsidianPalette = {
  ...obsidienneDark,
  surface: '#222325',
  surfaceElevated: '#3B3D40',
  surfacePressed: '#424446',
  field: '#3B3D40',
  fieldOnCanvas: '#222325',
  elevatedOnCanvas: '#3B3D40',
  sheet: {
    ...obsidienneDark.sheet,
    canvas: '#222325',
    surface: '#3B3D40',
    elevated: '#424446',
    handle: 'rgba(201,208,218,0.5)',
  },
  deck: { ...obsidienneDark.deck, layer1: '#2A2B2D' },
  text: { ...obsidienneDark.text, secondary: '#DFE3E8', tertiary: '#C9D0DA' },
  accent: { ...obsidienneDark.accent, fill: '#117B5B', fillPressed: '#0D664C', text: '#12D091', selection: '#1C493D' },
  semantic: { ...obsidienneDark.semantic, gain: '#12D091', lossText: '#E4A8AF' },
  gauge: { ...obsidienneDark.gauge, track: '#3D4044', trackStrong: '#4E5155' },
  separator: '#74777C',
  matching: { ...obsidienneDark.matching, p2p: '#117B5B', cascade: '#7CC6AB', pending: '#3D4044' },
  chatMuted: { ...obsidienneDark.chatMuted, onFill: '#C9D0DA' },
  skeleton: { ...obsidienneDark.skeleton, base: '#3B3D40', highlight: '#424446' },
};

/**
 * The white surface stays and the canvas darkens from #F6F7F9 to #E0E1E3, the reverse of the dark
 * variant, where the surfaces move. `fieldOnCanvas` is inherited, white like the surface.
 */
export const obsidienneLightContraste: ObsidianPalette = {
  ...obsidienneLight,
  canvas: '#E0E1E3',
  surfaceElevated: '#E0E1E3',
  surfacePressed: '#D5D7DA',
  field: '#E0E1E3',
  elevatedOnCanvas: '#D5D7DA',
  sheet: { ...obsidienneLight.sheet, surface: '#E0E1E3', handle: 'rgba(46,52,61,0.55)' },
  text: { ...obsidienneLight.text, secondary: '#1E2329', tertiary: '#2E343D' },
  accent: { ...obsidienneLight.accent, fill: '#0A4533', fillPressed: '#062E22', text: '#0A4533', selection: '#BCD5CD' },
  semantic: { ...obsidienneLight.semantic, gain: '#0A4533', loss: '#76313B', lossText: '#76313B' },
  gauge: { ...obsidienneLight.gauge, track: '#D0D3D7', trackStrong: '#90959C' },
  inert: '#90959C',
  separator: '#7D8085',
  matching: { ...obsidienneLight.matching, p2p: '#0A4533', cascade: '#234F3F', pending: '#D0D3D7' },
  chatPeer: { ...obsidienneLight.chatPeer, onFillMuted: '#2E343D' },
  chatMuted: { ...obsidienneLight.chatMuted, onFill: '#2E343D' },
  skeleton: { ...obsidienneLight.skeleton, base: '#D5D7DA', highlight: '#E0E1E3' },
};

/**
 * Read from the plain light palette, so it remains #F6F7F9 even where the contrast palette uses
 * #E0E1E3.
 */
export const CANVAS_CLAIR_NATIF = obsidienneLight.canvas;

/** The grey social page. */
export const versSocial = (p: ObsidianPalette): ObsidianPalette => ({
  ...p,
  canvas: p.navBar,
  surface: p.deck.layer1,
  field: p.surfaceElevated,
  fieldOnCanvas: p.surface,
  elevatedOnCanvas: p.surfaceElevated,
});

/** The wall of the social page. */
export const versMur = (p: ObsidianPalette): ObsidianPalette => ({ ...p, canvas: p.deck.layer2 });

/** The white home page. */
export const versAccueil = (p: ObsidianPalette): ObsidianPalette => ({
  ...p,
  canvas: p.surface,
  surface: p.surfaceElevated,
  surfaceElevated: p.surface,
  field: p.surface,
  fieldOnCanvas: p.surfaceElevated,
});

/**
 * Canvas becomes #0C0D0E from `navBar` and surface #191A1C from the deck, while `fieldOnCanvas`
 * keeps the former surface, #161719.
 */
export const obsidienneDarkGris = versSocial(obsidienneDark);
/**
 * Built on the social palette, not on the base one: its canvas becomes #121315 and its surface
 * stays #191A1C. From the base, the surface would be #161719.
 */
export const obsidienneDarkMur = versMur(obsidienneDarkGris);
/**
 * Swaps canvas and surface: the page is white and its cards #F6F7F9. Applying the swap a second
 * time would turn them back, so it must start from a palette that hasn't had it.
 */
export const obsidienneLightAccueil = versAccueil(obsidienneLight);
/**
 * The canvas is still #0C0D0E, since the contrast palette inherits `navBar`, but the surface rises
 * to #2A2B2D.
 */
export const obsidienneDarkGrisContraste = versSocial(obsidienneDarkContraste);
export const obsidienneDarkMurContraste = versMur(obsidienneDarkGrisContraste);
/**
 * Cards are #E0E1E3 on white here, and `elevatedOnCanvas` keeps the contrast value #D5D7DA, which
 * the swap leaves alone.
 */
export const obsidienneLightAccueilContraste = versAccueil(obsidienneLightContraste);

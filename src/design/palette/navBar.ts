/**
 * Describes the colours of the navigation bar and gives one set for each pairing of theme and
 * contrast. The contrast sets are spread from the plain ones, so a change to a plain surface or
 * badge reaches them as well.
 */
export interface NavBarColors {
  surface: string;
  pill: string;
  iconActive: string;
  icon: string;
  badge: string;
  onBadge: string;
  /** Without a colour the bar draws no shadow. */
  ombre: string | null;
}

export const NAV_BAR_DARK: NavBarColors = {
  surface: '#161719',
  pill: '#0F3B2C',
  iconActive: '#4FD6A1',
  icon: '#E8ECF0',
  badge: '#22B07D',
  onBadge: '#04140D',
  ombre: null,
};

export const NAV_BAR_LIGHT: NavBarColors = {
  surface: '#FFFFFF',
  pill: '#E1F0EA',
  iconActive: '#0F6B4F',
  icon: '#0F172A',
  badge: '#0F6B4F',
  onBadge: '#FFFFFF',
  ombre: '#2D3648',
};

/**
 * The active icon takes the colour of the resting ones, which leaves the stronger pill to mark the
 * active tab.
 */
export const NAV_BAR_DARK_CONTRASTE: NavBarColors = {
  ...NAV_BAR_DARK,
  pill: '#1D7456',
  iconActive: NAV_BAR_DARK.icon,
};

export const NAV_BAR_LIGHT_CONTRASTE: NavBarColors = {
  ...NAV_BAR_LIGHT,
  pill: '#4E9C7D',
  iconActive: NAV_BAR_LIGHT.icon,
};

export const NAV_BAR_METRICS = {
  iconSize: 26,
  rowHeight: 60,
  margeLaterale: 16,
  margeBasse: 0,
  traineVoile: 0,
  retraitPastille: 6,
};

// Every component of the first generation by one name. Files of ui import each other directly.
export { EmptyState } from '#/ui/emptyStates/EmptyState';
export { EtatDeListe } from '#/ui/emptyStates/EtatDeListe';
export { Icon } from '#/ui/icon/Icon';
export { LinkifiedText } from '#/ui/links/LinkifiedText';
export { MenuFlottant } from '#/ui/menus/MenuFlottant';
export { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
export { FAB_SIZE, SpeedDialFab } from '#/ui/speedDial/SpeedDialFab';
export { Text } from '#/ui/text/Text';
export { Touchable } from '#/ui/touch/Touchable';
export { Bascule } from './Bascule';
export { BrandMark } from './BrandMark';
export { Button } from './Button';
export { CaseACocher } from './CaseACocher';
export { CustomSlider } from './CustomSlider';
export { LoadingDots } from './LoadingDots';
export { INSET_RANGEE_AVEC_PASTILLE, RowSeparator } from './RowSeparator';
export { ScreenWrapper } from './ScreenWrapper';

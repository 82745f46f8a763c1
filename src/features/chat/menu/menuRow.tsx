import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon, type IconName } from '#/ui/icon/Icon';
import { TAILLE_ICONE_MENU } from './MenuSouleve';
import type { ActionDuMenu } from './menuTypes';

function RowIcon({ name, destructive }: { name: IconName; destructive: boolean | undefined }) {
  const { erreur, texte } = useRefonteV2();
  return <Icon color={destructive ? erreur : texte} name={name} size={TAILLE_ICONE_MENU} />;
}

/** An action of the raised menu with its icon drawn in the row's own ink. */
export const menuRow = ({ icone, ...row }: Omit<ActionDuMenu, 'icone'> & { icone: IconName }): ActionDuMenu => ({
  ...row,
  icone: <RowIcon destructive={row.destructive} name={icone} />,
});

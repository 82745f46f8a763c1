import { useTranslation } from 'react-i18next';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { RelationControl, type RelationControlProps } from './RelationControl';

interface Props extends Pick<RelationControlProps, 'onPress' | 'enCours' | 'support' | 'style' | 'testID'> {
  suivi: boolean;
  /** Once followed, a quiet check mark instead of a fill. It can still be pressed. */
  etatEnMention?: boolean;
  /** The member's name, for screen readers. */
  nom?: string;
}

const ON_OBSIDIAN = {
  open: { fond: OBSIDIENNE.texte, encre: OBSIDIENNE.surTexte },
  followed: { fond: OBSIDIENNE.translucide, encre: OBSIDIENNE.texte },
  mention: { encre: OBSIDIENNE.texteSecondaire },
};

const onPage = (set: RefonteV2Colors) => ({
  open: { fond: set.encre, encre: set.surEncre },
  followed: { fond: set.secondaire, encre: set.texteTertiaire },
  mention: { encre: set.texteSecondaire },
});

export function BoutonSuivreV2({ suivi, etatEnMention = false, nom, ...control }: Props) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  const colors = control.support === 'obsidienne' ? ON_OBSIDIAN : onPage(set);
  const settled = etatEnMention ? 'mention' : 'followed';
  const libelle = t(suivi ? 'discover.following' : 'discover.follow');
  const named = suivi ? 'refonteV2.amis.suiviNom' : 'refonteV2.amis.suivreNom';
  return (
    <RelationControl
      {...control}
      {...colors[suivi ? settled : 'open']}
      etiquette={nom ? t(named, { username: nom }) : libelle}
      indice={suivi ? t('follow.unfollow') : undefined}
      libelle={libelle}
      shape={suivi && etatEnMention ? 'mention' : 'button'}
    />
  );
}

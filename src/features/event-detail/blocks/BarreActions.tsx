import { useTranslation } from 'react-i18next';
import { aplatDeChoix, type TintValue } from '#/design/color/outcomeInks';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ActionCollee } from '#/ui/sheets/ActionCollee';
import { useTexteGrand, useTexteTresGrand } from '#/ui/text/textScale';

interface BarreActionsProps {
  peutDefier: boolean;
  /** What the outcome that the member holds is called. */
  libelleTenu?: string | null;
  couleurTenue?: TintValue | null;
  onDefier: () => void;
  onMiserPlus: () => void;
  onParier: () => void;
}

const PART_PRINCIPALE = 1.4;

export function BarreActions(props: BarreActionsProps) {
  const { peutDefier, libelleTenu, couleurTenue, onDefier, onMiserPlus, onParier } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const enPile = useTexteTresGrand();
  const fond = libelleTenu ? aplatDeChoix(couleurTenue, p) : null;
  const partDuDefi = useTexteGrand() ? PART_PRINCIPALE : 1;
  const place = (part: number) => (enPile ? { pleineLargeur: true } : { part });

  const defier = peutDefier ? (
    <BoutonV2
      {...place(partDuDefi)}
      key="defier"
      libelle={t('refonte.detail.defierUnAmi')}
      onPress={onDefier}
      // Its label fills the smaller part on a narrow phone.
      serre
      taille="grand"
      testID="event-detail-defier"
    />
  ) : null;
  const parier = (
    <BoutonV2
      {...place(PART_PRINCIPALE)}
      {...(fond && { aplat: { fond, encre: p.page } })}
      key="parier"
      libelle={libelleTenu ? t('refonte.detail.miserPlusSur', { issue: libelleTenu }) : t('refonte.detail.parier')}
      onPress={libelleTenu ? onMiserPlus : onParier}
      taille="grand"
      testID={libelleTenu ? 'event-detail-miser-plus' : 'event-detail-parier'}
      variante="principal"
    />
  );
  return <ActionCollee enPile={enPile}>{enPile ? [parier, defier] : [defier, parier]}</ActionCollee>;
}

export interface ChoixDeRepublicationProps {
  visible: boolean;
  onClose: () => void;
  onSimpleRepost: () => void;
  /** Without it, only the plain repost is offered. */
  onQuoteRepost?: () => void;
}

/** A choice closes its sheet and acts in the same press. One that lands on a closing sheet would repost twice. */
export function repostChoices({ visible, onClose, onSimpleRepost, onQuoteRepost }: ChoixDeRepublicationProps) {
  const choisir = (action: () => void) => () => {
    if (!visible) return;
    onClose();
    action();
  };
  return { simple: choisir(onSimpleRepost), citer: onQuoteRepost && choisir(onQuoteRepost) };
}

import { TexteV2, type TexteV2Props } from '#/ui/text/TexteV2';

/** The card is scaled as a whole: its texts don't follow the system font size. */
export const TexteDeCarte = (props: TexteV2Props) => <TexteV2 numberOfLines={1} scalable={false} {...props} />;

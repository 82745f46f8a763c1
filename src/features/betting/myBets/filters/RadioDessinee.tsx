import { RadioVisuel } from '#/features/betting/steps/blocks/RadioVisuel';

/** The mark at the end of a sort. The row says by itself which one is chosen. */
export const RadioDessinee = ({ choisie }: { choisie: boolean }) => <RadioVisuel choisi={choisie} />;

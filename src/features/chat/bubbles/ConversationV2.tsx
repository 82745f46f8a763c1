import { createContext, type ReactNode, use } from 'react';

const ContexteConversationV2 = createContext(false);

/** Chooses the look of everything that is drawn in one conversation. */
export const FournisseurConversationV2 = ({ actif, children }: { actif: boolean; children?: ReactNode }) => (
  <ContexteConversationV2 value={actif}>{children}</ContexteConversationV2>
);

/** False, the earlier look, outside a conversation. */
export const useConversationV2 = () => use(ContexteConversationV2);

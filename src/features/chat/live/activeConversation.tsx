import { createContext, type ReactNode, useContext, useState } from 'react';

interface ActiveConversation {
  /** The direct chat that is on screen. */
  activeConversationId: string | null;
  setActiveConversation: (conversationId: string | null) => void;
}

const ActiveContext = createContext<ActiveConversation | null>(null);

export function ActiveConversationProvider({ children }: { children: ReactNode }) {
  const [activeConversationId, setActiveConversation] = useState<string | null>(null);
  return <ActiveContext value={{ activeConversationId, setActiveConversation }}>{children}</ActiveContext>;
}

export function useActiveConversation(): ActiveConversation {
  const active = useContext(ActiveContext);
  if (!active) throw new Error('useActiveConversation must be used within ActiveConversationProvider');
  return active;
}

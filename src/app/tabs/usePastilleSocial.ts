/** What waits for the member on the Social tab. Chats and challenges add their counts here. */
export const usePastilleSocial = () => 0;

export interface SharedContent {
  title: string;
  message: string;
  /** Stands in the message already; some systems also want it apart. */
  url?: string | undefined;
}

/** A device without a sheet of its own copies the link, and nothing shows it: the caller has to say so. */
export type ShareOutcome = 'shared' | 'dismissed' | 'copied';

export interface ShareSheet {
  /** Hands a text to whichever app the member chooses. */
  open(content: SharedContent): Promise<ShareOutcome>;
}

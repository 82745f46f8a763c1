import { Share } from 'react-native';

export interface Partage {
  titre: string;
  message: string;
  /** Stands in the message already; some systems also want it apart. */
  url?: string | undefined;
}

/** Opens the phone's own sheet. Answers whether something was shared. */
export async function ouvrirLePartage({ titre, message, url }: Partage): Promise<boolean> {
  const { action } = await Share.share({ title: titre, message, url });
  return action === Share.sharedAction;
}

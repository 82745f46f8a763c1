import { createStore, useStore } from '#/core/createStore';
import { keyValue } from '#/platform/keyValue';

const STORAGE_KEY = 'zuv:limitesMessages';
const CHANNELS = ['dm', 'group', 'eventChat', 'matchChat'] as const;

export type MessageChannel = (typeof CHANNELS)[number];
export type MessageLengthLimits = Partial<Record<MessageChannel, number>>;

export const LONGUEUR_MAX_MESSAGE_DEFAUT = 4000;

const isLimit = (value: unknown) => Number.isInteger(value) && (value as number) > 0;

/** The limits that can be used among those that the server sent. */
export function lireLimitesServies(value: unknown): MessageLengthLimits {
  const served = (value ?? {}) as Record<string, unknown>;
  return Object.fromEntries(CHANNELS.filter((name) => isLimit(served[name])).map((name) => [name, served[name]]));
}

const limits = createStore<MessageLengthLimits>({});
const areKnown = (values: MessageLengthLimits) => Object.keys(values).length > 0;

export const longueurMaxDuCanal = (values: MessageLengthLimits, channel: MessageChannel) =>
  values[channel] ?? LONGUEUR_MAX_MESSAGE_DEFAUT;

/** How many characters a message may have in this kind of chat. */
export const longueurMaxMessage = (channel: MessageChannel) => longueurMaxDuCanal(limits.read(), channel);

export const useLongueurMaxMessage = (channel: MessageChannel) => longueurMaxDuCanal(useStore(limits), channel);

export function enregistrerLimitesServies(value: unknown) {
  const served = lireLimitesServies(value);
  if (!areKnown(served)) return;
  limits.set({ ...limits.read(), ...served });
  keyValue.setItem(STORAGE_KEY, JSON.stringify(limits.read())).catch(() => {});
}

async function readStored() {
  const stored = lireLimitesServies(JSON.parse((await keyValue.getItem(STORAGE_KEY)) ?? 'null'));
  // The server may have answered before the store did.
  if (areKnown(stored) && !areKnown(limits.read())) limits.set(stored);
}

readStored().catch(() => {});

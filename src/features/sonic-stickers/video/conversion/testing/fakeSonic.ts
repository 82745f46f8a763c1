import type { ZuvSonic } from '#/native/sonic';

/** Stands in for the native module. Its files weigh what the lists say, one after the other, and then one byte. */
export function fakeSonic({ sounds = [], visuals = [] }: { sounds?: number[]; visuals?: number[] } = {}) {
  const [soundsLeft, visualsLeft] = [[...sounds], [...visuals]];
  const module: ZuvSonic = {
    extraireSon: async ({ debit }) => ({ uri: `son-${debit}`, octets: soundsLeft.shift() ?? 1 }),
    preparerTrames: async () => ({ session: 'frames' }),
    encoderVisuel: async (_session, cote, qualite) => ({ uri: `${cote}/${qualite}`, octets: visualsLeft.shift() ?? 1 }),
    libererTrames: async () => {},
    nettoyer: async () => {},
  };
  for (const name of Object.keys(module)) jest.spyOn(module, name as keyof ZuvSonic);
  return jest.mocked(module);
}

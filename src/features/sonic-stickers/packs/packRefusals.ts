import { codeErreurApi } from '#/core/api/apiErrors';
import { failedWith } from '#/features/sonic-stickers/stickerCache';
import { i18n } from '#/i18n/i18n';

const REFUSALS = new Map([
  ['pack_limit_reached', 'sonic.packs.maxPacksReached'],
  ['pack_name_invalid', 'sonic.packs.refus.nomInvalide'],
  ['pack_not_found', 'sonic.packs.goneMessage'],
  ['pack_not_editable', 'sonic.packs.notEditable'],
  ['pack_sticker_limit_reached', 'sonic.packs.maxStickersReached'],
  ['sticker_in_other_pack', 'sonic.packs.stickerInOtherPack'],
  ['sticker_not_found', 'sonic.packs.refus.stickerIntrouvable'],
  ['sticker_hidden', 'sonic.packs.refus.stickerMasque'],
  ['sticker_not_in_pack', 'sonic.packs.refus.stickerHorsPack'],
  ['pack_cover_required', 'sonic.packs.submitBlockedNoCover'],
  ['pack_empty', 'sonic.packs.submitBlockedNoSticker'],
  ['pack_not_pending_review', 'sonic.packs.refus.pasEnValidation'],
  ['pack_not_published', 'sonic.packs.refus.pasPublie'],
  ['pack_rating_own_pack', 'sonic.packs.refus.noterLeSien'],
  ['pack_not_downloaded', 'sonic.packs.refus.noterSansTelecharger'],
  ['file_required', 'sonic.packs.refus.fichierManquant'],
] as const);

const known: ReadonlyMap<string | null, ReturnType<typeof REFUSALS.get>> = REFUSALS;

/** The text that explains a refused request about a pack; null leaves it to the caller's own. */
export const cleRefusPack = (failure: unknown) => known.get(codeErreurApi(failure)) ?? null;

export const packRefusalText = (failure: unknown) => i18n.t(cleRefusPack(failure) ?? 'common.error');

/** While a pack is edited, a conflict without a code can only be its status. */
export const editorRefusalText = (failure: unknown) =>
  i18n.t(cleRefusPack(failure) ?? (failedWith(failure, [409]) ? 'sonic.packs.notEditable' : 'common.error'));

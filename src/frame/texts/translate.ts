/**
 * For texts that are put together from several: labels, buttons and tips translate by themselves what they are given whole,
 * and `StrUtil.format` its template. The pack is the engine's, so that they are never of two languages.
 */
export { setLanguagePack, translated as tran } from '#engine/text/language';

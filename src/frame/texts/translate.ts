/** The pack is the engine's, so that texts set on nodes and texts put together here are never of two languages. */
export { setLanguagePack, translated as tran } from '#engine/text/language';

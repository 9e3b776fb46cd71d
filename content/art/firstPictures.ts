const named = (folder: string, names: string) => names.split(' ').map(name => `${folder}/${name}`);

/**
 * What the login screen, its dialogs and the first tips show beside pictures of their own, and the edge of full windows
 * on wide screens. It lies in one atlas, so that they don't wait for pictures that are seen much later.
 */
export const firstPictures = [
  ...named(
    'ui/gg',
    'arrow-down button-blue-medium button-gold-large button-gold-medium check check-on check-disabled an_04_01 an_04_02',
  ),
  ...named('ui/gg', 'choice choice-list choice-row-on close field field-disabled more parrot pill attribute-power'),
  ...named('ui/gg', 'bar-blue-small bar-blue-small-fill dl_jdt dl_jdt-fill dl_jdt_bar dl_jdt_gx'),
  ...named('ui/gg', 'side-tab side-tab-on side-tab-pressed side-tab-disabled scroll-bar scroll-bar-thumb busy dot'),
  ...named('ui/jgg', 'gold-line parchment planks plaque shadow toast veil window'),
  ...named('ui/main', 'medal ship'),
  'ui/function/Notice',
  'ui/effect/spark',
];

/**
 * What a newcomer's main screen shows, and what his first tasks bring, beside pictures of its own. It lies in the main
 * screen's atlas: he has fetched that while he signed up, and the hundreds of others may come when he walks.
 */
export const mainPictures = [
  ...named('ui/function', 'Home Settings Chat Bag Email OnHook FnPreview limitTimeGift'),
  ...named('icon/item', 'gold diamond exp meat wood chest-wood coconut fish herb'),
  ...named('icon/head', 'captain rosa boatswain goldie boy girl frame-wood'),
  ...named('ui/gg', 'arrow-right badge bar-gold-small bar-gold-small-fill bar-green-small bar-green-small-fill down'),
  ...named('ui/gg', 'button-gold-small dot-call help plus-green tag-hot tick up'),
  ...named('ui/itemBox', 'chosen djk_01 djk_02 djk_05 veil zjm_05_06'),
  ...named('ui/map', 'call need-enough need-more'),
  ...named('ui/ins', 'lair way-loot'),
];

/** Parts of other drawings that no screen shows by themselves. */
export const drawnOnly = new Set(named('ui/login', 'ship wake'));

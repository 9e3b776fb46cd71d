import { askedAssets, asset, assetNames } from './ids';
import { table } from './table';

/** Endings and folders by number. Both lists only grow, at their ends. */
const types = ['', 'png', 'jpg', 'json', 'atlas', 'ani', 'ogg', 'txt', 'sk'];
const groups = [
  '',
  'icon/function',
  'icon/mainFunction',
  'icon/avatar',
  'ske/oiran',
  'icon/clothing',
  'icon/head',
  'icon/intelligence',
  'scene/intelligence',
  'icon/generalIcon',
  'icon/general',
  'icon/generalbig',
  'icon/item',
  'icon/skillicon',
  'icon/generalCute',
  'icon/generalSkin',
  'ui/function',
  'single/loginDialog',
  'ui/arena',
  'spine/buff',
  'spine/trajectory_monster',
  'spine/trajectory',
  'spine/role',
  'ui/firstCharge',
  'ui/fntipsopen',
  'ui/daily',
  'icon/generalCard',
  'icon/skill',
  'icon/guild',
  'single/ins',
  'icon/itemMin',
  'icon/title',
  'single/mount',
  'ui/pirateReport',
  'single/rank',
  'single/miniMap',
  'single/map',
  'ui/shop',
  'spine/boss',
  'spine/npc',
  'spine/monster',
  'spine/map',
  'spine/mount',
  'spine/pet',
  'ui/suit',
  'single/suit',
  'ui/talent',
  'icon/task',
  'icon/team',
  'single/treasure',
  'ui/promotion',
  'single/fntipsopen',
  'spine/general',
  'ui/main',
  // Those above are known to servers.
  'spine/hero',
  'spine/effect',
  'ui/gg',
  'single/bg',
  'ui/voyage',
  'ui/mount',
  'ui/rank',
  'ui/team',
  'ui/guild',
  'icon/letter',
];

table(
  'AssetsTypeRef',
  types.map((type, refId) => ({ refId, type })),
);
table(
  'AssetsGroupRef',
  groups.map((group, refId) => ({ refId, group })),
);

/** Shown in place of whatever is missing; the client asks for it by its number. */
asset('icon/function/test.png');

/** The rows for all files that tables have asked for: call it when no table is still to come. */
export function addAssetRows() {
  table(
    'AssetsRef',
    [...askedAssets()].map(path => {
      const [, group = '', name, type = ''] = /^(?:(.+)\/)?([^/]+?)(?:\.(\w+))?$/.exec(path) ?? [];
      if (!groups.includes(group)) throw new Error(`${path}: add the folder at the end of the groups in assets.ts`);
      return { refId: assetNames.idOf(path), group: groups.indexOf(group), name, type: types.indexOf(type) };
    }),
  );
}

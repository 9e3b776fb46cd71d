// All tables of the game. A file that gives rows needs one line here.
import type { Row, TableName } from '#frame/tables/TableRows';
import './activities/gifts';
import './activities/kinds';
import './activities/recruiting';
import './activities/voyage';
import './companions/mounts';
import './companions/pets';
import './heroes/attributes';
import './heroes/equipment';
import './heroes/fruits';
import './heroes/heroes';
import './heroes/lineUp';
import './instances/arenas';
import './instances/daily';
import './items/currencies';
import './items/gifts';
import './items/goods';
import './monsters/monsters';
import './player/conditions';
import './player/functions';
import './player/global';
import './player/levels';
import './player/looks';
import './player/popUps';
import './skills/bosses';
import './skills/buffs';
import './skills/heroes';
import './skills/monsters';
import './skills/pets';
import './skills/plays';
import './skills/shots';
import './skills/trees';
import './shops/dailyPacks';
import './shops/gifts';
import './shops/shops';
import './shops/vip';
import './styles';
import './tasks/achievements';
import './tasks/carnival';
import './tasks/daily';
import './tasks/main';
import './tasks/maps';
import './texts/beforeLogin';
import './texts/commands';
import './texts/messages';
import './texts/rules';
import './world/finds';
import './world/monsters';
import './world/people';
import './world/scenes';
import { addAssetRows } from './assets';
import { sortedTables } from './table';

addAssetRows();

/** The rows as the game's features know them, for whoever has no page: the local back end and tests. */
export const allTables = (): { readonly [N in TableName]?: readonly Row<N>[] } =>
  Object.fromEntries([...sortedTables()].map(([name, { rows }]) => [name, rows]));

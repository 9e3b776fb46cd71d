import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { catchUp, worldLevel } from '../../content/balance/balance';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { Feature } from '../Feature';
import { type Goods, type Item, readGoods } from '../items/rewardKey';
import { openTimeOf } from '../login/servers';
import { profile } from '../player/player';

/** The whole world grows older, and whoever is behind it learns faster. */
export const worldLevelFeature = new Feature('worldLevel');

const data = worldLevelFeature.data({ told: '' });

/** The story of the first hours has its own pace. */
const firstLevel = 25;

function worldLevelOf(context: Context) {
  const { level, serverId } = profile(context.player);
  const day = dayOf(context.now()) - dayOf(openTimeOf(context.world, serverId));
  const worldLv = worldLevel(Math.max(0, day));
  return { worldLv, expRate: level < firstLevel ? 0 : catchUp(level, worldLv) };
}

worldLevelFeature.handle(CmdCode.WorldLvInfo, (_player, _request, context) => worldLevelOf(context));

/** What somebody has worked for, with the experience that the world's level adds. */
export function learned(context: Context, goods: Goods): Item[] {
  const factor = 1 + worldLevelOf(context).expRate / 10_000;
  return readGoods(goods).map(({ refId, count }) => ({
    refId,
    count: refId === EItemRefId.Exp ? Math.round(count * factor) : count,
  }));
}

/** A new day or a new level may change it. */
function tell(context: Context) {
  const info = worldLevelOf(context);
  const kept = data(context.player);
  const now = `${info.worldLv} ${info.expRate}`;
  if (now === kept.told) return;
  kept.told = now;
  context.push(CmdCode.WorldLvBc, info);
}

worldLevelFeature.on('daily', (_, context) => tell(context));
worldLevelFeature.on('given', (_, context) => tell(context));

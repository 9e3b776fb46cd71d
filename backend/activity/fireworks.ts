import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { firework, fireworkNames, fireworks } from '../../content/balance/luck';
import { planOf } from '../../content/balance/week';
import { item } from '../../content/tables/ids';
import { reward } from '../../content/tables/values';
import type { Context } from '../Context';
import { wallOf } from '../calendar';
import { captainsOf } from '../captains/captains';
import { luck, pick } from '../captains/company';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { whenOpened } from '../items/items';
import { readGoods } from '../items/rewardKey';
import { profile } from '../player/player';
import { tellNews } from '../social/chat';
import { activityOf, planActivity, roundOf, roundsOf, runningOf } from './activities';

/** An evening of fireworks. Whoever lights the great kind lights the sky for everybody on his server. */
export const fireworksFeature = new Feature('fireworks');

const { Fireworks } = net.CmdEnumActivityType;
const great = fireworks.find(({ type }) => type === 1)!;
const chanceOf = (kind: number) =>
  fireworks.filter(({ type }) => type === kind).reduce((all, { of10000 }) => all + of10000, 0);

planActivity({
  id: 'Fireworks',
  type: Fireworks,
  ...planOf('Fireworks'),
  tables: {
    fireworksCelebrationRef: [
      {
        refId: item('firework'),
        freeCount: firework.freeCount,
        buyCost: reward(firework.buyCost),
        reward: reward(['firework', 1]),
        rewardPreview: reward(...fireworks.flatMap(({ gifts }) => gifts)),
      },
    ],
    fireworksCelebrationRewardRef: fireworks.map(({ type, gifts }, index) => ({
      refId: index + 1,
      type,
      name: fireworkNames[type],
      probability: chanceOf(type),
      reward: reward(...gifts),
    })),
  },
});

const newRound = () => ({ freeCount: 0 });
const data = fireworksFeature.data({} as Record<string, ReturnType<typeof newRound>>);

function enter(context: Context, activityId: string) {
  const { info, rowsOf } = activityOf(context, activityId, Fireworks);
  const [config = context.fail(ErrorCode.ActivityOver)] = rowsOf('fireworksCelebrationRef');
  return { config, round: roundOf(data(context.player), info, newRound) };
}

fireworksFeature.handle(CmdCode.FireworksInfo, (_, { activityId }, context) => ({
  info: { ...enter(context, activityId).round },
}));

const mostAtOnce = 99_999;

fireworksFeature.handle(CmdCode.FireworksBuy, (_, { activityId, buyCount, isFree }, context) => {
  const { config, round } = enter(context, activityId);
  if (!(Number.isInteger(buyCount) && buyCount > 0 && buyCount <= mostAtOnce))
    return context.fail(ErrorCode.BadRequest);
  const times = (goods: string) => readGoods(goods).map(({ refId, count }) => ({ refId, count: count * buyCount }));
  if (!isFree) context.pay(times(config.buyCost));
  else if (round.freeCount + buyCount > config.freeCount) return context.fail(ErrorCode.NothingToTake);
  else round.freeCount += buyCount;
  return { reward: context.give(times(config.reward)), info: { ...round } };
});

fireworksFeature.on('daily', (player, context) => void roundsOf(context, data(player)));

// ---- the sky

const news = 60;

function lightSky(context: Context, nickname: string) {
  const { serverId } = profile(context.player);
  tellNews(context, news, nickname);
  for (const player of context.world.online())
    if (profile(player).serverId === serverId) context.for(player).push(CmdCode.FireworksBigRewardBc, {});
}

whenOpened(item('firework'), (context, contents) => {
  const isGreat = contents.some(({ refId }) => great.gifts.some(([name]) => item(name) === refId));
  if (isGreat) lightSky(context, profile(context.player).nickname);
});

function lightForCaptain(context: Context) {
  const { world, player } = context;
  const captain = pick(context, captainsOf(world).here(profile(player).serverId));
  if (captain) lightSky(context, captain.nickname);
}

const minute = 60_000;
const evening = 18;
/** In minutes, between two captains who light the great kind. */
const pause = 15;
const visits = fireworksFeature.memory(() => ({ count: 0 }));

fireworksFeature.on('entered', (player, context) => {
  const kept = visits(player);
  const visit = ++kept.count;
  const goOn = (each: Context) =>
    each.later(minute, later => {
      if (!player.isOnline || kept.count !== visit) return;
      const isEvening = wallOf(later.now()).getUTCHours() >= evening;
      if (isEvening && runningOf(later, Fireworks) && luck(later) < 1 / pause) lightForCaptain(later);
      goOn(later);
    });
  goOn(context);
});

/** Another captain lights the great kind, now. */
fireworksFeature.command('lightSky', (_, _argument, context) => lightForCaptain(context));

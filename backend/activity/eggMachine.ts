import type { EggMachineConfigRef, EggMachineRewardRef } from '#activity/eggMachine/eggMachineRefs';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { capsuleCost, capsuleRate, capsules, pool } from '../../content/balance/luck';
import { planOf } from '../../content/balance/week';
import { item } from '../../content/tables/ids';
import { reward } from '../../content/tables/values';
import type { Context } from '../Context';
import { dayLength } from '../calendar';
import { captainsOf } from '../captains/captains';
import { chance } from '../captains/chance';
import { soon } from '../captains/company';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { type Item, readGoods } from '../items/rewardKey';
import { profile } from '../player/player';
import { activityOf, planActivity, runningOf } from './activities';
import { drawn } from './drawn';
import { tellOfLuck } from './greatLuck';
import { ticketsInChests } from './ticketsInChests';

/** The capsule machine: one stock and one pool for everybody on a server. An empty machine is filled again. */
export const eggMachineFeature = new Feature('eggMachine');

const { EggMachine } = net.CmdEnumActivityType;
const [plain, share] = [1, 2];

planActivity({
  id: 'EggMachine',
  type: EggMachine,
  ...planOf('EggMachine'),
  tables: {
    eggMachineConfigRef: [
      {
        refId: 1,
        oneTimeCost: reward(capsuleCost.one),
        tenTimesCost: reward(capsuleCost.ten),
        pondType: item(capsules.find(({ rewardRate }) => rewardRate)!.reward[0]),
        addPondNum: pool.addPondNum,
        firstPond: pool.first,
      },
    ],
    eggMachineRewardRef: capsules.map(({ reward: gift, count, showType, rewardRate = 0 }, index) => ({
      refId: index + 1,
      reward: reward(gift),
      count,
      showReward: 1,
      rewardType: rewardRate ? share : plain,
      rewardRate,
      showType,
      showRate: capsuleRate(showType),
    })),
  },
});

ticketsInChests(EggMachine, 'capsule-coin');

interface Machine {
  /** Capsules by row. */
  left: Record<number, number>;
  pond: number;
  records: net.CmdEggMachineRewardRecord[];
  /** So far the other captains have drawn. */
  drawnUntil: number;
}

const data = eggMachineFeature.worldData({} as Record<number, Machine>);

/** The captains of a server draw some sixty capsules a day. */
const pause = dayLength / 60;
const watchOf = (time: number) => time - (time % pause);
/** Nobody counts what they have drawn while no player was there for days. */
const mostMissed = 200;
const mostRecords = 20;

interface Tables {
  config: EggMachineConfigRef;
  rows: readonly EggMachineRewardRef[];
}

function tablesOf(context: Context, activityId: string): Tables {
  const { rowsOf } = activityOf(context, activityId, EggMachine);
  const [config] = rowsOf('eggMachineConfigRef');
  return { config: config ?? context.fail(ErrorCode.ActivityOver), rows: rowsOf('eggMachineRewardRef') };
}

const full = ({ config, rows }: Tables) => ({
  left: Object.fromEntries(rows.map(({ refId, count }) => [refId, count])),
  pond: config.firstPond,
});

/** The machine of the player's server, as the others have left it. */
function machineOf(context: Context, tables: Tables): Machine {
  const { world, player } = context;
  const now = context.now();
  const { serverId } = profile(player);
  const machine = (data(world)[serverId] ??= { ...full(tables), records: [], drawnUntil: watchOf(now - dayLength) });
  machine.drawnUntil = Math.max(machine.drawnUntil, watchOf(now - mostMissed * pause));
  while (machine.drawnUntil + pause <= now) drawForCaptain(context, machine, tables);
  return machine;
}

const describe = ({ config }: Tables, { left, pond, records }: Machine): net.CmdEggMachineInfo => ({
  leftPond: { refId: config.pondType, count: pond, attrs: [] },
  rewards: Object.entries(left).map(([refId, leftTimes]) => ({ refId: Number(refId), leftTimes })),
  records,
});

/** One capsule. What pays a share takes it out of the pool. */
function draw(luck: { random(): number }, machine: Machine, tables: Tables, playerName: string): Item[] {
  const { config, rows } = tables;
  if (!rows.some(({ refId }) => machine.left[refId] > 0)) Object.assign(machine, full(tables));
  const hit = drawn(luck, rows, ({ refId }) => machine.left[refId] ?? 0);
  machine.left[hit.refId]--;
  machine.pond += config.addPondNum;
  const goods = readGoods(hit.reward);
  if (hit.rewardType === share) {
    goods[0].count = Math.floor(machine.pond * hit.rewardRate);
    machine.pond -= goods[0].count;
  }
  const isGreat = hit.showType === 1 || hit.rewardType === share;
  const won = goods.map(each => ({ ...each, attrs: [] }));
  const record = { playerName, reward: won, rewardType: hit.rewardType, refId: hit.refId };
  if (isGreat) machine.records = [record, ...machine.records].slice(0, mostRecords);
  return goods;
}

/** Who comes next, and what he draws, goes by the clock alone. */
function drawForCaptain(context: Context, machine: Machine, tables: Tables) {
  const { serverId } = profile(context.player);
  machine.drawnUntil += pause;
  let turn = 0;
  const random = () => chance(serverId, machine.drawnUntil, ++turn);
  const captains = captainsOf(context.world).all.filter(captain => captain.serverId === serverId);
  draw({ random }, machine, tables, captains[Math.floor(random() * captains.length)].nickname);
}

function enter(context: Context, activityId: string) {
  const tables = tablesOf(context, activityId);
  return { tables, machine: machineOf(context, tables) };
}

/** Whoever stands before the same machine sees what has changed. */
function tellOthers(context: Context, tables: Tables, machine: Machine, but?: number) {
  const { serverId } = profile(context.player);
  for (const player of context.world.online()) {
    const other = context.for(player);
    if (player.id !== but && profile(player).serverId === serverId && runningOf(other, EggMachine))
      other.push(CmdCode.EggMachineChangeBc, { info: describe(tables, machine) });
  }
}

eggMachineFeature.handle(CmdCode.EggMachineInfo, (_, { activityId }, context) => {
  const { tables, machine } = enter(context, activityId);
  return { info: describe(tables, machine) };
});

eggMachineFeature.handle(CmdCode.EggMachineBuy, (player, { activityId, type }, context) => {
  const { One_Times, Ten_Times } = net.CmdBuyType;
  if (type !== One_Times && type !== Ten_Times) return context.fail(ErrorCode.BadRequest);
  const { tables, machine } = enter(context, activityId);
  const { oneTimeCost, tenTimesCost } = tables.config;
  context.pay(type === One_Times ? oneTimeCost : tenTimesCost);
  const { nickname } = profile(player);
  const known = machine.records[0];
  const goods = Array.from({ length: type }, () => draw(context, machine, tables, nickname)).flat();
  if (machine.records[0] !== known) tellOfLuck(context, machine.records[0].reward![0].refId);
  tellOthers(context, tables, machine, player.id);
  context.later(soon(context, 8, 40), follow);
  return { reward: context.give(goods), info: describe(tables, machine) };
});

/** Somebody has seen it and tries his luck as well; he would have come later today. */
function follow(context: Context) {
  const running = runningOf(context, EggMachine);
  if (!running) return;
  const tables = tablesOf(context, running.activityId);
  const machine = machineOf(context, tables);
  if (machine.drawnUntil > context.now() + 20 * pause) return;
  drawForCaptain(context, machine, tables);
  tellOthers(context, tables, machine);
}

/** So many capsules are drawn by others, at once. */
eggMachineFeature.command('capsules', (_, count, context) => {
  const running = runningOf(context, EggMachine) ?? context.fail(ErrorCode.ActivityOver);
  const tables = tablesOf(context, running.activityId);
  const machine = machineOf(context, tables);
  const { drawnUntil } = machine;
  for (let left = Math.min(1000, Number(count) || 1); left > 0; left--) drawForCaptain(context, machine, tables);
  machine.drawnUntil = drawnUntil;
  tellOthers(context, tables, machine);
});

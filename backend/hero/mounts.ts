import { ConditionType } from '#frame/enums/ConditionType';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { reach } from '../progress';
import { heroOf, idsOf } from './crew';

/** Mounts: each strengthens its rider; the reins and full groups of the book strengthen everybody. */
export const mountsFeature = new Feature('mounts');

interface Mount {
  level: number;
  star: number;
  generalId: number;
  use: boolean;
}

const data = mountsFeature.data({ mounts: {} as Record<number, Mount>, stage: 1, claimed: [] as number[] });

const mountOf = ({ player }: Context, refId: number) => data(player).mounts[refId];
const ownedMount = (context: Context, refId: number): Mount =>
  mountOf(context, refId) ?? context.refuse('先唤醒这只坐骑');

const describe = (player: Player, refId: number): net.CmdMountVO => ({ refId, ...data(player).mounts[refId] });
const idsOfMounts = (player: Player) => Object.keys(data(player).mounts).map(Number);

mountsFeature.handle(CmdCode.MountInfo, player => ({
  mounts: idsOfMounts(player).map(refId => describe(player, refId)),
  mountStage: data(player).stage,
  activeRewardIds: data(player).claimed,
}));

// ---- growth

const levelRow = ({ world }: Context, refId: number, level: number) => {
  const order = world.row('MountRef', refId)?.order;
  return world.tables.MountLevelRef?.find(row => row.refId === order && row.level === level);
};
const starRow = ({ world }: Context, refId: number, star: number) =>
  world.tables.MountStarRef?.find(row => row.refId === refId && row.star === star);

function wake(context: Context, refId: number) {
  const { mounts } = data(context.player);
  mounts[refId] = { level: 1, star: 1, generalId: 0, use: false };
  reach(context, ConditionType.Mount, 0, Object.keys(mounts).length);
}

mountsFeature.handle(CmdCode.MountActive, (player, { refId }, context) => {
  const { cost } = context.row('MountRef', refId);
  if (mountOf(context, refId)) return context.fail(ErrorCode.AlreadyTaken);
  context.pay(cost);
  wake(context, refId);
  return { mount: describe(player, refId) };
});

mountsFeature.handle(CmdCode.MountLevelUp, (player, { refId }, context) => {
  const mount = ownedMount(context, refId);
  const next = levelRow(context, refId, mount.level + 1);
  if (!next) return context.refuse('已满级');
  context.pay(next.cost);
  mount.level++;
  reach(context, ConditionType.MountLevel, 0, mount.level);
  return { mount: describe(player, refId) };
});

mountsFeature.handle(CmdCode.MountStarUp, (player, { refId }, context) => {
  const mount = ownedMount(context, refId);
  const next = starRow(context, refId, mount.star + 1);
  if (!next) return context.refuse('已满星');
  context.pay(next.cost);
  mount.star++;
  return { mount: describe(player, refId) };
});

mountsFeature.handle(CmdCode.MountActiveReward, (player, { refId }, context) => {
  ownedMount(context, refId);
  const { claimed } = data(player);
  if (claimed.includes(refId)) return context.fail(ErrorCode.AlreadyTaken);
  claimed.push(refId);
  return { reward: context.give(context.row('MountRef', refId).activeReward), activeRewardIds: claimed };
});

// ---- riders

function dismount(mount: Mount) {
  mount.generalId = 0;
  mount.use = false;
}

/** A new rider sits down at once. */
mountsFeature.handle(CmdCode.MountUp, (player, { generalId, refId }, context) => {
  heroOf(context, generalId);
  const mount = ownedMount(context, refId);
  const before = idsOfMounts(player).filter(id => id !== refId && data(player).mounts[id].generalId === generalId);
  for (const id of before) dismount(data(player).mounts[id]);
  Object.assign(mount, { generalId, use: true });
  return { mounts: [refId, ...before].map(id => describe(player, id)) };
});

const riddenBy = (context: Context, generalId: number): number =>
  idsOfMounts(context.player).find(id => generalId > 0 && mountOf(context, id).generalId === generalId) ??
  context.fail(ErrorCode.NotFound);

mountsFeature.handle(CmdCode.MountDown, (player, { generalId }, context) => {
  const refId = riddenBy(context, generalId);
  dismount(mountOf(context, refId));
  return { mount: describe(player, refId) };
});

mountsFeature.handle(CmdCode.MountUse, (player, { generalId }, context) => {
  const refId = riddenBy(context, generalId);
  const mount = mountOf(context, refId);
  mount.use = !mount.use;
  return { mount: describe(player, refId) };
});

// ---- reins

function stageAt({ world }: Context, exp: number): number {
  const stages = world.tables.MountStageRef ?? [];
  return (stages.find(({ endExp }) => exp <= endExp) ?? stages.at(-1))?.refId ?? 1;
}

/** No more is taken than the last stage can hold. */
mountsFeature.handle(CmdCode.MountStageUp, (player, { itemId, itemCount }, context) => {
  const { exp } = context.row('MountStageItemRef', itemId);
  if (!(Number.isInteger(itemCount) && itemCount > 0)) return context.fail(ErrorCode.BadRequest);
  const held = context.countOf(EItemRefId.MountReinExp);
  const missing = (context.world.tables.MountStageRef?.at(-1)?.endExp ?? 0) - held;
  if (missing <= 0) return context.refuse('缰绳已经是最好的了');
  const count = Math.min(itemCount, Math.ceil(missing / exp));
  context.pay([{ refId: itemId, count }]);
  data(player).stage = stageAt(context, held + count * exp);
  context.give([{ refId: EItemRefId.MountReinExp, count: count * exp }]);
  return { mountStage: data(player).stage };
});

/** Experience may also come as a gift. */
mountsFeature.on('given', (player, context) => {
  const kept = data(player);
  const mountStage = stageAt(context, context.countOf(EItemRefId.MountReinExp));
  if (mountStage === kept.stage) return;
  kept.stage = mountStage;
  context.push(CmdCode.MountStageBc, { mountStage });
  context.refreshHeroes();
});

// ---- strength

mountsFeature.strengthens((player, context, generalId) => {
  const { mounts, stage } = data(player);
  const { world } = context;
  const rein = world.row('MountStageRef', stage)?.attrs;
  const groups = (world.tables.MountBookGroupRef ?? []).filter(row => idsOf(row.mountRefIds).every(id => mounts[id]));
  const all = [idsOfMounts(player).length ? rein : '', ...groups.map(({ attrs }) => attrs)];
  const ridden = idsOfMounts(player).find(id => mounts[id].generalId === generalId);
  if (!ridden) return all.map(attrs => attrs ?? '');
  const { level, star } = mounts[ridden];
  const skills = idsOf(world.row('MountRef', ridden)?.skills).map(id => world.row('MountSkillRef', id));
  const active = skills.filter(skill => skill && skill.unlockStar <= star);
  const own = [levelRow(context, ridden, level), starRow(context, ridden, star), ...active];
  return [...all, ...own.map(row => row?.attrs)].map(attrs => attrs ?? '');
});

import { EAttrType } from '#frame/enums/EAttrType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';

/** The player's heroes, and who of them is in the line-up. */
export const generalsFeature = new Feature('generals');

interface General {
  level: number;
  star: number;
  isSelect: boolean;
}

const data = generalsFeature.data({ generals: {} as Record<number, General>, places: [] as number[] });

const idsOf = (text: string | undefined) => (text ? text.split('#').map(Number) : []);

/** A player begins with his first crew, all of them in the line-up. */
function own(player: Player, { world }: Context) {
  const kept = data(player);
  if (kept.places.length) return kept;
  kept.places =
    world.tables.GeneralFightRef?.filter(({ type, need }) => type === 1 && !need).map(ref => ref.refId) ?? [];
  for (const id of idsOf(world.tables.GlobalRef?.[0].initGeneral))
    kept.generals[id] = { level: 1, star: 1, isSelect: lineUpOf(kept.generals).length < kept.places.length };
  return kept;
}

const lineUpOf = (generals: Record<number, General>) =>
  Object.keys(generals).filter(id => generals[Number(id)].isSelect);

function describe(generalId: number, general: General, { world }: Context): net.CmdGeneralVO {
  const ref = world.tables.GeneralRef?.find(({ refId }) => refId === generalId);
  const grown = world.tables.GeneralLvRef?.find(row => row.generalId === generalId && row.lv === general.level);
  const { attack = 0, hp = 0 } = grown ?? {};
  const attributes = { [EAttrType.attack]: attack, [EAttrType.hp]: hp, [EAttrType.power]: attack * 10 + hp };
  return {
    generalId,
    ...general,
    devilFruit: 0,
    equipType: net.CmdEquipType.TYPE_PVE,
    skillIds: idsOf(ref?.skill),
    attrs: [],
    displayAttrs: [],
    attrs2: Object.entries(attributes).map(([key, value]) => ({ key: Number(key), value })),
  };
}

generalsFeature.handle(CmdCode.GeneralList, (player, _, context) => {
  const { generals, places } = own(player, context);
  const records = Object.entries(generals).map(([id, general]) => describe(Number(id), general, context));
  return { generals: records, activeFights: places };
});

/** Returns those who have changed. */
function join(player: Player, generalId: number, replaced: number, context: Context): net.CmdGeneralVO[] {
  const { generals, places } = own(player, context);
  const [comer, leaver] = [generals[generalId], generals[replaced]];
  if (!comer) return context.fail(ErrorCode.NotFound);
  if (comer.isSelect || (replaced && !leaver?.isSelect)) return context.fail(ErrorCode.NotAllowed);
  if (!leaver && lineUpOf(generals).length >= places.length) return context.fail(ErrorCode.NotAllowed);
  comer.isSelect = true;
  if (leaver) leaver.isSelect = false;
  return [generalId, ...(leaver ? [replaced] : [])].map(id => describe(id, generals[id], context));
}

function leave(player: Player, generalId: number, context: Context): net.CmdGeneralVO {
  const { generals } = own(player, context);
  const general = generals[generalId];
  if (!general) return context.fail(ErrorCode.NotFound);
  // Somebody has to stay with the ship.
  if (!general.isSelect || lineUpOf(generals).length < 2) return context.fail(ErrorCode.NotAllowed);
  general.isSelect = false;
  return describe(generalId, general, context);
}

generalsFeature.handle(CmdCode.GeneralFight, (player, { generalId, replaceGeneralId = 0 }, context) => ({
  generals: join(player, generalId, replaceGeneralId, context),
  equips: [],
}));

generalsFeature.handle(CmdCode.GeneralDown, (player, { generalId }, context) => ({
  general: leave(player, generalId, context),
  equips: [],
}));

/** Gives the player a hero whom he does not have yet. */
generalsFeature.command('addGeneral', (player, argument, context) => {
  const id = Number(argument);
  const { generals } = own(player, context);
  if (!context.world.tables.GeneralRef?.some(({ refId }) => refId === id)) return context.fail(ErrorCode.NotFound);
  if (generals[id]) return context.fail(ErrorCode.AlreadyTaken);
  generals[id] = { level: 1, star: 1, isSelect: false };
  context.push(CmdCode.GeneralUpdateBc, { generals: [describe(id, generals[id], context)] });
});

/** A hero joins the line-up, or leaves it if he is in it: "id", or "id#replaced". */
generalsFeature.command('lineUp', (player, argument, context) => {
  const [id, replaced = 0] = idsOf(argument);
  const isIn = own(player, context).generals[id]?.isSelect;
  const generals = isIn ? [leave(player, id, context)] : join(player, id, replaced, context);
  context.push(CmdCode.GeneralUpdateBc, { generals });
});

/** All heroes of the tables, as far as they can grow. */
generalsFeature.command('generalMax', (player, _, context) => {
  const { GeneralRef = [], GeneralLvRef = [], GeneralStarRef = [] } = context.world.tables;
  const { generals } = own(player, context);
  const highest = (values: number[]) => Math.max(1, ...values);
  for (const { refId } of GeneralRef) {
    const level = highest(GeneralLvRef.filter(({ generalId }) => generalId === refId).map(({ lv }) => lv));
    const star = highest(GeneralStarRef.filter(({ generalId }) => generalId === refId).map(row => row.star));
    generals[refId] = { level, star, isSelect: !!generals[refId]?.isSelect };
  }
  context.push(CmdCode.GeneralUpdateBc, {
    generals: GeneralRef.map(({ refId: id }) => describe(id, generals[id], context)),
  });
});

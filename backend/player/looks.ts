import type { ConditionType } from '#frame/enums/ConditionType';
import type { EPersonalityType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { wornIn } from '#player/player/wornIn';
import type { net } from '#protocol';
import { deeds } from '../../content/balance/looks';
import { type ItemName, item } from '../../content/tables/ids';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { isMet } from '../progress';
import { sendLetter } from '../social/letters';
import { profile } from './player';

/** The faces, frames and titles that a player may wear. */
export const looksFeature = new Feature('looks');

const data = looksFeature.data({
  /** When each ends that he has won; the first ones are everybody's. */
  ends: {} as Record<number, number>,
  /** Those that he has earned by what he has done, by their names. */
  earned: [] as string[],
});

const never = Date.UTC(2100, 0, 1);

const rowsOf = ({ world }: Context) => world.tables.PersonalityRef ?? [];
const isOwned = (player: Player, { refId, init }: { refId: number; init: number }) =>
  !!init || refId in data(player).ends;
const describe = (player: Player, refId: number, activeFlag = true): net.CmdPersonalityInfoVO => ({
  refId,
  activeFlag,
  endTime: data(player).ends[refId] ?? never,
});

looksFeature.handle(CmdCode.PersonalityList, (player, _, context) => ({
  infos: rowsOf(context)
    .filter(row => isOwned(player, row))
    .map(({ refId }) => describe(player, refId)),
}));

looksFeature.handle(CmdCode.PersonalityUse, (player, { type, refId }, context) => {
  const row = rowsOf(context).find(each => each.refId === refId && each.type === type);
  const field = wornIn[type as EPersonalityType];
  if (!row || !field) return context.fail(ErrorCode.NotFound);
  if (!isOwned(player, row)) return context.fail(ErrorCode.NotAllowed);
  profile(player).personality[field] = refId;
});

looksFeature.handle(CmdCode.PersonalityActive, (player, { refId }, context) => {
  const row = rowsOf(context).find(each => each.refId === refId);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (isOwned(player, row)) return context.fail(ErrorCode.AlreadyTaken);
  context.pay(row.cost);
  data(player).ends[refId] = row.effectSecond ? context.now() + row.effectSecond * 1000 : never;
  return { info: describe(player, refId) };
});

/** Whatever he owns gives strength, worn or not. */
looksFeature.strengthens((player, context) =>
  rowsOf(context)
    .filter(row => row.attrs && isOwned(player, row))
    .map(({ attrs }) => attrs),
);

/** What has ended is taken off; everybody has a first face and frame to go back to. */
looksFeature.on('hourly', (player, context) => {
  const { ends } = data(player);
  const { personality } = profile(player);
  for (const row of rowsOf(context)) {
    if (!(ends[row.refId] <= context.now())) continue;
    const info = describe(player, row.refId, false);
    delete ends[row.refId];
    if (row.attrs) context.refreshHeroes();
    const field = wornIn[row.type];
    const isWorn = !!field && personality[field] === row.refId;
    if (isWorn) personality[field] = rowsOf(context).find(({ type, init }) => type === row.type && init)?.refId ?? 0;
    context.push(CmdCode.PersonalityChangeBc, isWorn ? { info, chooseInfo: personality } : { info });
  }
});

/** They are earned once only, so their letter waits for so many days, also for whoever is away for long. */
const prizeLetter = { refId: 61, days: 365 };

/** What somebody has earned comes by mail, once. */
function honour(context: Context, type?: ConditionType) {
  const { earned } = data(context.player);
  for (const [name, { won, condition }] of Object.entries(deeds)) {
    if (type && !condition.startsWith(`${type}_`)) continue;
    if (earned.includes(name) || !isMet(context.player, condition)) continue;
    earned.push(name);
    sendLooks(context, won, `look/${name as keyof typeof deeds}`);
  }
}

/** He finds them in his mail, and reads there what for. */
export function sendLooks(context: Context, won: string, ...names: readonly ItemName[]) {
  const attachment = names.map(name => `1_${item(name)}_1`).join('#');
  sendLetter(context, { ...prizeLetter, text: [won], attachment });
}

looksFeature.on('progressed', (_, context, type) => honour(context, type));
/** What was done before anybody honoured it. */
looksFeature.on('daily', (_, context) => honour(context));

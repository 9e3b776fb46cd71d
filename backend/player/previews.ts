import { CmdCode } from '#net/CmdCode';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { openFunctions } from './functions';
import { profile } from './player';

/** Rewards that wait for functions to open. */
export const previewsFeature = new Feature('previews');

previewsFeature.handle(CmdCode.FuncPreview, (player, { refId }, context) => {
  const row = context.world.tables.FnPreviewRef?.find(each => each.refId === refId);
  const { rewardPreviewIds } = profile(player);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (!openFunctions(player).includes(refId)) return context.fail(ErrorCode.NotAllowed);
  if (rewardPreviewIds.includes(refId)) return context.fail(ErrorCode.AlreadyTaken);
  rewardPreviewIds.push(refId);
  return { refId, rewards: context.give(row.reward) };
});

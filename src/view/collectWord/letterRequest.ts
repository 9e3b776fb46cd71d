import { CollectWordProxy } from '#activity/collectWord/CollectWordProxy';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { spend } from '#net/spend';
import { LetterAct } from './CollectExcItem';

/** Asks somebody for a letter, or gives him one if there is one to give. */
export function requestLetter(
  control: unknown,
  type: LetterAct,
  activityId: string,
  letter: number,
  who: { playerId: number; serverId: number },
) {
  const { re } = CollectWordProxy;
  const { playerId, serverId } = who;
  if (type === LetterAct.Ask) void spend(control, () => re.reqAskChip(activityId, playerId, letter, serverId));
  else if (GoodsUtils.goodsCheck(ItemFactory.it.ref2Item(letter, 1)))
    void spend(control, () => re.reqSendChip(activityId, playerId, letter, serverId));
}

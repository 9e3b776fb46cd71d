import { CollectWordProxy } from '#activity/collectWord/CollectWordProxy';
import { CollectWordVO } from '#activity/collectWord/CollectWordVO';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import type { WindowSamples } from '#gallery/windows';
import { ItemFactory } from '#items/item/ItemFactory';
import { LetterAct } from './CollectExcItem';

/** Without letters to collect the windows show nothing of them. */
const record = () => CollectWordProxy.re.getVObyFnId(EFnId.CollectWord) ?? new CollectWordVO('');
const letter = () => record().exchangeItems[0] ?? EItemRefId.StarStone;

export const samples: WindowSamples = {
  ModuleCollectWord: () => EFnId.ModuleCollect,
  CollectExcDialog: record,
  CollectPlayerExcDialog: () => [record(), letter(), LetterAct.Ask, '索要'],
  CollectChatExcDialog: () => [{ playerId: 1, serverId: 1 }, LetterAct.Give],
  CollectBatchDialog: () => ({
    price: ItemFactory.it.ref2Item(letter(), 3),
    goods: ItemFactory.it.ref2Item(letter(), 1),
    itemId: 1,
    limit: 3,
    ext: 'CollectWord',
  }),
};

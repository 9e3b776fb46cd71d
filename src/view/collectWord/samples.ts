import { CollectWordProxy } from '#activity/collectWord/CollectWordProxy';
import { EFnId } from '#frame/enums/EFnId';
import type { WindowSamples } from '#gallery/windows';
import { ItemFactory } from '#items/item/ItemFactory';
import { LetterAct } from './CollectExcItem';

const record = () => CollectWordProxy.re.getVObyFnId(EFnId.CollectWord)!;
const letter = () => record().exchangeItems[0];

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

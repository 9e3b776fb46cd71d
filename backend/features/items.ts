import { CmdCode } from '#net/CmdCode';
import { Feature } from '../Feature';
import { allItems } from '../ledger';

/** The bag. What is in it changes through `context.pay` and `context.give` alone. */
export const itemsFeature = new Feature('items');

itemsFeature.handle(CmdCode.ItemList, player => ({ item: allItems(player), records: [] }));

itemsFeature.handle(CmdCode.ItemCount, (_, { refId }, context) => ({
  item: { refId, count: context.countOf(refId), attrs: [] },
}));

/** No book of experience is in effect: nobody can have one yet. */
itemsFeature.handle(CmdCode.ItemExpBookInfo, () => ({ info: { curId: 0, endTime: 0, list: [] } }));

itemsFeature.on('created', (_, context) => void context.give(context.world.tables.GlobalRef?.[0].initReward ?? []));

itemsFeature.command('addItem', (_, goods, context) => void context.give(goods));
itemsFeature.command('subItem', (_, goods, context) => context.pay(goods));

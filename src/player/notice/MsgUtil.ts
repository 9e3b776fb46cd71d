import { AppFacade } from '#frame/AppFacade';
import { QualityColor } from '#frame/settings/colors';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { ItemFactory } from '#items/item/ItemFactory';

/** "{key=value,key=value}" within one line. */
const groups = /\{\s*[a-z]+\s*=.*?\}/gi;
const linkKeys =
  /eventId|roomId|guildId|teamId|recordId|guildTaskId|playerId|bossType|bossRefId|mainCityTypeId|cityLayer/i;

/** Server texts name goods, and the targets of links, in braces. */
export class MsgUtil {
  /** Link targets become JSON, goods become links with their names. Other groups stay as they are. */
  static parseKeyValue(text: string): string {
    return text.replace(groups, group => {
      const pairs = group
        .replace(/[{}\s]/g, '')
        .split(',')
        .map(pair => pair.split('='));
      if (linkKeys.test(group))
        return `{${pairs.map(([key, value = '']) => `${JSON.stringify(key)}:${JSON.stringify(value)}`).join(',')}}`;
      const [key, value = ''] = pairs.at(-1)!;
      return key === 'goodsId' ? linkGoods(value) : group;
    });
  }

  /** The target of a tapped link, in either form: what it names is closed. */
  static handleLinkEvent(target: string) {
    const { eventId } = StrUtil.decodeJsonStr(MsgUtil.parseKeyValue(target)) as { eventId?: string };
    if (eventId) AppFacade.it.sendCloseByFnId(Number(eventId));
  }
}

/** Counts are told of several things, or of more than one. What does not exist is passed over. */
function linkGoods(rewardKey: string): string {
  const pieces = rewardKey.split('#').filter(Boolean);
  const links = pieces.flatMap(piece => {
    const item = ItemFactory.it.key2Item(piece);
    if (!item) return [];
    const isCounted = item.count > 1 || (item.count === 1 && pieces.length > 1);
    const name = isCounted ? `${item.getName()}*${item.count}` : item.getName();
    return HtmlUtil.link(HtmlUtil.color(name, QualityColor[item.getQuality()]), JSON.stringify({ goods: piece }));
  });
  return links.join(',');
}

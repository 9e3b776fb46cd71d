import type { List } from '#engine/controls/List';
import { GuildProxy } from '#guild/guild/GuildProxy';
import type { net } from '#protocol';
import { type Page, PagedList } from '../common/PagedList';
import { GuildListItem } from './GuildListItem';

type Guild = net.CmdGuildBaseVO;

/** Fills a list with the guilds of the server, page by page. */
export function listGuilds(list: List, show?: (page: Page<Guild>) => void, dress?: (cell: GuildListItem) => void) {
  list.itemRender = GuildListItem;
  list.renderHandler = (cell: GuildListItem, index) => {
    cell.updateItem(list.getItem(index));
    dress?.(cell);
  };
  const ask = async (page: number, rows: readonly Guild[]) => {
    const { guildInfos, totalSize } = await GuildProxy.re.sendGuildInfoList(page);
    return { rows: [...rows, ...guildInfos], total: totalSize };
  };
  new PagedList<Guild>(list, ask, show).restart();
}

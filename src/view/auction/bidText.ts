import type { AuctionItemVO } from '#activity/auction/AuctionItemVO';
import { QualityColor } from '#frame/settings/colors';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ServersVO } from '#login/account/ServersVO';
import type { net } from '#protocol';

const price = (count: number) => ({ markup: `${count}<img src='icon/item/diamond.png' width='25' height='25'></img>` });
const sold = "{0}<font color='#0A77B6'>{1}</font>一掷千金,以{2},成功拍下{3}";
const bid = "{0}<font color='#0A77B6'>{1}</font>一掷千金,在{1}竞价{2}";

/** Who has bid, or bought. Names stay names, whatever is in them. */
export function bidText(
  { playerName, serverId, bidTime, bidValue, outbid }: net.CmdAuctionRecordVO,
  lot: AuctionItemVO,
) {
  const who = `${playerName}${serverId ? ServersVO.getServerName(serverId) : ''}`;
  const when = TimeUtil.timeFormat(bidTime, 'hh:mm:ss');
  if (!outbid) return HtmlUtil.fill(bid, who, when, price(bidValue));
  const { goods } = lot;
  const name = HtmlUtil.color(HtmlUtil.escape(`[${goods?.getName() ?? ''}]`), QualityColor[goods?.getQuality() ?? 0]);
  return HtmlUtil.fill(sold, when, who, price(bidValue), { markup: name });
}

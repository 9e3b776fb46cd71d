import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { Color } from '#frame/settings/colors';
import { GameSetting } from '#frame/settings/GameSetting';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import { InsArg } from '#instance/ins/InsArg';
import { InsRefMgr } from '#instance/ins/InsRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { goodsObtainTip, showGoodsUseTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { ArenaRefMgr } from '#pvp/arena/ArenaRefMgr';

/** So long the button rests, whatever the server answers. */
const patience = 5 * Second;

/** The player's season, and the way to an opponent. The fight begins when the film of their meeting has ended. */
export class ArenaPreScript extends SMediator<mui.ui.arena.ArenaPreSubUI & Node> {
  static override readonly NAME = '#ArenaPreScript';
  private isMatching = false;

  private readonly paths = [RPPathMgr.ComBtn, 'Reward'].map(end => RPPathMgr.p2(RPPathMgr.prePath(EFnId.Arena1), end));

  protected override reactions(): Reactions {
    return {
      [CmdCode.ArenaInfo]: () => this.update(),
      [CmdCode.ArenaLeave]: () => this.update(),
      [CmdCode.ArenaMatch]: () => openWindow('ArenaMatchDialog'),
      [CmdCode.ArenaStatueBc]: () => this.update(),
      [NotifyName.ItemsUpdate]: () => this.showTickets(),
      [NotifyName.MediatorClose]: window => {
        if (window.mediatorName === 'ArenaMatchDialog' && GameSetting.isEnterGame) this.fight();
      },
    };
  }

  override onRegister() {
    const { btnMatch, btnReward, btnRank, imgAdd } = this.view;
    btnMatch.on('click', () => this.match());
    btnReward.on('click', () => openWindow('ArenaScoreDialog'));
    btnRank.on('click', () => openWindow('ArenaRankDialog', true));
    imgAdd.on('click', () => {
      const token = ItemFactory.it.refId2Item(EItemRefId.ArenaToken);
      if (token.getBagCount() > 0) showGoodsUseTip(token);
      else goodsObtainTip(token);
    });
    for (const [index, button] of [btnMatch, btnReward].entries()) RPMgr.setNode(button, this.paths[index]);
    this.update();
    this.showTickets();
  }

  override onRemove() {
    const { btnMatch, btnReward } = this.view;
    for (const [index, button] of [btnMatch, btnReward].entries()) RPMgr.removeNode(this.paths[index], false, button);
    clock.clearAll(this);
  }

  private update() {
    const { arenaVO } = ArenaProxy.re;
    if (!arenaVO) return;
    const { lblRank, lblWin, imgIcon, imgName, lblPrg, prg, btnMatch } = this.view;
    const { ref, prg: share, lblPrg: words } = arenaVO.scoreStage;
    lblRank.text = arenaVO.showRank;
    lblWin.text = StrUtil.format('{0}场', arenaVO.win);
    btnMatch.gray = arenaVO.preEnd;
    if (!ref) return;
    imgIcon.skin = getAsset(ref.icon);
    imgName.skin = getAsset(ref.nameIcon);
    lblPrg.text = words;
    prg.value = share;
  }

  // ---- tickets

  private get ticket() {
    return ItemFactory.it.key2Item(InsRefMgr.it.getInsRef(ArenaRefMgr.it.preIns)?.cost);
  }

  private showTickets() {
    const { ticket } = this;
    if (!ticket) return;
    this.view.lblCount.text = `${ticket.getBagCount()}/${ticket.count}`;
    this.view.lblCount.color = ticket.isEnough() ? Color.Green1 : Color.Red;
  }

  // ---- an opponent

  private match() {
    const { arenaVO } = ArenaProxy.re;
    const { ticket } = this;
    if (!arenaVO || arenaVO.generalEmpty) return UIUtil.showTips('请先调整阵容');
    if (arenaVO.preEnd) return UIUtil.showTips('预赛已结束');
    if ((ticket && !GoodsUtils.goodsCheck(ticket)) || this.isMatching) return;
    this.rest(true);
    clock.once(patience, this, this.rest, false);
    void ArenaProxy.re.sendArenaMatch(); // the player has been told
  }

  private rest(isMatching: boolean) {
    this.isMatching = isMatching;
    this.view.btnMatch.label = isMatching ? '匹配中...' : '匹配对手';
  }

  private fight() {
    const launch = InsArg.argInsIdLv(ArenaRefMgr.it.preIns, 1);
    if (launch) this.sendNotification(NotifyName.MapInsOpen, Object.assign(launch, { battleCD: true, arenaPre: true }));
  }
}

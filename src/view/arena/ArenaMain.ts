import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { Second } from '#frame/settings/ClientConst';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { SubMediator } from '#frame/window/SubMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { ArenaVO } from '#pvp/arena/ArenaVO';
import { EShopId } from '#shop/shop/EShop';
import { ShopRefMgr } from '#shop/shop/ShopRefMgr';
import { RankProxy } from '#social/rank/RankProxy';
import { CRankDefaultPageNum } from '#social/rank/RankVO';
import { FnTabMediator } from '../fn/FnTabMediator';
import { GoodsAddScript } from '../goods/GoodsAddScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ArenaMain: JumpFnVO | undefined;
  }
}

const [preSeason, finals, shop] = [0, 1, 2];
const phaseFormat = 'M月d日 hh点';

/** The arena: matches, finals and shop. Which page is open goes by the season. */
export class ArenaMain extends FnTabMediator<mui.ui.arena.ArenaMainUI> {
  static readonly NAME = 'ArenaMain';
  static readonly fnId = EFnId.Arena;
  protected override _isSetDefaultTab = false;
  protected override _isPutOpenTabAtFirst = false;
  protected override _isAdjustPanelRight = true;
  protected override _hasRedPoint = true;
  protected override _atlasNames = ['res/atlas/ui/arena.atlas'];
  protected override _ruleId = 20004;
  private arenaVO: ArenaVO | null = null;
  /** What keeps the player out of the finals, if he has tried. */
  private lockTip = '';
  private hasAskedRanks = false;

  init() {
    this.viewComponent = new mui.ui.arena.ArenaMainUI();
  }

  protected override reactions(): Reactions {
    const follow = () => {
      this.autoSelectTab();
      this.tab.items[finals].gray = !this.isTabOpen(finals);
      if (this.selectedIndex === preSeason) this.showSeason();
    };
    return { [CmdCode.ArenaInfo]: follow, [CmdCode.ArenaStatueBc]: follow };
  }

  override onInitUI() {
    this.arenaVO = ArenaProxy.re.arenaVO;
    super.onInitUI();
    if (this.arenaVO) this.autoSelectTab();
    else this.setDefaultTabIndex(0);
    void ArenaProxy.re.sendArenaInfo(); // level and crew have grown since the login
  }

  // ---- which page

  private autoSelectTab() {
    this.arenaVO = ArenaProxy.re.arenaVO;
    const { arenaVO } = this;
    if (this.selectedIndex === shop || !arenaVO) return;
    this.setDefaultTabIndex(arenaVO.preEnd && arenaVO.enterFinals ? finals : preSeason);
  }

  protected override isTabOpen(index: number): boolean {
    if (index !== finals) return true;
    const { arenaVO } = this;
    this.lockTip = '';
    if (!arenaVO) return false;
    if (!arenaVO.preEnd) this.lockTip = '决赛未开始';
    else if (!arenaVO.enterFinals) this.lockTip = '您未进入决赛';
    return !this.lockTip;
  }

  protected override showLockTip(_index: number) {
    UIUtil.showTips(this.lockTip);
  }

  // ---- what stands around it

  protected override onTabChanged(_page: SubMediator, index: number) {
    this.showPurse(index);
    clock.clear(this, this.tick);
    if (index === preSeason) this.showSeason();
    if (index !== finals) return;
    this.view.imgTime.skin = 'ui/arena/dnjjc_05.png';
    clock.loop(Second, this, this.tick);
    this.tick();
    if (!this.hasAskedRanks) void askFinalists();
    this.hasAskedRanks = true;
    void ArenaProxy.re.sendArenaFinalRank();
  }

  private showPurse(index: number) {
    const { res5 } = this.view.uiItemTop;
    const currency = Number(ShopRefMgr.it.getShopRef(EShopId.Area)?.consumeResources);
    UIUtil.destroyComponent(res5);
    res5.dataSource = ItemFactory.it.refId2Item(index === shop ? currency : EItemRefId.Gold);
    res5.addScript(GoodsAddScript, { htmlY: index === shop ? 7 : 4, htmlCenter: true, fixTopCD: false });
  }

  private showSeason() {
    const { imgTime, lblTime } = this.view;
    imgTime.skin = 'ui/arena/dnjjc_04.png';
    const { startRankTime = 0, endRankTime = 0 } = this.arenaVO?.state ?? {};
    if (!startRankTime) return;
    const [from, to] = [startRankTime, endRankTime].map(time => TimeUtil.timeFormat(time, phaseFormat));
    lblTime.text = StrUtil.format('赛季时间: {0} - {1}', from, to);
  }

  private tick() {
    const state = this.arenaVO?.state;
    if (state) this.view.lblTime.text = phaseText(state);
  }

  override onClose() {
    ViewMgr.it.popByName('LoginDialog');
    super.onClose();
  }
}

/** They fill more than one page. */
async function askFinalists() {
  for (let page = 1; page <= Math.ceil(ArenaVO.FINALS_RANK / CRankDefaultPageNum); page++)
    await RankProxy.re.sendRankInfo(net.CmdRankType.rank_arena, page);
}

function phaseText({ startBattleTime, endBattleTime }: net.CmdArenaStatue): string {
  const now = TimeUtil.serverTime;
  if (now > endBattleTime) return '决赛已结束';
  if (now > startBattleTime) return '决赛进行中';
  const left = startBattleTime - now;
  return left > 0 ? StrUtil.format('{0} 后开始决赛', TimeUtil.leftTime1(left)) : '';
}

import { FireworksProxy } from '#activity/fireworks/FireworksProxy';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { QuickUseMgr } from '#items/item/QuickUseMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { countDown } from '../common/countDown';
import { goodsOf } from '../common/goodsOf';
import { showAmount } from '../common/showAmount';
import { FireworksItemScript } from './FireworksItemScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    FireworksView: undefined;
  }
}

const lanterns = 8;
/** Between one and the next. */
const beat = 210;
const unlimited = 99_999;
/** Until a new firework is offered for use; ms. */
const pause = 1000;

/** Fireworks over the harbour: some for nothing, and as many as one likes for a price. */
export class FireworksView extends BaseMediator<mui.ui.fireworks.FireworksViewUI> {
  static readonly NAME = 'FireworksView';
  static readonly fnId = EFnId.Fireworks;

  init() {
    this.toDialog();
    this._atlasNames = ['single/activity/yhqd_01.png', 'res/atlas/ui/fireworks.atlas'];
    this.viewComponent = new mui.ui.fireworks.FireworksViewUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.FireworksInfo]: () => this.showButton(),
      [CmdCode.FireworksBuy]: () => {
        this.showButton();
        clock.once(pause, this, this.offer);
      },
    };
  }

  onInitUI() {
    const { re } = FireworksProxy;
    const activity = re.getActivityVO();
    const config = re.getConfig();
    if (!activity || !config) {
      UIUtil.showTips('活动已结束');
      this.destroy();
      return;
    }
    const { btnReward, btnRecharge, btnRewardPre, lblActTime } = this.view;
    btnRecharge.on('click', () => AppFacade.it.sendJumpByFnId(EFnId.Pay));
    btnReward.on('click', this.buy, this);
    const prizes = re.getRewardRefs();
    btnRewardPre.visible = prizes.length > 0;
    btnRewardPre.on('click', () => openWindow('FireworksRewardView', prizes));
    const items = goodsOf(config.rewardPreview);
    for (let place = 0; place < lanterns; place++) {
      const lantern = this.view[`goods${place}` as 'goods0'];
      lantern.dataSource = items[place] ?? null;
      UIUtil.regScriptFlush(lantern, FireworksItemScript)!.float(place * beat);
    }
    this.showButton();
    countDown(lblActTime, activity.endTime, { text: '活动剩余时间:{0}', ended: '活动剩余时间:已结束' });
    CommonProxy.re.saveSameDayFirst(CommonName.Fireworks);
  }

  private showButton() {
    const { btnReward, lblCost, imgCost } = this.view;
    const { isFree } = FireworksProxy.re;
    btnReward.label = isFree ? StrUtil.format('免费') : '';
    lblCost.visible = imgCost.visible = !isFree;
    showAmount(imgCost, lblCost, ItemFactory.it.key2Item(FireworksProxy.re.getConfig()?.buyCost));
    RPMgr.setIcon(isFree, btnReward);
  }

  private buy() {
    const { re } = FireworksProxy;
    const activity = re.getActivityVO();
    const config = re.getConfig();
    if (!activity || !config) return UIUtil.showTips('活动已结束');
    const { activityId } = activity;
    if (re.isFree) return void spend(this.view.btnReward, () => re.sendFireworksBuy(activityId, 1, true));
    const price = ItemFactory.it.key2Item(config.buyCost);
    const goods = ItemFactory.it.key2Item(config.reward);
    if (!goods || !GoodsUtils.goodsCheck(price)) return;
    UIUtil.showGoodsBuyDialog({
      fnId: EFnId.Fireworks,
      price,
      goods,
      itemId: config.refId,
      limit: unlimited,
      ext: activityId,
    });
  }

  private offer() {
    const [firework] = goodsOf(FireworksProxy.re.getConfig()?.reward);
    if (firework) QuickUseMgr.it.addItem(firework.refId);
  }
}

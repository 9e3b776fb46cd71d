import { EggMachineProxy } from '#activity/eggMachine/EggMachineProxy';
import { type EggMachineRewardRef, percent, poolShare } from '#activity/eggMachine/eggMachineRefs';
import { clock } from '#engine/clock';
import type { Button } from '#engine/controls/Button';
import { random } from '#engine/random';
import { bounceOut, strongInOut } from '#engine/tween/ease';
import { Timeline } from '#engine/tween/Timeline';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { GameSetting } from '#frame/settings/GameSetting';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { countDown } from '../common/countDown';
import { countUp } from '../common/countUp';
import { showAmount } from '../common/showAmount';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    EggMachineView: undefined;
  }
}

type Capsule = mui.ui.eggMachine.EggMachineViewUI['uiEgg'];

const { One_Times, Ten_Times } = net.CmdBuyType;
const onDisplay = 12;
/** Each way of the crank, and the light; ms. */
const time = 500;
/** From where a capsule drops into the hatch. */
const fall = 70;

/** The capsule machine: a crank turns, a capsule drops, and the stock shrinks for everybody. */
export class EggMachineView extends BaseMediator<mui.ui.eggMachine.EggMachineViewUI> {
  static readonly NAME = 'EggMachineView';
  static readonly fnId = EFnId.EggMachine;
  private readonly timeline = new Timeline();
  private pond = 0;
  /** The prizes are shown at once, and the cranks may be used again. */
  private stopWaiting = () => {};

  init() {
    this.toDialog();
    this._atlasNames = ['res/atlas/ui/eggMachine.atlas', 'single/activity/xyndj_01.png'];
    this.viewComponent = new mui.ui.eggMachine.EggMachineViewUI();
  }

  protected override reactions(): Reactions {
    const showCounts = () => this.showCounts();
    return {
      [CmdCode.EggMachineInfo]: () => {
        this.showCounts();
        this.showRecords();
      },
      [CmdCode.EggMachineBuy]: showCounts,
      [CmdCode.EggMachineChangeBc]: () => {
        this.showCounts();
        if (!this.timeline.playing) this.showRecords();
      },
    };
  }

  onInitUI() {
    const { re } = EggMachineProxy;
    const activity = re.getActivityVO();
    const config = re.getConfig();
    if (!activity || !config) {
      UIUtil.showTips('活动已结束');
      this.destroy();
      return;
    }
    const { view } = this;
    const [one, ten] = [config.oneTimeCost, config.tenTimesCost].map(cost => ItemFactory.it.key2Item(cost));
    view.imgJackpot1.skin = view.imgJackpot2.skin = ItemFactory.it.refId2Item(config.pondType).getIcon();
    view.lblAddAmount.text = config.addPondNum;
    showAmount(view.imgConsume1, view.lblConsume1, one);
    showAmount(view.imgConsume2, view.lblConsume2, ten);
    this.fillMachine(re.getRewardRefs());
    view.btnLeft.on('click', () => this.draw(view.btnLeft, activity.activityId, One_Times, one));
    view.btnRight.on('click', () => this.draw(view.btnRight, activity.activityId, Ten_Times, ten));
    view.btnReward.on('click', () => openWindow('EggMachineReward', re.getRewardRefs()));
    this.showCounts();
    this.showRecords();
    countDown(view.lblActTime, activity.endTime, { text: '活动剩余时间:{0}', ended: '活动剩余时间:已结束' });
    CommonProxy.re.saveSameDayFirst(CommonName.EggMachine);
    void re.sendEggMachineInfo(activity.activityId); // others have drawn meanwhile
  }

  override onClose() {
    this.timeline.reset();
    if (!GameSetting.inLogout) this.stopWaiting();
  }

  private eggAt(place: number): Capsule {
    return this.view[`egg${place}` as 'egg0'];
  }

  // ---- what is in it

  private fillMachine(rows: readonly EggMachineRewardRef[]) {
    const shown = rows.filter(({ showReward }) => showReward).slice(0, onDisplay);
    for (let place = 0; place < onDisplay; place++) {
      const egg = this.eggAt(place);
      const row = shown[place];
      egg.visible = !!row;
      if (!row) continue;
      const item = ItemFactory.it.key2Item(row.reward);
      fillCapsule(egg, item, row);
      egg.imgItemBg.on('click', () => showGoodsTip(item));
    }
  }

  private showCounts() {
    const { re } = EggMachineProxy;
    const { lblAccAmount, lblSurplus, panelProg, imgProg } = this.view;
    const pond = re.getEggMachineInfo()?.leftPond?.count ?? 0;
    countUp(lblAccAmount, pond, this.pond > 0 && pond > this.pond, String);
    this.pond = pond;
    const left = re.getEggSurplusNum();
    const total = re.getRewardRefs().reduce((all, { count }) => all + count, 0);
    lblSurplus.text = `${left}/${total}`;
    panelProg.height = Math.max(1, (imgProg.height * left) / (total || 1));
  }

  private showRecords() {
    const { htmlRecord, boxRecords, lblNone } = this.view;
    htmlRecord.innerHTML = EggMachineProxy.re.getPrizeRecords();
    lblNone.visible = !htmlRecord.innerHTML;
    boxRecords.height = htmlRecord.contentHeight;
  }

  // ---- drawing

  private draw(crank: Button, activityId: string, type: net.CmdBuyType, cost: ItemVO | null) {
    const { btnLeft, btnRight } = this.view;
    void spend([btnLeft, btnRight], async () => {
      if (!GoodsUtils.goodsCheck(cost)) return;
      const prizes = ItemFactory.it.data2Items(await EggMachineProxy.re.sendEggMachineBuy(activityId, type));
      if (!this.view.destroyed) await this.turn(crank, prizes[0]);
      UIUtil.showRewardGetTip(prizes);
      if (!this.view.destroyed) this.showRecords();
    });
  }

  /** The crank turns and comes back, a capsule drops into the hatch, and it gets light around it; or the player leaves. */
  private turn(crank: Button, prize: ItemVO): Promise<void> {
    const { uiEgg, imgShadow } = this.view;
    fillCapsule(uiEgg, prize);
    this.shake();
    SoundMgr.it.playSound('crank');
    const { y } = uiEgg;
    Object.assign(uiEgg, { visible: true, alpha: 0, y: y - fall });
    this.timeline
      .to(crank, { angle: 90 }, time, { ease: strongInOut })
      .to(crank, { angle: 0 }, time, { ease: strongInOut })
      .to(uiEgg, { alpha: 1 }, 80, { offset: -time })
      .to(uiEgg, { y }, time - 80, { ease: bounceOut })
      .to(imgShadow, { alpha: 1 }, time);
    clock.once(time, this, () => SoundMgr.it.playSound('capsule'));
    return new Promise(done => {
      this.timeline.complete = () => {
        imgShadow.alpha = 0;
        uiEgg.visible = false;
        this.timeline.reset();
        done();
      };
      this.timeline.play();
      this.stopWaiting = done;
    });
  }

  /** All capsules jump while the crank turns. */
  private shake() {
    for (let place = 0; place < onDisplay; place++) {
      const egg = this.eggAt(place);
      const { x, y } = egg;
      const jump = (left: number) => {
        const reach = left && 7;
        const to = { x: x + reach * (2 * random() - 1), y: y - reach * random() };
        tween(egg, to, 90, { done: () => left && jump(left - 1) });
      };
      jump(8);
    }
  }
}

/** Its shell has the colour of what is in it. */
function fillCapsule(egg: Capsule, item: ItemVO | null, row?: EggMachineRewardRef) {
  const shell = `ui/eggMachine/xyndj_qiu_0${(item?.getQuality() ?? 0) + 1}`;
  egg.imgItemBg.skin = `${shell}.png`;
  egg.imgItemBg1.skin = `${shell}_1.png`;
  egg.imgItemIcom.skin = item?.getIcon() ?? '';
  egg.lblRatio.text = row?.rewardType === poolShare ? `${percent(row.rewardRate)}%` : '';
}

import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import type { TipItem, TipPlayer } from '#frame/services';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { ObjPool } from '#frame/util/ObjPool';
import { LayerMgr } from '#frame/window/LayerMgr';
import { ViewMgr } from '#frame/window/ViewMgr';
import { single } from '#mvc/instances';
import { PopUps } from '#player/popup/PopUps';
import { Surprises } from '#player/popup/Surprises';
import { PowerTips } from './PowerTips';
import { PvpKillTips } from './PvpKillTips';
import { PvpOccupyTips } from './PvpOccupyTips';
import { RewardItemTip } from './RewardItemTip';
import { TextTip } from './TextTip';
import { TextTip2 } from './TextTip2';
import type { Tip } from './Tip';

/** Of each kind; what comes beyond is dropped. */
const mostInFlight = 11;
/** How long the power stands, rolling included, and by when it has been read. */
const [powerTime, powerRead] = [2800, 1500];
/** How long rewards fly, where the power would stand. */
const rewardTime = 1800;

function drop<T>(list: T[], item: T) {
  const index = list.indexOf(item);
  if (index >= 0) list.splice(index, 1);
}

/** Short messages that float above everything and go by themselves. */
export class TipsMgr {
  private textTips: TextTip[] = [];
  private rewardTips: RewardItemTip[] = [];
  private occupyTips: PvpOccupyTips[] = [];
  private killTips: PvpKillTips[] = [];

  private powerTips: PowerTips | null = null;
  private lastPower = 0;
  private powerSince = 0;
  /** What the power has changed by since the banner began. */
  private changePower = 0;
  private changeFinish = true;
  /** What came while something else was to be seen first. */
  private heldRewards: TipItem[] = [];
  /** From the first number to the last. */
  private heldPower: [before: number, now: number] | null = null;

  static get it(): TipsMgr {
    return single(TipsMgr);
  }

  constructor() {
    AppFacade.dsp.on(NotifyName.ReActiveView, this, this.tellPower);
    AppFacade.dsp.on(NotifyName.MediatorOpen, this, this.giveWay);
  }

  /** The name of the place that one has entered is to be read. */
  get tellsPlace(): boolean {
    return this.textTips.some(tip => tip instanceof TextTip2);
  }

  /** The name of a place would lie over the title of a dialog, and everything over a new level. */
  private giveWay() {
    const isLevel = Surprises.it.isShown('level');
    for (const tip of this.textTips.filter(each => isLevel || each instanceof TextTip2)) this.dismiss(tip);
    if (!isLevel || !this.powerTips) return;
    this.holdPower();
    if (this.heldPower) this.showLater();
  }

  /** What nobody has read yet comes again. */
  holdPower() {
    if (!this.powerTips) return;
    const [before, now] = this.powerTips.dataSource as [number, number];
    const first = clock.now - this.powerSince < powerRead ? before : now;
    const last = now + this.changePower;
    if (first !== last) this.heldPower = [first, last];
    clock.clear(this, this.removePowerTips);
    this.changePower = 0;
    this.removePowerTips();
  }

  private dismiss(tip: TextTip) {
    drop(this.textTips, tip);
    tip.leave();
  }

  /** Without `repeat`, a text that is to be read already is not shown again. What has been read gives way to it. */
  showTextTips(text: string, repeat = true, html = false, second = false) {
    if (!repeat && this.textTips.some(tip => tip.text === text)) return;
    for (const tip of this.textTips.filter(({ isRead }) => isRead)) this.dismiss(tip);
    this.show(this.textTips, second ? TextTip2 : TextTip, tip => {
      tip.setText(text, html);
      tip.isCrowded = !this.changeFinish;
    });
  }

  showRewardTips(item: TipItem) {
    if (this.isHeld()) {
      this.heldRewards.push(item);
      return;
    }
    this.show(this.rewardTips, RewardItemTip, tip => tip.setItem(item));
    SoundMgr.it.playSound('item');
    Surprises.it.begin('gains');
    clock.once(rewardTime, this, this.endGains);
  }

  private endGains() {
    Surprises.it.end('gains');
  }

  showRewardTipss(items: readonly TipItem[]) {
    for (const item of items) this.showRewardTips(item);
  }

  showPvpOccupyTips(who: string, target: string, text: string, own = true) {
    this.show(this.occupyTips, PvpOccupyTips, tip => tip.setUI(who, target, text, own));
  }

  showPvpKillTips(player: TipPlayer, count: number, own = true) {
    this.show(this.killTips, PvpKillTips, tip => tip.setUI(player, count, own));
  }

  private show<T extends Tip>(inFlight: T[], type: new () => T, fill: (tip: T) => void) {
    const { topLayer } = LayerMgr.it;
    if (!topLayer || inFlight.length >= mostInFlight) return; // the screen may not be there yet
    const tip = ObjPool.it.getObj(type);
    fill(tip); // when this fails, nothing is in the way of the next
    topLayer.addChild(tip.ui);
    inFlight.push(tip);
    tip.play(inFlight.length, () => {
      tip.recycleSelf();
      drop(inFlight, tip);
    });
  }

  // ---- the player's power

  /** A change that comes while the banner runs is shown after it; of several only the last. */
  showPowerTips([before, now]: [before: number, now: number]) {
    if (this.isHeld() || ViewMgr.it.tellsPower) {
      const [first, last] = this.heldPower ?? [before, before];
      this.heldPower = [last === before ? first : before, now]; // somebody else may play meanwhile
      return;
    }
    if (!this.changeFinish) {
      this.changePower = now - this.lastPower;
      return;
    }
    this.lastPower = now;
    this.powerSince = clock.now;
    this.changeFinish = false;
    Surprises.it.begin('power');
    this.powerTips ??= LayerMgr.it.topLayer.addChild(new PowerTips());
    this.powerTips.dataSource = [before, now];
    for (const tip of this.textTips.filter(({ coversPower }) => coversPower))
      tip.isRead ? this.dismiss(tip) : tip.giveRoom();
    clock.once(powerTime, this, this.removePowerTips);
  }

  /** All that the crew has gained while a window showed it piece by piece. */
  private tellPower() {
    if (this.heldPower && !ViewMgr.it.tellsPower && !this.isHeld()) this.showHeld();
  }

  removePowerTips() {
    const { lastPower, changePower } = this;
    this.changeFinish = true;
    this.changePower = 0;
    if (changePower) this.showPowerTips([lastPower, lastPower + changePower]);
    if (!this.changeFinish) return;
    this.powerTips?.destroy();
    this.powerTips = null;
    Surprises.it.end('power');
  }

  // ---- what would lie over a surprise, or give it away

  private isHeld(): boolean {
    const isHeld = PopUps.it.precede('gain');
    if (isHeld) this.showLater();
    return isHeld;
  }

  private showLater() {
    const name = 'gains';
    if (!PopUps.it.isWaiting(name))
      PopUps.it.add({ rank: 'gain', name, until: 'nothing', open: () => this.showHeld() });
  }

  private showHeld() {
    const { heldPower, heldRewards } = this;
    this.heldPower = null;
    this.heldRewards = [];
    this.showRewardTipss(heldRewards);
    if (heldPower) clock.once(heldRewards.length ? rewardTime : 0, this, this.showPowerTips, heldPower);
  }
}

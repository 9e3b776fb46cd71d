import { LotteryProxy } from '#activity/lottery/LotteryProxy';
import { clock } from '#engine/clock';
import { randomOf } from '#engine/random';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { AniMgr } from '#frame/animation/AniMgr';
import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { mui } from '#mui';
import type { LotteryPlayerItem } from './LotteryPlayerItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    LotteryGetDebrisDialog: undefined;
  }
}

const lampX = [-35, 203, 436];
const lastStep = 15;

/** The last draw once more: the lamp jumps about until it stops on who was drawn. */
export class LotteryGetDebrisDialog extends BaseMediator<mui.ui.lottery.LotteryGetDebrisDialogUI> {
  static readonly NAME = 'LotteryGetDebrisDialog';
  private readonly past = LotteryProxy.re.getLotteryPastVO();
  private steps = -1;

  init() {
    this.toDialog(false);
    this.viewComponent = new mui.ui.lottery.LotteryGetDebrisDialogUI();
  }

  onInitUI() {
    const { past } = this;
    const { listCard, imgDebris } = this.view;
    if (!past) return void clock.frameOnce(1, this, this.destroy);
    listCard.renderHandler = (cell: LotteryPlayerItem) => {
      const entry = cell.dataSource as (typeof past.lotteryGeneralVOs)[number];
      cell.setData(entry);
      cell.setExtract(past.index.includes(entry.index));
    };
    listCard.array = [...past.lotteryGeneralVOs];
    imgDebris.scale.set(0);
    imgDebris.alpha = 0;
    this.step();
  }

  private step() {
    const past = this.past!;
    const free = [1, 2, 3].filter(place => !past.index.includes(place));
    this.steps++;
    const isLast = past.index.length >= 2 || this.steps > lastStep;
    this.view.imgLamp.x = lampX[(isLast ? past.lotteryIndex : randomOf(free)) - 1];
    this.view.imgLamp.alpha = 0;
    tween(this.view.imgLamp, { alpha: 1 }, 200, { done: () => (isLast ? this.showGain() : this.step()) });
  }

  private showGain() {
    const light = AniMgr.it.addAni('lottery', this.view.imgLamp, this.mediatorName);
    light.position.set(153, 357);
    light.play(0, false);
    const end = () => clock.once(1000, this, this.destroy);
    tween(this.view.imgDebris, { alpha: 1, scaleX: 1, scaleY: 1 }, 400, { done: end });
  }

  override onClose() {
    const drawn = this.past?.isNew && this.past.getLotteryGeneralVO();
    if (drawn) openWindow('LotteryGetPlayerDialog', drawn.general);
    else AppFacade.it.eventAll(NotifyName.LotteryGetDebrisClose);
  }
}

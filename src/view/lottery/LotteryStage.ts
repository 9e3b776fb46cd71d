import type { LotteryPastVO } from '#activity/lottery/LotteryVO';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { backOut, strongOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { SoundMgr } from '#frame/sound/SoundMgr';
import type { mui } from '#mui';
import type { LotteryPlayerItem } from './LotteryPlayerItem';

/** Where the lamp hangs over each of the three cards. */
const lampX = [-35, 203, 436];
const raised = -833;
const cordUp = -133;
/** The lamp visits so many cards, the last ones slower. */
const lastStep = 15;
const slowFrom = 12;

/** What moves on the stage of recruiting: panels, lamp, curtain. Each movement tells when it is over. */
export class LotteryStage {
  private position = -1;
  private steps = -1;

  constructor(private readonly view: mui.ui.lottery.LotteryMainViewUI) {}

  private get cards(): LotteryPlayerItem[] {
    return this.view.listCard.cells as LotteryPlayerItem[];
  }

  card(place: number): LotteryPlayerItem | undefined {
    return this.cards[place - 1];
  }

  /** Before the curtain rises for the first time. */
  close() {
    const { listCard, imgCurtain, boxTop, boxUBottom, boxBottom, uiTop } = this.view;
    listCard.alpha = 0;
    imgCurtain.y = 0;
    boxTop.scale.set(0);
    boxUBottom.scale.set(0);
    boxBottom.bottom = this.below;
    uiTop.top = -110;
  }

  private get below(): number {
    return -this.view.boxBottom.height - 60;
  }

  // ---- panels

  hidePanels() {
    this.movePanels(0, this.below, -110);
  }

  showPanels() {
    this.movePanels(1, 0, DeviceMgr.totalTopHeight);
  }

  private movePanels(scale: number, bottom: number, top: number) {
    const { boxTop, boxBottom, boxUBottom, uiTop } = this.view;
    tween(boxTop, { scaleX: scale, scaleY: scale }, 150, { replace: true });
    tween(boxBottom, { bottom }, 100, { replace: true });
    tween(boxUBottom, { scaleX: scale, scaleY: scale }, 100, { replace: true });
    tween(uiTop, { top }, 100, { replace: true });
  }

  showNumbers(shown: boolean) {
    this.cards.forEach((card, index) => {
      card.updateCardNumEffect(!shown, shown ? 70 * index : 0);
    });
  }

  // ---- lamp

  /** It wanders over the cards that can still be drawn, and stops on the one that was. */
  sweep(past: LotteryPastVO, done: () => void) {
    this.showNumbers(false);
    this.view.imgLamp.visible = this.view.imgLampMask.visible = true;
    this.steps = -1;
    this.position = -1;
    this.step(past, done);
  }

  private step(past: LotteryPastVO, done: () => void) {
    this.steps++;
    do this.position = (this.position + 1) % lampX.length;
    while (past.index.includes(this.position + 1) && past.index.length < lampX.length);
    if (past.index.length >= 2) {
      this.light(past.lotteryIndex - 1);
      done();
    } else if (this.steps > lastStep) {
      this.light(past.lotteryIndex - 1);
      this.fadeIn(done);
    } else {
      this.light(this.position);
      const next = () => this.step(past, done);
      this.fadeIn(() => (this.steps >= slowFrom ? clock.once(60, this, next) : next()));
    }
  }

  private light(place: number) {
    const { imgLamp, imgLampMaskBg1, imgLampMaskBg2, imgLampMaskBg3 } = this.view;
    imgLamp.x = lampX[place];
    SoundMgr.it.playSound('tab', 1, undefined, 1 + Math.max(0, this.steps) / 30);
    [imgLampMaskBg1, imgLampMaskBg2, imgLampMaskBg3].forEach((shade, index) => {
      shade.visible = index !== place;
    });
  }

  private fadeIn(done: () => void) {
    const { imgLamp } = this.view;
    imgLamp.alpha = 0;
    tween(imgLamp, { alpha: 1 }, 80, { replace: true, done });
  }

  darken() {
    const { imgLamp, imgLampMask, imgDebris } = this.view;
    imgLamp.visible = imgLampMask.visible = imgDebris.visible = false;
  }

  // ---- what was won

  /** Shards leap up before whom they belong to, stay for a moment and are gone. */
  showGain(place: number, done: () => void) {
    const { imgDebris } = this.view;
    const [, middle] = lampX;
    stopTweens(imgDebris);
    imgDebris.centerX = (lampX[place - 1] ?? middle) - middle;
    imgDebris.visible = true;
    imgDebris.scale.set(0);
    const shrink = () => {
      done();
      tween(imgDebris, { scaleX: 0, scaleY: 0 }, 100, { done: () => (imgDebris.visible = false) });
    };
    const settle = () =>
      tween(imgDebris, { scaleX: 1, scaleY: 1 }, 100, { done: () => clock.once(2000, this, shrink) });
    tween(imgDebris, { scaleX: 1.1, scaleY: 1.1 }, 100, { delay: 100, ease: backOut, done: settle });
  }

  // ---- curtain

  raise(redraw: () => void, done: () => void) {
    const { imgCurtain, listCard } = this.view;
    const open = () => {
      this.showPanels();
      this.showNumbers(true);
      tween(listCard, { alpha: 1 }, 100, {
        done: () => {
          redraw();
          done();
        },
      });
    };
    tween(imgCurtain, { y: raised }, 300, { replace: true, done: open });
  }

  /** The cord is pulled, the curtain falls, and rises before three others. */
  change(redraw: () => void, done: () => void) {
    const { imgCord, imgCurtain, listCard } = this.view;
    this.darken();
    imgCord.visible = true;
    const fall = () => {
      imgCord.visible = false;
      tween(listCard, { alpha: 0 }, 400, { done: redraw });
      this.hidePanels();
      const rise = () => clock.once(100, this, () => this.raise(redraw, done));
      tween(imgCurtain, { y: 0 }, 500, { ease: strongOut, replace: true, done: rise });
    };
    const release = () => tween(imgCord, { y: cordUp }, 100, { done: fall });
    tween(imgCord, { y: 0 }, 100, { replace: true, done: release });
  }

  /** A number that has changed. */
  swell(label: Node) {
    tween(label, { scaleX: 1.3, scaleY: 1.3 }, 100, {
      replace: true,
      done: () => tween(label, { scaleX: 1, scaleY: 1 }, 100),
    });
  }

  end() {
    clock.clearAll(this);
  }
}

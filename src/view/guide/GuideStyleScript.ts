import type { Node } from '#engine/Node';
import { Script } from '#engine/Script';
import { stage } from '#engine/Stage';
import { backOut, sineInOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { Timeline } from '#engine/tween/Timeline';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { ELayerType } from '#frame/enums/client';
import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import type { mui } from '#mui';
import type { GuideVO } from '#player/guide/GuideVO';
import { GuideTipsScript } from './GuideTipsScript';

const darkness = 0.6;
/** How much of the eye's picture is clear. */
const clearShare = 0.4;
/** Of the light round a target, in pixels. */
const [rim, ringSize, roundness] = [22, 208, 1.4];
const breath = { scale: 1.08, time: 900 };
const nudge = { distance: 14, time: 600 };
/** The light closes in on the target again when somebody taps beside it. */
const reminder = { scale: 1.5, time: 350 };

/** Puts dark, light and hand round the target, and hears of taps beside it. */
export class GuideStyleScript extends Script {
  private readonly motion = new Timeline();

  private get view(): mui.ui.guide.GuideMainUI {
    return this.node as mui.ui.guide.GuideMainUI;
  }

  flush(step: GuideVO, rect: Node) {
    const target = step.getTrigger()?.getUI();
    if (!target) return;
    const { boxRect, boxEye, boxBlink, imgCenter } = this.view;
    const corner = this.view.toLocal(target.toGlobal({ x: 0, y: 0 }));
    rect.position.set(corner.x, corner.y);
    rect.size(target.displayWidth, target.displayHeight);
    Object.assign(rect, { angle: target.angle, hitArea: target.hitArea });
    boxRect.visible = !step.skipAnyWhere();

    boxEye.visible = step.needMask();
    boxEye.alpha = darkness;
    const stretch = (size: number, own: number) => Math.max(1, size / (clearShare * own));
    boxEye.scale.set(stretch(target.width, imgCenter.width), stretch(target.height, imgCenter.height));
    boxEye.position.set(corner.x + rect.width / 2, corner.y + rect.height / 2);

    boxBlink.visible = step.needHand();
    boxBlink.position.set(corner.x + Math.floor(rect.width / 2), corner.y + Math.floor(rect.height / 2));
    this.light(rect);
    UIUtil.regScript(this.view, GuideTipsScript)?.flush(step, rect);
  }

  private light({ width, height }: Node) {
    const { uiFocus, uiHand, boxBlink } = this.view;
    const { imgRing, imgFrame } = uiFocus;
    const isRound = width / height < roundness && height / width < roundness;
    imgRing.visible = isRound;
    imgFrame.visible = !isRound;
    const reach = Math.hypot(width, height) / 2 + rim;
    const across = isRound ? 2 * Math.min(reach, ringSize / 2) : width + 2 * rim;
    imgRing.size(across, across);
    imgRing.position.set(-across / 2, -across / 2);
    imgFrame.size(width + 2 * rim, height + 2 * rim);
    imgFrame.position.set(-width / 2 - rim, -height / 2 - rim);
    // From the side that has more room.
    const side = boxBlink.x < stage.width / 2 ? 1 : -1;
    uiHand.scaleX = side;
    uiHand.x = (side * across) / 2 - side * nudge.distance;
    this.move();
  }

  private move() {
    if (this.isMoving) return;
    this.isMoving = true;
    const { uiFocus, uiHand } = this.view;
    const { scale, time } = breath;
    const ease = sineInOut;
    this.motion
      .to(uiFocus, { scaleX: scale, scaleY: scale }, time / 2, { ease })
      .to(uiFocus, { scaleX: 1, scaleY: 1 }, time / 2, { ease })
      .play(true);
    const { x } = uiHand.imgHand;
    this.beckoning
      .to(uiHand.imgHand, { x: x + nudge.distance }, nudge.time / 2, { ease })
      .to(uiHand.imgHand, { x }, nudge.time / 2, { ease })
      .play(true);
  }

  private isMoving = false;
  private readonly beckoning = new Timeline();

  onBtnSkip(step: GuideVO) {
    if (step.skipAnyWhere()) step.getTrigger()?.guideNext();
    else if (step.needSkip())
      UIUtil.showGameTips({
        content: tran(Lang.z37),
        layer: ELayerType.Top,
        confirmCb: () => AppFacade.it.sendNotification(NotifyName.GuideEnd, step),
      });
    else this.remind();
  }

  private remind() {
    const { boxBlink } = this.view;
    boxBlink.scale.set(reminder.scale);
    tween(boxBlink, { scaleX: 1, scaleY: 1 }, reminder.time, { ease: backOut, replace: true });
  }

  protected override onDestroy() {
    this.motion.reset();
    this.beckoning.reset();
    const { uiFocus, uiHand, boxBlink } = this.view;
    stopTweens(boxBlink);
    boxBlink.scale.set(1);
    uiFocus.scale.set(1);
    uiHand.imgHand.x = uiHand.imgHand.width / 2;
  }
}

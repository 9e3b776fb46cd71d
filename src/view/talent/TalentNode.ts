import { clock } from '#engine/clock';
import type { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { Timeline } from '#engine/tween/Timeline';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { TalentProxy } from '#hero/talent/TalentProxy';
import type { TalentRef } from '#hero/talent/TalentRefMgr';
import { C_Player } from '#player/player/PlayerVO';
import { pay } from '../common/pay';

/** Which node a bubble tells about, where that is on the stage, and what its button does. */
export type TalentTip = readonly [
  refId: number | null,
  advanceLevel: number | null,
  x: number,
  y: number,
  action: () => void,
];

declare module '#mvc/bodies' {
  interface NotificationBodies {
    TalentTips: TalentTip;
  }
}

interface Parts extends Node {
  box: Node;
  imgItem: Image;
  imgAtr: Node;
  imgLight: Node;
  lbNum: Label;
}

/** An arrow that bobs between two heights while the node below it can be lit. */
export class Bob {
  private readonly timeline = new Timeline();
  private on = false;

  constructor(
    private readonly arrow: Node,
    private readonly high: number,
  ) {}

  get isShown(): boolean {
    return this.on;
  }

  show(on: boolean) {
    this.arrow.visible = on;
    if (on === this.on) return;
    this.stop();
    this.on = on;
    if (on) this.play();
  }

  private play() {
    const { arrow, high, timeline } = this;
    timeline.reset();
    for (const y of [high, high + 10, high, high + 10]) timeline.to(arrow, { y }, 200);
    timeline.complete = () => clock.once(1000, this, this.play);
    timeline.play();
  }

  stop() {
    clock.clear(this, this.play);
    this.timeline.reset();
    this.on = false;
    if (!this.arrow.destroyed) this.arrow.y = 0;
  }
}

/** Grey until it is lit. */
export function drawTalent(
  { box, imgItem, imgLight, lbNum }: Parts,
  ref: TalentRef,
  isLit: boolean,
  canLight: boolean,
) {
  box.gray = !isLit || ref.level > C_Player.level;
  imgItem.skin = getAsset(ref.imgAtrBg);
  imgLight.visible = canLight;
  const [first] = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(ref.attrs));
  lbNum.text = first ? `${first[0]}${first[1]}` : '';
}

/** Tells about the node that was tapped. Lit is what the server holds for the next one, so nothing more is asked meanwhile. */
export function tellTalent(image: Node, ref: TalentRef, isAdvance: boolean, light: () => Promise<void>) {
  const { x, y } = image.toGlobal({ x: image.width / 2, y: image.height / 2 });
  const action = () => {
    if (ref.level > C_Player.level) UIUtil.showTips('请提升船团等级');
    else void pay(TalentProxy.re, ref.cost, light);
  };
  const tip: TalentTip = [isAdvance ? null : ref.refId, isAdvance ? ref.level : null, x, y, action];
  AppFacade.it.sendNotification(NotifyName.TalentTips, tip);
}

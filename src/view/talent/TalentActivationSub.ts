import { dispatch, PointerEvent } from '#engine/Pointer';
import { stage } from '#engine/Stage';
import { tween } from '#engine/tween/Tween';
import { JudgeColorGood } from '#frame/settings/colors';
import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { TalentProxy } from '#hero/talent/TalentProxy';
import { TalentRefMgr } from '#hero/talent/TalentRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { TalentTip } from './TalentNode';

/** Of the bubble, from its left edge, lies on the point. */
const anchor = 146;
/** How far the point may be from where the bubble would reach the screen's edge. */
const reach = 110;
const advanceShift = 30;
const distance = 60;
const edge = 100;
/** A tap so near the point means the node that the bubble tells of. */
const ownNode = 70;

/** What one node gives and costs, beside it. The first tap closes it, and counts for what lies there. */
export class TalentActivationSub extends mui.ui.talent.sub.TalentActivationSubUI {
  private readonly point = { x: 0, y: 0 };

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    this.on('click', this.leave, this);
  }

  private leave({ target, stageX, stageY }: PointerEvent) {
    const { x, y } = this.point;
    const isBeside = target === this && Math.hypot(stageX - x, stageY - y) > ownNode;
    this.destroy();
    const below = isBeside && stage.input.nodeAt(stageX, stageY);
    if (below) dispatch(new PointerEvent('click', below, stageX, stageY));
  }

  show([refId, advanceLevel, x, y, action]: TalentTip) {
    Object.assign(this.point, { x, y });
    const talents = TalentProxy.re.getTalentVO();
    const isAdvance = refId === null;
    const ref = isAdvance
      ? TalentRefMgr.it.getTalentAdvanceLevelRef(advanceLevel ?? 0)
      : TalentRefMgr.it.getTalentRef(refId);
    if (!ref || !talents) return this.destroy();
    const [lit, next] = isAdvance ? [talents.advanceIds, talents.nextAdvanceId] : [talents.refIds, talents.nextId];
    const isLit = lit.includes(ref.refId);
    const isNext = ref.refId <= next;
    this.lbName.text = ref.name;
    this.lbCount.text = ref.desc;
    this.boxActivation.visible = !isLit;
    this.imgActivation.visible = isLit;
    this.btnAc.label = isNext ? '激活' : Lang.b43;
    this.btnAc.disabled = !isNext;
    this.boxItem.visible = isNext;
    const item = ItemFactory.it.key2Item(ref.cost);
    this.imgItem.skin = item?.getIcon() ?? '';
    this.lbNumCount.text = StrUtil.brief(item?.count ?? 0);
    this.lbNumCount.color = JudgeColorGood(item?.isEnough()) ?? '';
    this.btnAc.on('click', (event: PointerEvent) => {
      event.stopPropagation();
      action();
      this.destroy();
    });
    this.pointAt(x, y, isAdvance ? advanceShift : 0);
  }

  /** Above the point, or below it where there is no room. */
  private pointAt(stageX: number, stageY: number, shift: number) {
    const { img, imgTail } = this;
    const point = this.toLocal({ x: stageX, y: stageY });
    const x = Math.min(Math.max(0, point.x), this.width - img.width + reach) + shift;
    const isAbove = point.y - distance - img.height > edge;
    img.pivot.set(anchor, isAbove ? img.height : 0);
    img.position.set(x, point.y + (isAbove ? -distance : distance));
    imgTail.x = Math.min(img.width - 40, Math.max(40, point.x - x + anchor));
    imgTail.scaleY = isAbove ? 1 : -1;
    if (!isAbove) imgTail.y = 6;
    img.scale.set(0);
    tween(img, { scaleX: 1, scaleY: 1 }, 100);
  }
}

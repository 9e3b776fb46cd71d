import { ViewMgr } from '#frame/window/ViewMgr';
import type { GuideTrigger } from './GuideTrigger';
import { EGuideSkip, EGuideTips, type GuideExtra, type GuideRef } from './guideRefs';
import { createTrigger } from './triggers/GuideFactory';

/** A step of the tutorial. */
export class GuideVO {
  /** What a target's lookup leaves for the step's script. */
  returnInfo: unknown = null;
  private trigger: GuideTrigger | null = null;
  private over = false;
  private readonly info: GuideExtra;

  constructor(private readonly ref: GuideRef) {
    this.info = ref.exeInfo ? JSON.parse(ref.exeInfo) : {};
  }

  static create(ref: GuideRef): GuideVO {
    return new GuideVO(ref);
  }

  get refId(): number {
    return this.ref.refId;
  }

  /** From now on it watches for its beginning, which may have come already. */
  init() {
    this.trigger = createTrigger(this);
    this.trigger?.initCheck();
  }

  clear() {
    this.trigger?.clear();
    this.trigger = null;
    this.returnInfo = null;
    this.over = false;
  }

  done() {
    this.trigger?.clear();
    this.trigger = null;
    this.over = true;
  }

  isDone(): boolean {
    return this.over;
  }

  // ---- the row

  getRef(): GuideRef {
    return this.ref;
  }

  getUIId(): number {
    return this.ref.uiId;
  }

  getExEInfo(): GuideExtra {
    return this.info;
  }

  getTrigger(): GuideTrigger | null {
    return this.trigger;
  }

  getGroupId(): number {
    return this.ref.group;
  }

  needMask(): boolean {
    return [EGuideSkip.MaskAndNoSkip, EGuideSkip.MaskAndSkip].includes(this.ref.skipType);
  }

  /** A tap beside the target offers to end the group. */
  needSkip(): boolean {
    return [EGuideSkip.MaskAndSkip, EGuideSkip.NoMaskAndSkip].includes(this.ref.skipType);
  }

  needHand(): boolean {
    return [EGuideTips.Normal, EGuideTips.Dialog, EGuideTips.Finger].includes(this.ref.tipType);
  }

  needWords(): boolean {
    return [EGuideTips.Arrow, EGuideTips.Dialog, EGuideTips.Talk].includes(this.ref.tipType);
  }

  /** A tap anywhere counts. */
  skipAnyWhere(): boolean {
    return [EGuideTips.Arrow, EGuideTips.Finger].includes(this.ref.tipType);
  }

  isCurView(): boolean {
    const { name } = this.getExEInfo();
    return !!name && !!ViewMgr.it.getMediator(name);
  }
}

import { EFnId } from '#frame/enums/EFnId';
import type { SubClass } from '#frame/window/TabMediator';
import { FnMgr } from '#player/fn/FnMgr';
import { DaySigninSub } from './DaySigninSub';

/** The pages of `ActivityMainView` by function. A part without one has no tab; each feature adds its own line. */
export const activityPages: Readonly<Record<number, SubClass>> = {
  [EFnId.DaySignin]: DaySigninSub,
};

/** Whether other windows may point to a page. */
export const hasActivityPage = (fnId: EFnId): boolean => fnId in activityPages && FnMgr.it.isShow(fnId);

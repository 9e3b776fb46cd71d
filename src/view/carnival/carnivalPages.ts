import { EFnId } from '#frame/enums/EFnId';
import type { SubClass } from '#frame/window/TabMediator';
import { CarnivalSub } from './CarnivalSub';

/** The pages of `CarnivalMain` by function. A part without one has no tab; each feature adds its own line. */
export const carnivalPages: Readonly<Record<number, SubClass>> = {
  [EFnId.Carnival]: CarnivalSub,
};

import { EFnId } from '#frame/enums/EFnId';
import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = {
  FnTipOpen: () => EFnId.Bag,
  MoreFnMain: null, // it closes while there is nothing more
};

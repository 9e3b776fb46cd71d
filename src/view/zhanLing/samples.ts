import { EFnId } from '#frame/enums/EFnId';
import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = {
  ModuleZhanLing: () => EFnId.ModuleZhanLing,
  'ModuleZhanLing flowers': () => EFnId.XCQDZhanLing,
  'ModuleZhanLing surf': () => EFnId.HSHDZhanLing,
};

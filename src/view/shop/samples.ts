import { EFnId } from '#frame/enums/EFnId';
import { JumpFnVO } from '#frame/JumpFnVO';
import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = { ShopMain: () => JumpFnVO.create(EFnId.DiamondShop) };

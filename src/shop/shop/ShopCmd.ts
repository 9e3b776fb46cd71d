import { EFnId } from '#frame/enums/EFnId';
import { opening } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';

/** Opens the shop on the page that was asked for. */
export class ShopCmd extends SimpleCommand {
  static readonly NAME = 'ShopCmd';
  static readonly hears: Reactions = opening(
    [EFnId.Shop, EFnId.DiamondShop, EFnId.DailyShop, EFnId.Vip, EFnId.Pay],
    jump => openWindow('ShopMain', jump),
  );
}

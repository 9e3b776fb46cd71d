import { EFnId } from '#frame/enums/EFnId';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { lightSky } from './lightSky';

/** Opens the fireworks. When somebody lights the great kind, everybody sees it, whatever he is doing. */
export class FireworksCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Fireworks)]: () => openWindow('FireworksView'),
    [CmdCode.FireworksBigRewardBc]: lightSky,
  };
}

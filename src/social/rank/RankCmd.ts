import { EFnId } from '#frame/enums/EFnId';
import { ERankShowType } from '#frame/enums/shared';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import type { net } from '#protocol';
import { RankRefMgr } from './RankRefMgr';

declare module '#frame/JumpData' {
  interface JumpData {
    [EFnId.Rank]: net.CmdRankType | undefined;
  }
}

/** Opens the lists of ranks, on a certain one if it is asked for. */
export class RankCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Rank)]({ data }) {
      const index = RankRefMgr.it.getRankTypeRefs(ERankShowType.Rank).findIndex(({ type }) => type === data);
      openWindow('RankMain', { tabIndex: Math.max(0, index) });
    },
  };
}

import { EFnId } from '#frame/enums/EFnId';
import type { WindowSamples } from '#gallery/windows';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';

/** Without an open part they have nothing to show. */
const withOpen =
  (...refIds: EFnId[]) =>
  () =>
    void NetMgr.it.event(CmdCode.FuncOpenBc, { refIds });

export const samples: WindowSamples = {
  ActivityMainView: withOpen(EFnId.ActivityMain, EFnId.DaySignin),
  CarnivalMain: withOpen(EFnId.CarnivalMain, EFnId.Carnival),
};

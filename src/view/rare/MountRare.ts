import { MountRefMgr } from '#hero/mount/MountRefMgr';
import { net } from '#protocol';
import { RareMain } from './RareMain';

/** Draws of mounts. */
export class MountRare extends RareMain {
  static readonly NAME = 'MountRare';
  protected readonly rareType = net.CmdRareType.Rare_Type_Mount;
  protected override _ruleId = 4100;

  protected setViewStyle() {
    this.setPictures('single/rare/cj_bg_02.jpg', 'single/rare/cj_02.png');
  }

  protected styleOf(refId: number) {
    return MountRefMgr.it.getMountRef(refId)?.spineId;
  }
}

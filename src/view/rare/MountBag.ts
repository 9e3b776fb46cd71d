import { net } from '#protocol';
import { RareBag } from './RareBag';

/** The shards of mounts. */
export class MountBag extends RareBag {
  static readonly NAME = 'MountBag';
  protected readonly itemType = net.CmdItemType.mount_debris;
}

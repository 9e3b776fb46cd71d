import { net } from '#protocol';
import { RareBag } from './RareBag';

/** The shards of pets. */
export class PetBag extends RareBag {
  static readonly NAME = 'PetBag';
  protected readonly itemType = net.CmdItemType.pet_debris;
}

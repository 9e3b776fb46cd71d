import { EFnId } from '#frame/enums/EFnId';
import { VarazizazuVO } from '../varazizazu/VarazizazuVO';
import { VuzOzozuzRefMgr } from './VuzOzozuzRefMgr';

/** How the player stands to the battle for bosses. */
export class VuzOzozuzVO extends VarazizazuVO {
  override readonly fnId: number = EFnId.VuzOzozuz;

  protected override get refs() {
    return VuzOzozuzRefMgr.it;
  }
}

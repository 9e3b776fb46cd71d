import { EFnId } from '#frame/enums/EFnId';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { VarazizazuSub } from './VarazizazuSub';

/** The same page for the battle for bosses, before the volcano. */
export class VuzOzozuzSub extends VarazizazuSub {
  static override readonly NAME: string = 'VuzOzozuzSub';
  protected override readonly mode: number = EFnId.VuzOzozuz;

  protected override reactions(): Reactions {
    const [[, draw]] = Object.entries(super.reactions());
    return { [CmdCode.VuzOzozuzInfo]: draw as () => void };
  }

  override onInitUI() {
    Object.assign(this.view.imgBg, { skin: 'single/varazizazu/szg_bg_01.jpg' });
    Object.assign(this.view.imgName, { skin: 'single/varazizazu/szg_01.png' });
    super.onInitUI();
  }
}

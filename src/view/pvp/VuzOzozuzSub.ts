import { EFnId } from '#frame/enums/EFnId';
import { VarazizazuSub } from './VarazizazuSub';

/** The same page for the battle for bosses, before the volcano. */
export class VuzOzozuzSub extends VarazizazuSub {
  static override readonly NAME: string = 'VuzOzozuzSub';
  protected override readonly mode: number = EFnId.VuzOzozuz;

  override onInitUI() {
    Object.assign(this.view.imgBg, { skin: 'single/varazizazu/szg_bg_01.jpg' });
    Object.assign(this.view.imgName, { skin: 'single/varazizazu/szg_01.png' });
    super.onInitUI();
  }
}

import { Label } from '#engine/text/Label';
import { ERPIconType } from '../ERPIconType';
import type { RPInfo } from '../RPInfo';
import { RPIcon } from './RPIcon';

const most = 99;

/** The dot with a number on it. */
export class RPNumIcon extends RPIcon {
  override readonly type = ERPIconType.Number;
  private readonly digits = new Label();
  private count = 0;

  override init(): this {
    super.init();
    if (!this.digits.parent) {
      const centre = { anchorX: 0.5, anchorY: 0.5, x: 12, y: 12 };
      this.addChild(Object.assign(this.digits, { fontSize: 16, bold: true, color: '#ffffff', ...centre }));
    }
    this.num = 0;
    this.showNum = true;
    return this;
  }

  override show(visible: boolean, info?: RPInfo | null): boolean {
    if (!super.show(visible, info)) return false;
    this.num = (info!.isShowNum ? info!.num : info!.numInfo) ?? 0;
    return true;
  }

  get num(): number {
    return this.count;
  }

  set num(count: number) {
    this.count = count;
    if (count > most) this.digits.text = '...';
    else this.digits.text = count > 0 ? count : '';
  }

  get isShowNum(): boolean {
    return this.digits.visible;
  }

  set showNum(shown: boolean) {
    this.digits.visible = shown;
  }
}

import { ERPIconType } from '../ERPIconType';
import { RPIcon } from './RPIcon';

/** The dot as an arrow. */
export class RPArrowIcon extends RPIcon {
  override readonly type = ERPIconType.Arrow;
  protected override readonly url = 'spine/menkehongdian.sk';
}

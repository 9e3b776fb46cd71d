import { Image } from '#engine/controls/Image';
import type { ScriptClass } from '#engine/Script';
import { registeredClass } from '#engine/scene/registry';
import { UIUtil } from '#frame/ui/UIUtil';
import { ERPIconType } from '../ERPIconType';
import { iconName } from '../RPInfo';
import { RPIcon } from './RPIcon';

/** A speech bubble over somebody on the map who has something to say. It shakes. */
export class RPNpcIcon extends RPIcon {
  override readonly type = ERPIconType.NpcCell;
  private bubble: Image | null = null;

  override init(): this {
    this.name = iconName;
    this.mouseEnabled = false;
    this.size(76, 70);
    Object.assign(this, { anchorX: 0, anchorY: 0.5 });
    this.position.set(0, 35);
    this.bubble ??= this.addChild(Object.assign(new Image(), { skin: 'ui/main/zjm_20.png', width: 76, height: 70 }));
    UIUtil.regScript(this, registeredClass('view/common/ShakeAniScript') as ScriptClass);
    return this;
  }
}

import { ObjPool } from '#frame/util/ObjPool';
import { ERPIconType } from '../ERPIconType';
import { RPArrowIcon } from './RPArrowIcon';
import { RPFnIcon } from './RPFnIcon';
import { RPIcon } from './RPIcon';
import { RPNpcIcon } from './RPNpcIcon';
import { RPNumIcon } from './RPNumIcon';

const classes: Partial<Record<ERPIconType, new () => RPIcon>> = {
  [ERPIconType.Number]: RPNumIcon,
  [ERPIconType.FnCell]: RPFnIcon,
  [ERPIconType.NpcCell]: RPNpcIcon,
  [ERPIconType.Arrow]: RPArrowIcon,
};

/** Gives red points of every kind, used ones first. */
export class RPFactory {
  static createIcon(type: ERPIconType): RPIcon {
    return ObjPool.it.getUIObj(classes[type] ?? RPIcon).init();
  }
}

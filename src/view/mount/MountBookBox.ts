import { tran } from '#frame/texts/translate';
import { StrUtil } from '#frame/util/StrUtil';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { MountProxy } from '#hero/mount/MountProxy';
import type { MountBookGroupRef } from '#hero/mount/mountRefs';
import { mui } from '#mui';
import { MountBookItem } from './MountBookItem';

const perLine = 3;
const cellHeight = 294;
const gap = 12;
/** Above the cells. */
const head = 66;
const [white, grey, red] = ['#ffffff', '#a3a4a4', '#ff1d1d'];

const idsOf = ({ mountRefIds }: MountBookGroupRef) => mountRefIds.split('#').map(Number);

export function heightOf(group: MountBookGroupRef): number {
  const lines = Math.ceil(idsOf(group).length / perLine);
  return head + cellHeight * lines + gap * (lines - 1);
}

/** One group of the book, with what it gives to everybody when nobody is missing. */
export class MountBookBox extends mui.ui.mount.MountBookBoxUI {
  update() {
    const group = this.dataSource as MountBookGroupRef;
    const ids = idsOf(group);
    const owned = ids.filter(id => MountProxy.re.getMountVO(id)).length;
    const isWhole = owned === ids.length;
    const gains = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(group.attrs));
    this.lblDesc.text = StrUtil.format('全体{0}', gains.map(([name, value]) => tran(name) + value).join('、'));
    this.lblDesc.color = isWhole ? white : grey;
    this.lblProg.text = `(${owned}/${ids.length})`;
    this.lblProg.color = isWhole ? white : red;
    const { list, imgFree } = this;
    imgFree.visible = ids.length % perLine > 0;
    this.height = heightOf(group);
    list.height = this.height - head;
    list.itemRender = MountBookItem;
    list.renderHandler = (cell: MountBookItem) => cell.update();
    list.array = ids;
  }
}

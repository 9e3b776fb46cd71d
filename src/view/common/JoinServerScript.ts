import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { SMediator } from '#frame/window/SMediator';
import { ServersVO } from '#login/account/ServersVO';

const room = 9;

/** Tells which servers take part: as many names as there is room for, and all of them by a tap. See the kit's `joinServer`. */
export class JoinServerScript extends SMediator {
  static override readonly NAME = '#JoinServerScript';

  private part<T extends Node>(name: string): T {
    return this.owner.findNode(name) as T;
  }

  override onRegister() {
    AppFacade.dsp.on(NotifyName.GlobalClick, this, this.onGlobalClick);
    const list = this.part<List>('list');
    list.renderHandler = (cell, index) => {
      (cell.getNodeByName('lbl') as Label).text = list.getItem(index);
    };
  }

  override onRemove() {
    AppFacade.dsp.offCaller(this);
  }

  flush(serverIds: readonly number[]) {
    const names = serverIds.map(id => ServersVO.getServerName1(id));
    const lblDetail = this.part('lblDetail');
    this.owner.visible = names.length > 0;
    this.part('boxServer').visible = false;
    this.part<Label>('lblServer').text = shortened(names);
    lblDetail.off('click');
    lblDetail.on('click', (event: PointerEvent) => {
      event.stopPropagation();
      this.part<List>('list').array = names;
      this.part('boxServer').visible = true;
    });
  }

  /** A tap anywhere else puts the names away. */
  private onGlobalClick(target?: Node | null) {
    const kept = [this.part('lblDetail'), this.part('boxServer')];
    for (let node = target ?? null; node; node = node.parent as Node | null) if (kept.includes(node)) return;
    this.part('boxServer').visible = false;
  }
}

function shortened(names: readonly string[]): string {
  let text = '';
  for (const [index, name] of names.entries()) {
    text += (index ? '、' : '') + name;
    if (text.length >= room) return index < names.length - 1 ? `${text}...` : text;
  }
  return text;
}

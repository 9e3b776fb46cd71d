import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { MountProxy } from '#hero/mount/MountProxy';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import type { MountRef } from '#hero/mount/mountRefs';
import { isHeld } from '#items/item/isHeld';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { MountItem } from './MountItem';

/** Those that he has, then those that he can wake now; within them the higher tier, then the stronger. */
function inOrder(rows: readonly MountRef[]): MountRef[] {
  const ranks = new Map(
    rows.map(ref => {
      const mount = MountProxy.re.getMountVO(ref.refId);
      const group = mount ? 0 : isHeld(ref.cost) ? 1 : 2;
      return [ref, { group, power: mount?.getPower() ?? 0 }];
    }),
  );
  return [...rows].sort((one, other) => {
    const [mine, yours] = [ranks.get(one)!, ranks.get(other)!];
    const byTier = mine.group - yours.group || other.order - one.order;
    return byTier || yours.power - mine.power || one.refId - other.refId;
  });
}

const pathOf = ({ refId }: MountRef) => RPPathMgr.p2(RPPathMgr.prePath(EFnId.MountList), refId);

/** All mounts there are. A tap opens one. */
export class MountList extends SubMediator<mui.ui.mount.MountListUI> {
  static readonly NAME = 'MountList';
  protected override _isEventSwitch = true;

  init() {
    this.viewComponent = new mui.ui.mount.MountListUI();
  }

  protected override reactions(): Reactions {
    return { [NotifyName.MountListRefresh]: () => this.show() };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = MountItem;
    list.renderHandler = (cell: MountItem, index) => {
      cell.update();
      cell.bind(pathOf(list.getItem(index)));
    };
    list.mouseHandler = ({ type }, index) => {
      if (type === 'click') openWindow('MountInfo', [list.getItem(index).refId, list.array]);
    };
    this.show();
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  private show() {
    this.unbind();
    this.view.list.array = inOrder(MountRefMgr.it.getMountRefs());
  }

  private unbind() {
    for (const ref of this.view.list.array as MountRef[]) RPMgr.removeNode(pathOf(ref), false);
  }

  override onClose() {
    this.unbind();
  }
}

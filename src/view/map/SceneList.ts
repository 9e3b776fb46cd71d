import type { Button } from '#engine/controls/Button';
import type { Node } from '#engine/Node';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { SceneGroupRef } from '#world/scene/sceneRefs';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SceneList: undefined;
  }
}

/** Where the squad can travel from a circle: the groups of islands of one kind, and the places of one group. */
export class SceneList extends BaseMediator<mui.ui.map.SceneListUI> {
  static readonly NAME = 'SceneList';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.map.SceneListUI();
  }

  onInitUI() {
    const { tab, listBtn } = this.view;
    listBtn.renderHandler = (cell: Node, index: number) => this.showGroup(cell, index);
    listBtn.selectHandler = (index: number) => this.selectGroup(index);
    tab.selectHandler = (index: number) => this.selectKind(index);
    const kind = (this.curGroup?.type ?? 1) - 1;
    if (tab.selectedIndex === kind) this.selectKind(kind);
    else tab.selectedIndex = kind;
  }

  private get curGroup(): SceneGroupRef | null {
    return SceneRefMgr.it.getSceneGroupRef(SceneMgr.it.curSceneObj?.ref.group ?? 0);
  }

  private selectKind(index: number) {
    if (index < 0) return;
    const { listBtn } = this.view;
    const open = SceneRefMgr.it.getTransferSceneIds();
    const groups = SceneRefMgr.it.getSceneGroupRefs(index + 1).filter(({ refId }) => open.includes(refId));
    listBtn.array = groups;
    const own = Math.max(
      0,
      groups.findIndex(({ refId }) => refId === this.curGroup?.refId),
    );
    if (listBtn.selectedIndex === own) this.selectGroup(own);
    else listBtn.selectedIndex = own;
  }

  private showGroup(cell: Node, index: number) {
    const { listBtn } = this.view;
    const button = cell.getNodeByName('btn') as Button;
    button.label = (listBtn.array[index] as SceneGroupRef).name;
    button.selected = index === listBtn.selectedIndex;
  }

  private selectGroup(index: number) {
    const { list, listBtn } = this.view;
    const group = listBtn.array[index] as SceneGroupRef | undefined;
    if (!group) return;
    SceneMgr.it.updateNearTransferId();
    list.array = [...SceneRefMgr.it.getTransferRefs(group.refId)].sort((one, other) => one.order - other.order);
    TweenUtil.listFadeIn(this, list);
  }
}

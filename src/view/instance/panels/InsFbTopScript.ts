import { clock } from '#engine/clock';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { SMediator } from '#frame/window/SMediator';
import type { Counted } from '#instance/ins/InsArg';
import type { mui } from '#mui';
import type { Scene } from '#world/scene/Scene';
import { InsRes } from './InsRes';

const interval = 500;
const [items, loots] = [1, 2];

type Panel = Pick<mui.ui.ins.InsFbTopUI, 'bossDead' | 'monsterDead'> & { listRes?: List };

/** Who has fallen, and what has been found or felled, where the panel has a list for it. */
export class InsFbTopScript extends SMediator<Panel & Node> {
  static override readonly NAME = '#InsFbTopScript';
  private scene: Scene | null = null;

  override onRemove() {
    clock.clear(this, this.tick);
    this.scene = null;
  }

  flush(scene: Scene, showKills = true, { type, ids }: Counted = { type: 0, ids: [] }) {
    const { monsterDead, bossDead, listRes } = this.view;
    this.scene = scene;
    const { totalBoss, totalMonster } = scene.context;
    bossDead.visible = monsterDead.visible = showKills;
    if (showKills) {
      bossDead.setDeadNumUI(true).setMax(totalBoss);
      monsterDead.setDeadNumUI(false).setMax(totalMonster - totalBoss);
    }
    if (type && listRes) {
      listRes.itemRender = InsRes;
      listRes.repeatX = ids.length;
      listRes.renderHandler = (cell: InsRes, index: number) => {
        if (type === loots) this.showLoot(cell, ids[index]);
      };
      listRes.array = ids;
      if (type === items) for (const [index, id] of ids.entries()) (listRes.getCell(index) as InsRes)?.setItem(id);
    }
    clock.loop(interval, this, this.tick);
    this.tick();
  }

  /** The cell that counts an item, if one does. */
  cellOf(itemId: number): InsRes | null {
    const { listRes } = this.view;
    const index = (listRes?.array as number[] | null)?.indexOf(itemId) ?? -1;
    return index < 0 ? null : (listRes!.getCell(index) as InsRes);
  }

  private showLoot(cell: InsRes, id: number) {
    const { totalLoot, deadLoot } = this.scene!.context;
    cell
      .setLootSkin(id)
      .setMax(totalLoot.get(id) ?? 0)
      .updateNum(deadLoot.get(id) ?? 0);
  }

  private tick() {
    const { scene, view } = this;
    if (!scene) return;
    const bosses = scene.context.getMonsterDeadNum(true);
    if (view.bossDead.visible) view.bossDead.updateNum(bosses);
    if (view.monsterDead.visible) view.monsterDead.updateNum(scene.context.getMonsterDeadNum() - bosses);
    view.listRes?.refresh();
  }
}

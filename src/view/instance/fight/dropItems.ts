import type { Node } from '#engine/Node';
import { randomLook } from '#engine/random';
import { EItemRefId } from '#frame/enums/EItemRefId';
import type { Drop } from '#world/scene/bodies';
import { DropItem } from '../../battle/DropItem';
import { HurtNumManager } from '../../battle/HurtNumManager';
import { InsFbTopScript } from '../panels/InsFbTopScript';

const between = (least: number, most: number) => least + randomLook() * (most - least);

/** What the fallen leave bursts out of them, and is counted. */
export function dropItems(screen: Node & { objUI: Node }, top: Node | null, drops: readonly Drop[]) {
  const counter = top?.getScript(InsFbTopScript);
  for (const { who, item } of drops) {
    if (!who.pos) continue;
    const { x, y, dir } = who.pos;
    const cell = counter?.cellOf(item.itemRefId);
    const count = () => {
      if (!cell?.destroyed) cell?.plusItemCount(item.number);
    };
    if (item.itemRefId === EItemRefId.Exp) {
      HurtNumManager.it.showDamageNum(0, x, y + 20, false, `EXP${item.number}`, undefined, false, true);
      count();
      continue;
    }
    const [dx, dy] = DropItem.randomEndPos({ dir });
    const time = between(500, 800);
    const drop = DropItem.create().setDataSource(item).setPos(x, y, screen.objUI);
    drop.setBezier1(x + dx / 2, y - between(150, 300), x + dx, y + dy, time);
    drop.setBezier2Fast(Math.sign(dx) * 10, -30, Math.max(time / 2, 400));
    drop.playAni(count);
  }
}

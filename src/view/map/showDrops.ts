import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { MapFacade } from '#world/facade/MapFacade';
import type { Drop } from '#world/scene/bodies';
import { DropItem } from '../battle/DropItem';
import { HurtNumManager } from '../battle/HurtNumManager';
import { climb } from '../common/climb';

/** Pixels and ms. */
const arc = { height: 150, time: 500 };
const hop = { width: 10, height: -20, time: 250 };

const purses: Partial<Record<number, string>> = { [EItemRefId.Gold]: 'uiGold', [EItemRefId.Diamond]: 'uiDiamond' };

/** Where something is kept on the main screen: its purse, or the bag. */
export function placeOf(screen: Node | null, itemRefId: number): Node | null {
  const purse = screen?.findNode(purses[itemRefId] ?? `fn#${EFnId.Bag}`);
  return purse?.findNode('imgIcon') ?? null;
}

/** What the fallen have left bursts out of them and tells how much it is. */
export function showDrops(drops: readonly Drop[]) {
  for (const { who, item } of drops) {
    const { x = 0, y = 0, dir = 0 } = who.pos ?? {};
    if (!MapFacade.it.inMapWindow(x, y)) continue;
    if (item.itemRefId === EItemRefId.Exp) {
      HurtNumManager.it.showDamageNum(0, x, y + 20, false, `EXP${item.number}`, undefined, false, true);
      continue;
    }
    const drop = DropItem.create().setDataSource(item).setPos(x, y, MapFacade.it.effectLayer);
    const [dx, dy] = DropItem.randomEndPos({ dir });
    drop.setBezier1(x + dx / 2, y - arc.height, x + dx, y + dy, arc.time);
    drop.setBezier2Fast(Math.sign(dx) * hop.width, hop.height, hop.time);
    drop.playAni();
    if (item.itemRefId === EItemRefId.Gold) clock.once(arc.time, drop, ring);
  }
}

/** Coins that follow each other within `link` ring higher and higher; within `touch` they are one. In ms. */
const [touch, link] = [40, 400];
const chain = { step: 0, last: 0 };

function ring() {
  const pause = clock.now - chain.last;
  if (pause >= 0 && pause < touch) return;
  chain.step = pause >= 0 && pause < link ? chain.step + 1 : 0;
  chain.last = clock.now;
  SoundMgr.it.playSound('coin', 1, undefined, climb(chain.step));
}

import { clock } from '#engine/clock';
import type { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { single } from '#mvc/instances';
import { MapFacade } from '#world/facade/MapFacade';
import type { Drop } from '#world/scene/bodies';
import { DropItem } from '../battle/DropItem';
import { HurtNumManager } from '../battle/HurtNumManager';
import { climb } from '../common/climb';

/** Pixels and ms. */
const arc = { height: 150, time: 500 };
const hop = { width: 10, height: -20, time: 250 };
/** Coins that fall together leave one after the other. */
const pause = 60;
const coins = 4;
/** More than these at once only hide each other. */
const most = 24;

const purses: Partial<Record<number, string>> = { [EItemRefId.Gold]: 'uiGold', [EItemRefId.Diamond]: 'uiDiamond' };

/** Where something is kept on the main screen: its purse, or the bag. */
export function placeOf(screen: Node | null, itemRefId: number): Node | null {
  const purse = screen?.findNode(purses[itemRefId] ?? `fn#${EFnId.Bag}`);
  return purse?.findNode('imgIcon') ?? null;
}

/** Those under way. A map that is left takes its own with it, which never arrive. */
class Flights {
  private readonly drops = new Set<DropItem>();

  add(drop: DropItem) {
    this.drops.add(drop);
  }

  get count(): number {
    for (const drop of this.drops) if (drop.isRecycled) this.drops.delete(drop);
    return this.drops.size;
  }
}

/** What the fallen have left bursts out of them and flies to its place; experience is told. */
export function showDrops(drops: readonly Drop[], screen: Node | null) {
  const flights = single(Flights);
  for (const { who, item } of drops) {
    const { x = 0, y = 0, dir = 0 } = who.pos ?? {};
    if (!MapFacade.it.inMapWindow(x, y)) continue;
    if (item.itemRefId === EItemRefId.Exp) {
      HurtNumManager.it.showDamageNum(0, x, y + 20, false, `EXP${item.number}`, undefined, false, true);
      continue;
    }
    const place = placeOf(screen, item.itemRefId);
    const pieces = item.itemRefId === EItemRefId.Gold ? Math.min(coins, item.number) : 1;
    for (let piece = 0; piece < pieces && flights.count < most; piece++) {
      const drop = DropItem.create().setDataSource(item);
      flights.add(drop);
      drop.setPos(x, y, MapFacade.it.effectLayer);
      const [dx, dy] = DropItem.randomEndPos({ dir });
      drop.setBezier1(x + dx / 2, y - arc.height, x + dx, y + dy, arc.time + piece * pause);
      drop.setBezier2Fast(Math.sign(dx) * hop.width, hop.height, hop.time);
      if (place && screen) drop.setFlyMode({ screen, place });
      drop.playAni(() => place && arrive(place as Image));
    }
  }
}

const swell = 1.15;
const swellTime = 120;
/** Coins that follow each other within `link` ring higher and higher; within `touch` they are one. In ms. */
const [touch, link] = [40, 400];
const chain = { step: 0, last: 0 };

function arrive(place: Image) {
  if (place.destroyed) return;
  ring();
  // The middle stays where it is.
  const aside = (place.width / 2) * (1 - 1 / swell);
  const back = () => void tween(place, { scaleX: 1, scaleY: 1, pivotX: 0, pivotY: 0 }, swellTime / 2);
  const values = { scaleX: swell, scaleY: swell, pivotX: aside, pivotY: aside };
  tween(place, values, swellTime / 2, { replace: true, done: back });
}

function ring() {
  const pause = clock.now - chain.last;
  if (pause >= 0 && pause < touch) return;
  chain.step = pause >= 0 && pause < link ? chain.step + 1 : 0;
  chain.last = clock.now;
  SoundMgr.it.playSound('coin', 1, undefined, climb(chain.step));
}

import { random } from '#engine/random';
import { iosNative, WanderInterval } from '#frame/settings/ClientConst';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import type { Sprite } from '../actor/Sprite';
import { EActorState } from '../enums';

const between = (low: number, high: number) => low + random() * (high - low);

/** Pixels: what one walks in 20 to 80 frames, of 60 a second however many there are. */
const [shortest, longest] = [90, 360];

/** Every 2 to 20 seconds a few steps, never as far from its place as its row allows. */
export function wander(owner: Sprite, now: number): boolean {
  const { blackboard } = owner.spriteAiComponent;
  if (iosNative || !owner.isStateOf(EActorState.Idle) || owner.spritePathComponent.isRunning) return false;
  if (now - blackboard.lastWanderTime <= WanderInterval * between(1, 10)) return false;
  const { walkDis, birthPos } = owner;
  if (walkDis <= 0 || !birthPos) return true;
  let place = somewhereNear(owner);
  for (let more = 9; more && isBad(place); more--) place = somewhereNear(owner);
  if (Math.hypot(place.x - birthPos.x, place.y - birthPos.y) >= walkDis) return false;
  blackboard.lastWanderTime = now;
  if (owner.context) owner.context.lastChaseTime = now;
  owner.spritePathComponent.findPathMoveTo(place);
  return true;
}

function somewhereNear({ x, y }: Sprite) {
  const angle = between(-Math.PI, Math.PI);
  const distance = between(shortest, longest);
  return { x: x + Math.cos(angle) * distance, y: y + Math.sin(angle) * distance };
}

const isBad = ({ x, y }: { x: number; y: number }) =>
  !MapGroupData.it.isMovableXy(x, y, false) && MapFacade.it.isSafeArea(x, y);

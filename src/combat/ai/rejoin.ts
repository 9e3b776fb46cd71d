import { CellPixel, CheckInterval } from '#frame/settings/ClientConst';
import type { SquadSprite } from '../actor/SquadSprite';
import { EActorState } from '../enums';
import { LayoutMgr } from '../layout/LayoutMgr';
import { calcDistance } from '../rules/geometry';
import { rejoinSquad } from './nodes/home';

/** A pet has no tree: one that was left standing somewhere walks back to its place in the squad. */
export function rejoin(pet: SquadSprite, now: number) {
  const { spritePathComponent: way, spriteAiComponent: ai } = pet;
  if (!pet.canMove() || way.isRunning || !pet.isStateOf(EActorState.Idle)) return;
  if (calcDistance(pet, LayoutMgr.it.actorPoint(pet.getID())) < CellPixel / 2) return;
  if (now < ai.blackboard.lastCheckTime + CheckInterval) return;
  ai.blackboard.lastCheckTime = now;
  rejoinSquad(pet);
}

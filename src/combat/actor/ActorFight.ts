import { ActorDeadState } from '../states/ActorDeadState';
import { ActorMoveState } from '../states/ActorMoveState';
import {
  ActorAtkState,
  ActorBrithState,
  ActorFelledState,
  ActorIdleState,
  ActorMiningState,
  ActorOpenBoxState,
  ActorSkillState,
  ActorSuperSkillState,
} from '../states/actionStates';
import { TimeState } from '../states/TimeState';
import { Actor } from './Actor';
import type { Sprite } from './Sprite';

const actions = [
  ActorAtkState,
  ActorBrithState,
  ActorDeadState,
  ActorIdleState,
  ActorMoveState,
  ActorSkillState,
  ActorSuperSkillState,
  ActorFelledState,
  ActorMiningState,
  ActorOpenBoxState,
];

/** An actor that can do and suffer all that a fighter can. */
export abstract class ActorFight extends Actor {
  /** Once in its life: the states stay with the object when it is recycled. */
  registerStates() {
    const { stateMachine } = this;
    if (stateMachine.isReady) return;
    const owner = this as unknown as Sprite;
    for (const Action of actions) stateMachine.registerState(new Action(owner));
    for (const state of TimeState.allOf(owner)) stateMachine.registerState(state);
  }

  get state() {
    return this.getCurState();
  }
}

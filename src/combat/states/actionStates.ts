import { clock } from '#engine/clock';
import { animAtk, animIdle, animSkill, animSuperSkill, felled, mining, openBox } from '#frame/settings/ClientConst';
import { EActorState } from '../enums';
import { State } from './State';

export class ActorBrithState extends State {
  readonly key: EActorState = EActorState.Birth;

  override getAniName() {
    return animIdle;
  }

  override onEnter() {
    this.displayChange();
  }
}

export class ActorIdleState extends ActorBrithState {
  override readonly key: EActorState = EActorState.Idle;

  override onReEnter() {
    this.displayChange();
  }
}

/** Plays once, then he is idle. One that cannot be played ends at once. */
export class ActorAtkState extends State {
  readonly key: EActorState = EActorState.Attack;

  override getAniName() {
    return animAtk;
  }

  override onEnter(_argument?: unknown) {
    this.displayChange();
  }

  override displayChange() {
    const { display } = this.owner;
    if (display) display.play(this.getAniName(), false, this.end);
    else clock.callLater(this, this.end);
  }

  override onLeave() {
    clock.clear(this, this.end);
  }

  protected readonly end = () => {
    if (this.owner.isStateOf(this.key)) this.owner.changeState(EActorState.Idle);
  };
}

export class ActorOpenBoxState extends ActorAtkState {
  override readonly key = EActorState.OpenBox;

  override getAniName() {
    return openBox;
  }
}

export class ActorFelledState extends ActorAtkState {
  override readonly key = EActorState.Felled;

  override getAniName() {
    return felled;
  }
}

export class ActorMiningState extends ActorAtkState {
  override readonly key = EActorState.Mining;

  override getAniName() {
    return mining;
  }
}

/** Also ends when its time is over: `existTime` is a moment, not a duration. */
export class ActorSkillState extends ActorAtkState {
  override readonly key: EActorState = EActorState.Skill;
  private existTime = 0;

  override getAniName() {
    return animSkill;
  }

  override onEnter(cast?: { existTime: number }) {
    this.existTime = cast?.existTime ?? 0;
    super.onEnter();
  }

  override tick(now: number) {
    if (this.existTime <= now) this.end();
  }

  override onLeave() {
    super.onLeave();
    this.existTime = 0;
  }
}

export class ActorSuperSkillState extends ActorSkillState {
  override readonly key = EActorState.SuperSkill;

  override getAniName() {
    return animSuperSkill;
  }
}

import type { Sprite } from '../actor/Sprite';
import type { IPart } from '../displays';
import { EActorState } from '../enums';
import { State } from './State';

const { Invincible } = EActorState;

interface Kind {
  key: EActorState;
  /** While one of these lasts, it cannot be added. */
  ant?: readonly EActorState[];
  /** These end when it is added. */
  resist?: readonly EActorState[];
  /** The figure stands still. */
  stops?: boolean;
}

const kinds: readonly Kind[] = [
  { key: EActorState.Frozen, ant: [EActorState.AntFrozen, Invincible], stops: true },
  { key: EActorState.Palsy, ant: [EActorState.AntPalsy, Invincible], stops: true },
  { key: EActorState.Dizziness, ant: [EActorState.AntDizziness, Invincible], stops: true },
  { key: EActorState.Bleed, ant: [EActorState.AntBleed, Invincible] },
  { key: Invincible },
  { key: EActorState.Poison, ant: [EActorState.AntPoison, Invincible] },
  { key: EActorState.Blind, ant: [EActorState.AntBlind, Invincible] },
  { key: EActorState.Dodge, ant: [EActorState.AntDodge] },
  { key: EActorState.SuperArmor },
  { key: EActorState.Burn, ant: [EActorState.AntBurn, Invincible] },
  { key: EActorState.Imprison, stops: true },
  { key: EActorState.Shield },
  { key: EActorState.RecHp },
  { key: EActorState.BreakArmor },
  { key: EActorState.IceSlow },
  { key: EActorState.AttrAdd },
  { key: EActorState.AttrSub },
  { key: EActorState.AntFrozen, resist: [EActorState.Frozen] },
  { key: EActorState.AntBurn, resist: [EActorState.Burn] },
  { key: EActorState.AntPalsy, resist: [EActorState.Palsy] },
  { key: EActorState.AntDizziness, resist: [EActorState.Dizziness] },
  { key: EActorState.AntBleed, resist: [EActorState.Bleed] },
  { key: EActorState.AntPoison, resist: [EActorState.Poison] },
  { key: EActorState.AntBlind, resist: [EActorState.Blind] },
  { key: EActorState.AntDodge, resist: [EActorState.Dodge] },
];

/** How the buff that brings a state wants it to be seen. */
export interface StateLook {
  /** Asset of the effect. */
  stateEffect?: number;
  /** 1 head, 3 feet, else the body. */
  place?: number;
  /** Design size: "width#height". */
  wh?: string;
}

/** Something that lasts for a while: frozen, poisoned, shielded. Fights ask whether it does; it only shows itself. */
export class TimeState extends State {
  readonly key: EActorState;
  readonly ant: readonly EActorState[];
  readonly resist: readonly EActorState[];
  private readonly stops: boolean;
  private attachTime = 0;
  private existTime = 0;
  private part: IPart | null = null;

  static allOf(owner: Sprite): TimeState[] {
    return kinds.map(kind => new TimeState(owner, kind));
  }

  constructor(owner: Sprite, { key, ant = [], resist = [], stops = false }: Kind) {
    super(owner);
    this.key = key;
    this.ant = ant;
    this.resist = resist;
    this.stops = stops;
  }

  renew(start: number, duration: number) {
    this.attachTime = start;
    this.existTime = duration;
  }

  timeout(now: number): boolean {
    return this.existTime !== -1 && now > this.attachTime + this.existTime;
  }

  stopPlay(): boolean {
    return this.stops;
  }

  override onEnter(look?: StateLook) {
    const { display } = this.owner;
    if (!display) return;
    if (look?.stateEffect) {
      const at = { 1: display.posHead, 3: display.posFoot }[look.place ?? 0] ?? display.posBody;
      this.part = display.addPart(look.stateEffect, at, look.wh ?? '');
    }
    if (this.stops) display.stopPlay();
  }

  override onLeave() {
    this.destroyPart();
    if (this.stops && !this.owner.hasStopTimeState()) this.owner.display?.startPlay();
  }

  destroyPart() {
    this.part?.recycle();
    this.part = null;
  }

  override displayChange() {}
}

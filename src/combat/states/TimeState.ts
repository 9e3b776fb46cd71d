import type { Sprite } from '../actor/Sprite';
import type { IPart } from '../displays';
import { EActorState } from '../enums';
import { State } from './State';

const { Invincible } = EActorState;

interface Kind {
  key: EActorState;
  /** By which buffs name it (`BuffRef.state`). */
  code?: number;
  /** While one of these lasts, it cannot be added. */
  ant?: readonly EActorState[];
  /** These end when it is added. */
  resist?: readonly EActorState[];
  /** The figure stands still. */
  stops?: boolean;
}

const kinds: readonly Kind[] = [
  { key: EActorState.Frozen, code: 2, ant: [EActorState.AntFrozen, Invincible], stops: true },
  { key: EActorState.Palsy, code: 1, ant: [EActorState.AntPalsy, Invincible], stops: true },
  { key: EActorState.Dizziness, code: 3, ant: [EActorState.AntDizziness, Invincible], stops: true },
  { key: EActorState.Bleed, code: 5, ant: [EActorState.AntBleed, Invincible] },
  { key: Invincible, code: 4 },
  { key: EActorState.Poison, code: 6, ant: [EActorState.AntPoison, Invincible] },
  { key: EActorState.Blind, code: 7, ant: [EActorState.AntBlind, Invincible] },
  { key: EActorState.Dodge, code: 8, ant: [EActorState.AntDodge] },
  { key: EActorState.SuperArmor, code: 9 },
  { key: EActorState.Burn, code: 10, ant: [EActorState.AntBurn, Invincible] },
  { key: EActorState.Imprison, code: 11, stops: true },
  { key: EActorState.Shield, code: 12 },
  { key: EActorState.RecHp, code: 13 },
  { key: EActorState.BreakArmor, code: 14 },
  { key: EActorState.IceSlow, code: 15 },
  { key: EActorState.AttrAdd, code: 16 },
  { key: EActorState.AttrSub, code: 17 },
  { key: EActorState.AntFrozen, code: 102, resist: [EActorState.Frozen] },
  { key: EActorState.AntBurn, resist: [EActorState.Burn] },
  { key: EActorState.AntPalsy, code: 101, resist: [EActorState.Palsy] },
  { key: EActorState.AntDizziness, code: 103, resist: [EActorState.Dizziness] },
  { key: EActorState.AntBleed, code: 104, resist: [EActorState.Bleed] },
  { key: EActorState.AntPoison, code: 105, resist: [EActorState.Poison] },
  { key: EActorState.AntBlind, code: 106, resist: [EActorState.Blind] },
  { key: EActorState.AntDodge, resist: [EActorState.Dodge] },
];

export const stateByCode: ReadonlyMap<number, EActorState> = new Map(
  kinds.flatMap(({ code, key }) => (code ? [[code, key] as const] : [])),
);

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

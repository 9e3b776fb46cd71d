import { ESpriteType } from '#combat/enums';
import { EAttrType } from '#frame/enums/EAttrType';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { CampMode as Mode } from '#pvp/camps/campModes';
import { tempo } from '../../../content/balance/balance';
import { distance, type Point } from '../../combat/shared/Point';
import type { TestGame, TestPlayer } from '../../testing';

/** What a squad walks in a second, and how far it strikes; pixels. */
const [stride, reach] = [240, 300];
const step = 500;
/** As much as other captains do to heroes. */
const mercy = 0.3;

interface Squad {
  at: Point;
  camp: number;
  heroes: net.SpriteVO[];
}

const isAlive = ({ labile }: net.SpriteVO) => (labile.hp?.cur ?? 0) > 0;
const attackOf = ({ attrs }: net.SpriteVO) => attrs.find(({ key }) => key === EAttrType.attack)?.value ?? 0;

/** For tests: a client without a screen that plays a battle of camps over the wire, half a second at a time. */
export class Sailor {
  private readonly squads = new Map<number, Squad>();
  private readonly beasts = new Map<number, net.SpriteVO>();
  private readonly sprites = new Map<number, net.SpriteVO>();
  private record: Partial<net.CmdSettlementVarazizazu & net.CmdSettlementVuzOzozuz> = {};
  private startTime = 0;
  private read = 0;
  settlement: net.CmdVarazizazuSettlementBC | null = null;
  seconds = 0;

  constructor(
    readonly game: TestGame,
    readonly player: TestPlayer,
    private readonly mode: Mode,
    private readonly decode: (data: Uint8Array) => object,
  ) {}

  /** Signs up, and accepts. */
  begin() {
    const { game, player, mode } = this;
    player.ask(mode.codes.Match, { matchGroupId: 0 });
    const hears = (code: string, seconds: number) => {
      for (let waited = 0; waited < 2 * seconds; waited++) {
        if (player.pushes.some(([each]) => each === code)) return;
        game.pass(step);
      }
      throw new Error(`no ${code} after ${seconds} s`);
    };
    hears(CmdCode.MatchConfirmBc, 26);
    const [{ confirmId, type, functionId }] = player.heard(CmdCode.MatchConfirmBc);
    player.ask(CmdCode.MatchConfirm, { confirmId, type, functionId, confirm: true });
    hears(mode.codes.EnterBc, 8);
    const { data } = player.heard(mode.codes.EnterBc)[0];
    this.take(data!.sprites, data!.players);
    this.startTime = data!.startTime;
  }

  private take(sprites: readonly net.SpriteVO[], players: readonly net.CmdScenePlayerDescVO[] = []) {
    for (const { playerId, campId } of players)
      if (!this.squads.has(playerId)) this.squads.set(playerId, { at: { x: 0, y: 0 }, camp: campId, heroes: [] });
    for (const sprite of sprites) {
      this.sprites.set(sprite.uid, sprite);
      if (sprite.type === ESpriteType.Monster) this.beasts.set(sprite.uid, sprite);
      const squad = this.squads.get(sprite.playerId);
      if (!squad) continue;
      squad.heroes = [...squad.heroes.filter(({ uid }) => uid !== sprite.uid), sprite];
      squad.at = { ...sprite.labile.pos! };
    }
  }

  private listen() {
    const { pushes } = this.player;
    for (const [code, body] of pushes.slice(this.read)) {
      if (code === CmdCode.SceneAoiBc) this.follow(body as net.CmdSceneAoiBC);
      if (code === CmdCode.InsPlayerDescBc) this.take([], (body as net.CmdInsPlayerDescBC).players);
      if (code === CmdCode.InsSettlementBc) this.record = this.decode((body as net.CmdInsSettlementBC).data);
      if (code === CmdCode.DamageBc)
        this.follow({
          pos: [],
          addSprites: [],
          remove: [],
          updateLabile: (body as net.CmdDamageBC).vo.map(hit => hit.labile),
        });
      if (code === CmdCode.RebirthBc) {
        const { vos, centerPos } = body as net.CmdRebirthBC;
        this.follow({ pos: [], addSprites: [], remove: [], updateLabile: vos });
        this.own.at = { ...centerPos! };
      }
      if (code === this.mode.codes.SettlementBc) this.settlement = body as net.CmdVarazizazuSettlementBC;
    }
    pushes.length = 0;
    this.player.envelopes.length = 0;
  }

  private follow({ pos, addSprites, updateLabile, remove }: net.CmdSceneAoiBC) {
    this.take(addSprites);
    for (const { uid, pos: at } of pos) {
      const squad = this.squads.get(uid);
      if (squad) squad.at = { ...at };
    }
    for (const { uid, hp } of updateLabile) {
      const sprite = this.sprites.get(uid);
      if (sprite && hp) sprite.labile.hp = { ...hp };
    }
    for (const uid of remove) this.beasts.delete(uid);
  }

  private get own(): Squad {
    return this.squads.get(this.player.playerId)!;
  }

  /** To its end, or for so long. Whoever does not play stays where he has landed, and only hits back. */
  play(plays: boolean, longest = 400) {
    while (!this.settlement && this.seconds < longest) {
      this.game.pass(step);
      this.seconds += step / 1000;
      this.listen();
      const now = this.game.backend.world.now();
      if (!this.settlement && now >= this.startTime) this.act(plays);
    }
    return this.settlement;
  }

  private act(plays: boolean) {
    const { own, player } = this;
    const standing = own.heroes.filter(isAlive);
    if (!standing.length) return;
    const foes = [...this.squads.values()].filter(({ camp, heroes }) => camp !== own.camp && heroes.some(isAlive));
    const near = foes.filter(({ at }) => distance(at, own.at) <= reach);
    const [closest] = near.sort((one, other) => distance(one.at, own.at) - distance(other.at, own.at));
    const goal = plays ? this.goal() : null;
    const isThere = !goal || distance(goal.at, own.at) < 60;
    if (goal && !isThere && (!closest || goal.beast)) {
      const share = Math.min(1, (stride * step) / 1000 / distance(goal.at, own.at));
      own.at.x += (goal.at.x - own.at.x) * share;
      own.at.y += (goal.at.y - own.at.y) * share;
      const pos = { x: Math.round(own.at.x), y: Math.round(own.at.y), dir: 0 };
      player.ask(CmdCode.MoveSync, { centerPos: pos, vos: standing.map(({ uid }) => ({ uid, pos })) });
    }
    const target = this.aim(near, closest, isThere ? goal?.beast : undefined);
    const blows = target ? standing.map(hero => this.blow(hero, target, target === goal?.beast ? 1 : mercy)) : [];
    for (const foe of near) {
      const mates = [...this.squads.values()].filter(({ camp, heroes }) => camp === own.camp && heroes.some(isAlive));
      if (mates.some(mate => distance(mate.at, foe.at) < distance(own.at, foe.at))) continue;
      blows.push(...foe.heroes.filter(isAlive).map(hero => this.blow(hero, standing[0], mercy)));
    }
    if (blows.length) player.ask(CmdCode.DamageApply, { vo: blows });
    else if (!(this.seconds % 20)) player.ask(CmdCode.HeartBeat);
  }

  /** A beast comes first, or whoever of the others holds it. */
  private aim(near: readonly Squad[], closest?: Squad, beast?: net.SpriteVO): net.SpriteVO | undefined {
    const holder = this.record.bossInfo?.find(({ bossUid }) => bossUid === beast?.uid)?.ownerId ?? 0;
    const rival = near.find(squad => squad === this.squads.get(holder));
    return (rival ?? (beast ? undefined : closest))?.heroes.find(isAlive) ?? beast;
  }

  private blow(from: net.SpriteVO, to: net.SpriteVO, mercy: number) {
    const damage = Math.round((attackOf(from) * tempo(45) * mercy * step) / 1000);
    const same = { leech: 0, miss: false, crit: false, block: false, baseAtk: 0, atk: 0 };
    return { ...same, atkSpriteId: from.uid, tarSpriteId: to.uid, damage };
  }

  /** The nearest that is not his camp's. */
  private goal(): { at: Point; beast?: net.SpriteVO } | null {
    const { own, record, game } = this;
    const places = (game.backend.world.tables.VarazizazuPosRef ?? []).filter(({ id }) => {
      const state = record.posState?.find(({ refId }) => refId === id);
      return state && state.occupyCamp !== own.camp;
    });
    const beasts = [...this.beasts.values()].filter(isAlive).map(beast => ({ at: beast.labile.pos!, beast }));
    const all = record.posState ? places.map(({ x, y }) => ({ at: { x, y } })) : beasts;
    return all.sort((one, other) => distance(one.at, own.at) - distance(other.at, own.at))[0] ?? null;
  }
}

import type { net } from '#protocol';
import { describeCaptain, describePlayer, rankRow } from '../../captains/describe';
import type { Player } from '../../Player';
import type { Crew } from './Crew';

/** Everybody in a fight of many: who is there, whose side he is on, and who has done most. */
export abstract class Muster {
  readonly sprites = new Map<number, net.SpriteVO>();
  /** Whoever has ever come, by his number. */
  readonly crews = new Map<number, Crew>();
  /** By sprite. */
  protected readonly owners = new Map<number, Crew>();

  get inside(): Crew[] {
    return [...this.crews.values()].filter(({ isInside }) => isInside);
  }

  /** Players who are there, also those whose line is lost. */
  get players(): { crew: Crew; player: Player }[] {
    return this.inside.flatMap(crew => (crew.player ? { crew, player: crew.player } : []));
  }

  crewOf(uid: number): Crew | null {
    return this.owners.get(uid) ?? null;
  }

  protected describeAll = () => this.inside.map(({ who }) => who);

  isAlive(uid: number): boolean {
    return (this.sprites.get(uid)?.labile.hp?.cur ?? 0) > 0 && !this.owners.get(uid)?.dead.has(uid);
  }

  /** Everybody alive who is no friend of a camp. */
  foesOf(camp: number): net.SpriteVO[] {
    return [...this.sprites.values()].filter(each => this.sideOf(each) !== camp && this.isAlive(each.uid));
  }

  private sideOf = ({ uid, campId }: net.SpriteVO) => this.owners.get(uid)?.camp ?? campId;

  // ---- ranks

  /** Who has done most comes first; who has done nothing is in no list. */
  get ranking(): Crew[] {
    return [...this.crews.values()].filter(({ damage }) => damage > 0).sort((one, other) => other.damage - one.damage);
  }

  /** From 1; -1 for who is not in the list. */
  placeOf(crew: Crew): number {
    return this.ranking.indexOf(crew) + 1 || -1;
  }

  /** The list as boards show it, the first ones and one's own place. */
  board(player: Player, most = 10): { myRank: net.CmdMyRankDataVO; rankInfos: net.CmdRankDataVO[] } {
    const own = this.crews.get(player.id);
    return {
      myRank: { myRank: own ? this.placeOf(own) : -1, myScore: Math.round(own?.damage ?? 0) },
      rankInfos: this.ranking
        .slice(0, most)
        .map(({ captain, player: who, damage }) =>
          rankRow(captain ? describeCaptain(captain) : describePlayer(who!), Math.round(damage)),
        ),
    };
  }
}

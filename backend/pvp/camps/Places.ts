import { CmdCode } from '#net/CmdCode';
import type { VarazizazuPosRef } from '#pvp/camps/campRefs';
import { merits, places } from '../../../content/balance/sharedBosses';
import type { Context } from '../../Context';
import { distance } from '../../combat/shared/Point';
import type { CampBattle } from './CampBattle';
import type { Goal, Target } from './Goal';

interface Place extends Target {
  ref: VarazizazuPosRef;
  /** From `maxScore`, where the first camp has it, to the same below 0. */
  pull: number;
}

const beatsPerSecond = 2;
const { perHeadAndSecond } = places[0];

/** Five places. Crews who stand there pull the flag to their side; while it is theirs it brings something. */
export class Places implements Goal {
  readonly targets: readonly Place[];
  readonly followers = 1;
  readonly careless = 0.4;

  constructor(
    context: Context,
    private readonly battle: CampBattle,
  ) {
    this.targets = (context.world.tables.VarazizazuPosRef ?? []).map(ref => ({
      ref,
      at: { x: ref.x, y: ref.y },
      camp: 0,
      worth: ref.opScore,
      pull: 0,
    }));
  }

  beat(context: Context) {
    const { fight } = this.battle;
    for (const place of this.targets) {
      this.haul(context, place);
      const { opInterval, opScore } = place.ref;
      if (place.camp && fight.beats % (opInterval * beatsPerSecond) === 0) this.battle.score(place.camp, opScore);
    }
  }

  private haul(context: Context, place: Place) {
    const { battle } = this;
    const { radius, maxScore } = place.ref;
    const [first, second] = battle.camps;
    const there = battle.fight.inside.filter(crew => crew.isStanding && distance(crew.at, place.at) <= radius);
    const heads = there.reduce((sum, { camp }) => sum + (camp === first ? 1 : -1), 0);
    if (!heads) return;
    const pulling = heads > 0 ? first : second;
    const before = place.pull;
    const way = (heads * perHeadAndSecond) / beatsPerSecond;
    place.pull = Math.max(-maxScore, Math.min(maxScore, before + way));
    if (place.pull !== before)
      for (const crew of there) if (crew.camp === pulling) battle.deedsOf(crew).part += merits.pull / beatsPerSecond;
    const holder = Math.abs(place.pull) === maxScore ? pulling : place.pull * before > 0 ? place.camp : 0;
    if (holder !== place.camp) this.pass(context, place, holder);
  }

  private pass(context: Context, place: Place, camp: number) {
    const news = { posRefId: place.ref.id, oldCampId: place.camp, campId: camp };
    place.camp = camp;
    this.battle.fight.tell(context, each => each.push(CmdCode.VarazizazuOccupyBc, news));
  }

  /** Below 0 the flag leans to the camp that reads it. */
  describe(camp: number) {
    const side = camp === this.battle.camps[0] ? -1 : 1;
    return {
      posState: this.targets.map(({ ref, camp: occupyCamp, pull }) => ({
        ...{ refId: ref.id, occupyCamp },
        score: Math.round(side * pull) || 0,
      })),
    };
  }
}

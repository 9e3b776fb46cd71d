import type { net } from '#protocol';
import type { Context } from '../../Context';
import type { Crew } from '../../combat/shared/Crew';
import type { Player } from '../../Player';
import { lineBy } from '../../social/chat';
import { isBlocked } from '../../social/friends';
import type { CampBattle } from './CampBattle';

const answers = ['收到！', '马上到', '我这边守着', '掩护我一下', '跟你走', '先别散开', '这就来，带了橘子', '好嘞船长'];
const plans = ['我守家，你们往前冲', '先去中间那面旗！', '跟着船长走', '别落单，两个人一组', '谁带了绷带？算了，冲'];

/** For whoever has never been in a battle for places: the list of them is the way there. */
const firstPlan = '点左边的据点就走！';

const second = 1000;
/** To the whole battle, or to the own camp. */
const [toAll, toCamp] = [1, 2];
const shown = 30;

/** What is said in a battle. The captains have a word to say as well. */
export class BattleChat {
  private readonly lines: net.CmdChatVO[] = [];

  constructor(private readonly battle: CampBattle) {}

  private channelOf = (type: number) => this.battle.mode.channels[type === toAll ? 0 : 1];

  private hears(player: Player, { channel, sender }: net.CmdChatVO): boolean {
    const campOf = (id: number) => this.battle.fight.crews.get(id)?.camp;
    return channel === this.channelOf(toAll) || campOf(player.id) === campOf(sender!.playerId);
  }

  /** The last lines that a player may read. */
  linesFor(player: Player, type: number): net.CmdChatVO[] {
    return this.lines.filter(chat => chat.channel === this.channelOf(type) && this.hears(player, chat)).slice(-shown);
  }

  private say(context: Context, writerId: number, type: number, text: string) {
    const { fight, mode } = this.battle;
    if (fight.isOver) return;
    const chat = lineBy(context, writerId, this.channelOf(type), text);
    this.lines.push(chat);
    fight.tell(context, each => {
      if (this.hears(each.player, chat) && !isBlocked(each.player, writerId)) each.push(mode.codes.ChatBc, { chat });
    });
  }

  /** Somebody of his camp answers the player who has spoken to it. */
  speak(context: Context, type: number, text: string) {
    this.say(context, context.player.id, type, text);
    const mate = this.mateOf(context);
    if (mate && type !== toAll)
      context.later((2 + 3 * context.random()) * second, later => this.say(later, mate.id, type, pick(later, answers)));
  }

  /** Somebody of the player's camp has a plan; a newcomer hears how to follow one. */
  propose(context: Context, isFirst: boolean) {
    const mate = this.mateOf(context);
    const plan = pick(context, plans);
    if (mate) this.say(context, mate.id, toCamp, isFirst && this.battle.mode.name === 'Varazizazu' ? firstPlan : plan);
  }

  private mateOf(context: Context): Crew | undefined {
    const { fight } = this.battle;
    const camp = fight.crews.get(context.player.id)?.camp;
    return pick(
      context,
      fight.inside.filter(({ captain, camp: other }) => captain && other === camp),
    );
  }
}

const pick = <T>(context: Context, things: readonly T[]): T => things[Math.floor(context.random() * things.length)];

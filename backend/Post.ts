import type { net } from '#protocol';
import type { Player } from './Player';

/** What a piece of work wants to be told and done when it has succeeded. */
export class Post {
  private readonly pushes: { player: Player; item: net.CmdAppendItem }[] = [];
  /** To be run when everything has been sent. */
  readonly later: (() => void)[] = [];

  add(player: Player, item: net.CmdAppendItem) {
    this.pushes.push({ player, item });
  }

  /** Forgets again what work wanted that has failed. */
  attempt<T>(work: () => T): T {
    const [told, planned] = [this.pushes.length, this.later.length];
    try {
      return work();
    } catch (error) {
      this.pushes.length = told;
      this.later.length = planned;
      throw error;
    }
  }

  /** Takes out what is for one player: it travels with the reply to his request. */
  takeFor(player: Player): net.CmdAppendItem[] {
    const own = this.pushes.filter(push => push.player === player);
    for (const push of own) this.pushes.splice(this.pushes.indexOf(push), 1);
    return own.map(({ item }) => item);
  }

  deliver(now: number) {
    for (const { player, item } of this.pushes.splice(0))
      player.session?.send({ messageId: item.id, result: true, data: item.data }, now);
  }
}

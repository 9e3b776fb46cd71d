import { clock } from '#engine/clock';
import type { List } from '#engine/controls/List';
import { mui } from '#mui';

export interface Page<T> {
  /** All that is known by now, those of earlier pages included. */
  rows: readonly T[];
  /** How many there are on the server. */
  total: number;
}

/** After a refusal the server is left alone for so long. */
const pause = 2000;

/**
 * A list that fetches its next page when one comes near its end. One page is asked for at a time, and a mark at the lower
 * edge says so. A refused page is asked for again when the player goes on scrolling. `restart` begins anew, for another
 * tab or after a search; replies to what was asked before do no harm.
 */
export class PagedList<T, P extends Page<T> = Page<T>> {
  private page = 0;
  private run = 0;
  private pending = false;
  private refusedAt = Number.NEGATIVE_INFINITY;
  private last: P | null = null;
  private mark: mui.ui.common.ListWaitUI | null = null;

  /** `ask` gets the page's number, from 1, and the rows so far. `show` draws what stands around the list. */
  constructor(
    private readonly list: List,
    private readonly ask: (page: number, rows: readonly T[]) => Promise<P>,
    private readonly show?: (reply: P) => void,
  ) {
    list.vScrollBarSkin ??= '';
    list.scrollBar?.on('change', this.onScroll, this);
  }

  get isPending(): boolean {
    return this.pending;
  }

  restart() {
    this.run++;
    this.page = 0;
    this.pending = false;
    this.last = null;
    this.list.array = [];
    this.list.scrollTo(0);
    void this.next();
  }

  private get hasMore(): boolean {
    return !!this.last && this.last.rows.length < this.last.total;
  }

  private onScroll() {
    const bar = this.list.scrollBar;
    const isNear = !!bar && bar.value >= bar.max - this.list.height / 3;
    if (isNear && this.hasMore && clock.now - this.refusedAt > pause) void this.next();
  }

  private async next() {
    if (this.pending) return;
    const { run, last } = this;
    this.setPending(true);
    const reply = await this.ask(this.page + 1, last?.rows ?? []).catch(() => null);
    if (run !== this.run || this.list.destroyed) return;
    this.setPending(false);
    if (reply) this.take(reply, reply.rows.length > (last?.rows.length ?? 0));
    else this.refusedAt = clock.now;
  }

  private take(reply: P, isLonger: boolean) {
    this.page++;
    // Who left the server's list meanwhile would be asked for without end.
    this.last = isLonger ? reply : { ...reply, total: reply.rows.length };
    if (this.list.itemSize) this.list.array = [...reply.rows];
    else this.list.updateArray([...reply.rows]); // it rolls on
    this.show?.(reply);
    if (!this.list.scrollBar?.max) this.onScroll(); // the page does not fill the list
  }

  private setPending(pending: boolean) {
    this.pending = pending;
    if (pending) this.mark ??= this.list.addChild(Object.assign(new mui.ui.common.ListWaitUI(), { bottom: 0 }));
    if (this.mark) this.mark.visible = pending;
  }
}

import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { fitText } from '../../common/fitText';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.WorldBossRankBc]: net.CmdWorldBossRankBC;
    [CmdCode.TeamBossRankBc]: net.CmdTeamBossRankBC;
  }
}

/** Pixels and ms. */
const [unfolded, folded] = [176, 74];
const [turn, grow] = [200, 250];

type Ranks = Pick<net.CmdTeamBossRankBC, 'myRank' | 'rankInfos'>;
type Board = Node & { list: List; btn: Node; lbMyRank: Label; lbMyScore: Label };

export type BoardRow = Node & Record<'lbl1' | 'lbl2', Label>;

/** Around both texts of a row; and how small a name may become. */
const [gaps, smallest] = [14, 15];

/** A long name leaves the number its room. */
export function showRank({ lbl1, lbl2 }: BoardRow, width: number, name: string, number: string) {
  lbl2.text = number;
  fitText(lbl1, name, width - lbl2.textWidth - gaps, smallest);
}

/** Who has hurt a boss most. Folded, only the player's own place is left of it. */
export class WbRankBoardScript extends SMediator<Board> {
  static override readonly NAME: string = '#WbRankBoardScript';
  protected subActivityId = '';
  protected data: Ranks | null = null;
  /** What stands in the list: a name and a number each. */
  protected rows: (readonly [name: string, number: string])[] = [];
  private isOpen = true;
  private isMoving = false;

  protected override reactions(): Reactions {
    return {
      [CmdCode.WorldBossRankBc]: ranks => ranks.subActivityId === this.subActivityId && this.take(ranks),
      [CmdCode.TeamBossRankBc]: ranks => this.take(ranks),
    };
  }

  override onRegister() {
    const { list, btn } = this.view;
    list.renderHandler = (row: BoardRow, index: number) => showRank(row, list.width, ...(this.rows[index] ?? ['', '']));
    list.array = [];
    btn.on('click', this.fold, this);
  }

  flush(subActivityId = '') {
    this.subActivityId = subActivityId;
    this.view.visible = true;
  }

  protected take(ranks: Ranks) {
    this.data = ranks;
    this.redraw();
  }

  protected redraw() {
    const { data, view } = this;
    view.visible = !!data;
    if (!data) return;
    const { myRank = -1, myScore = 0 } = data.myRank ?? {};
    view.lbMyRank.text = myRank === -1 ? '未上榜' : String(myRank);
    view.lbMyScore.text = StrUtil.brief(myScore);
    this.rows = data.rankInfos.map(({ playerName, playerScore }, index) => [
      `${index + 1}.${playerName}`,
      StrUtil.brief(playerScore),
    ]);
    if (view.list.visible) view.list.array = this.rows;
  }

  private fold() {
    if (this.isMoving) return;
    const { list, btn } = this.view;
    this.isMoving = true;
    this.isOpen = !this.isOpen;
    if (!this.isOpen) list.visible = false;
    tween(btn, { angle: btn.angle + 180 }, turn);
    const done = () => {
      this.isMoving = false;
      if (!this.isOpen) return;
      list.visible = true;
      list.array = this.rows;
    };
    tween(this.view, { height: this.isOpen ? unfolded : folded }, grow, { done });
  }
}

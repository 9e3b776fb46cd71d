import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { ArenaRefMgr } from '#pvp/arena/ArenaRefMgr';
import type { ArenaScoreItem } from './item/ArenaScoreItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ArenaScoreDialog: undefined;
  }
}

const { Achieved, Accepted } = net.TaskState;
const order: readonly net.TaskState[] = [Achieved, Accepted];

/** What the season's stages bring: what can be had now comes first, what has been taken last. */
export class ArenaScoreDialog extends BaseMediator<mui.ui.arena.ArenaScoreDialogUI> {
  static readonly NAME = 'ArenaScoreDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.arena.ArenaScoreDialogUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.ArenaStageReward]: () => this.fill() };
  }

  onInitUI() {
    const { list } = this.view;
    list.renderHandler = (cell: ArenaScoreItem, index) => cell.setData(list.getItem(index));
    this.fill();
    TweenUtil.listFadeIn(this, list);
  }

  private fill() {
    const place = (lv: number) => {
      const index = order.indexOf(ArenaProxy.re.arenaVO?.stageRewardState(lv) ?? Accepted);
      return index < 0 ? order.length : index;
    };
    this.view.list.array = ArenaRefMgr.it.stageRefs
      .filter(({ reward }) => !!reward)
      .sort((one, other) => place(one.lv) - place(other.lv) || one.lv - other.lv);
  }
}

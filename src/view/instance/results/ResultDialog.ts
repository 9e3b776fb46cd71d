import { Skeleton } from '#engine/animation/Skeleton';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { View } from '#engine/scene/View';
import { GameSetting } from '#frame/settings/GameSetting';
import { fightMode } from '#frame/start/registry';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { BattleMusic } from '../../battle/BattleMusic';
import { showRewards } from '../../common/showRewards';
import type { BattleResult, ResultPage } from '../FightMode';

type ResultView = View & { img: Node; box: Node };

/** The base of both results: the mode's page on the parchment, and the words that land above it. */
export abstract class ResultDialog<V extends ResultView> extends BaseMediator<V, BattleResult> {
  protected abstract readonly title: string;
  protected abstract readonly isWon: boolean;

  protected get mode() {
    return fightMode(this._args.insType ?? 0);
  }

  protected show({ page, script, hasRewards, isOpen }: ResultPage) {
    const { img, box } = this.view;
    const content = img.addChild(new page()) as Node & { list?: List };
    if (script) UIUtil.regScript(content, script)?.flush(this._args);
    if (hasRewards && content.list) showRewards(content.list, this._args.rewards ?? []);
    const words = box.addChild(new Skeleton());
    words.load(isOpen ? 'spine/result/ui_zdjs.sk' : this.title, () => words.play(0, false));
    if (!isOpen) BattleMusic.it.result(this.isWon);
  }

  override onClose() {
    if (!GameSetting.isEnterGame) return;
    BattleMusic.it.end();
    this.tell(this._args.cb);
  }

  protected abstract tell(cb: BattleResult['cb']): void;
}

import { clock } from '#engine/clock';
import type { Image } from '#engine/controls/Image';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { tran } from '#frame/texts/translate';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { campBattleOf } from '#pvp/camps/campBattles';
import type { CampRankRef } from '#pvp/camps/campRefs';
import { showRewards } from '../common/showRewards';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The battle, by its function. */
    VarazizazuRewardDialog: number;
  }
}

/** The second list is hidden at first: it may take its time. */
const later = 6;

type Row = Node & { img?: Image; lbDesc: Label; listItem: List };

/** What one's own place brings, and what the camp's victory or defeat brings to all of it. */
export class VarazizazuRewardDialog extends BaseMediator<mui.ui.pvp.VarazizazuRewardDialogUI, number> {
  static readonly NAME = 'VarazizazuRewardDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.pvp.VarazizazuRewardDialogUI();
  }

  onInitUI() {
    const { tab, list0, list1 } = this.view;
    const { refs } = campBattleOf(this._args);
    list0.renderHandler = (row: Row, index) => {
      const place: CampRankRef = list0.getItem(index);
      row.lbDesc.text = StrUtil.format('战场个人积分第{0}名', rangeOf(place));
      showRewards(row.listItem, place.showReward);
    };
    list1.renderHandler = (row: Row, index) => {
      const { img, caption, stroke, reward } = list1.getItem(index);
      if (row.img) row.img.skin = img;
      Object.assign(row.lbDesc, { text: caption, strokeColor: stroke });
      showRewards(row.listItem, reward);
    };
    list0.array = [...refs.rankRefs];
    clock.frameOnce(later, this, this.fillCamps);
    tab.selectHandler = index => this.choose(index);
    if (tab.selectedIndex === 0) this.choose(0);
    else tab.selectedIndex = 0;
  }

  private fillCamps() {
    const { winReward, deuceReward, loseReward } = campBattleOf(this._args).refs.subRef;
    const img = (number: number) => `single/worldBoss/sjboss_07_0${number}.png`;
    this.view.list1.array = [
      { img: img(1), caption: '胜利阵营奖励', stroke: '#9e0114', reward: winReward },
      { img: img(2), caption: '平局奖励', stroke: '#764b07', reward: deuceReward },
      { img: img(4), caption: '失败阵营奖励', stroke: '#1e527b', reward: loseReward },
    ];
  }

  private choose(index: number) {
    if (index < 0) return;
    const { tab, list0, list1, lblTitle } = this.view;
    list0.visible = index === 0;
    list1.visible = index === 1;
    lblTitle.text = String((tab.items[index] as Node & { label?: string }).label ?? '');
    TweenUtil.listFadeIn(this, index ? list1 : list0);
  }
}

/** "1", "2~3", "4~未上榜" */
function rangeOf({ min, max }: CampRankRef): string {
  return min === max ? String(min) : `${min}~${max === -1 ? tran('未上榜') : max}`;
}

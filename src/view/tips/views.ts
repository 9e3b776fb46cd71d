import type { FeatureViews } from '#frame/Feature';
import { provide } from '#frame/services';
import type { TipPlayer } from './PvpKillTips';
import type { TipItem } from './RewardItemTip';
import { TipsMgr } from './TipsMgr';

// Tips are wanted from the first screen on, by features that know no views.
provide('tips', {
  showTextTips: (text, repeat, html, second) => TipsMgr.it.showTextTips(text, repeat, html, second),
  showRewardTips: item => TipsMgr.it.showRewardTips(item as TipItem),
  showRewardTipss: items => TipsMgr.it.showRewardTipss(items as TipItem[]),
  showPvpOccupyTips: (who, target, text, own) =>
    TipsMgr.it.showPvpOccupyTips(String(who), String(target), String(text), own),
  showPvpKillTips: (player, count, own) => TipsMgr.it.showPvpKillTips(player as TipPlayer, Number(count), own),
  showPowerTips: powers => TipsMgr.it.showPowerTips(powers),
  removePowerTips: () => TipsMgr.it.removePowerTips(),
});

export default {} satisfies FeatureViews;

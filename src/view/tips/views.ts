import type { FeatureViews } from '#frame/Feature';
import { provide } from '#frame/services';
import { TipsMgr } from './TipsMgr';

// Tips are wanted from the first screen on, by features that know no views.
provide('tips', {
  showTextTips: (text, repeat, html, second) => TipsMgr.it.showTextTips(text, repeat, html, second),
  showRewardTips: item => TipsMgr.it.showRewardTips(item),
  showRewardTipss: items => TipsMgr.it.showRewardTipss(items),
  showPvpOccupyTips: (who, target, text, own) => TipsMgr.it.showPvpOccupyTips(who, target, text, own),
  showPvpKillTips: (player, count, own) => TipsMgr.it.showPvpKillTips(player, count, own),
  showPowerTips: powers => TipsMgr.it.showPowerTips(powers),
  holdPower: () => TipsMgr.it.holdPower(),
});

export default {} satisfies FeatureViews;

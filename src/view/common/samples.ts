import { EGameTipType, GameTipArgs } from '#frame/ui/GameTipArgs';
import type { WindowSamples } from '#gallery/windows';

const content = '把 <font color="#1b6fc4">潮汐三叉戟</font> 交给罗莎吗？<br>她会很高兴。';

export const samples: WindowSamples = {
  GameTipCom: () => GameTipArgs.create({ content: '要花费 50 钻石立刻修好橘帆号吗？' }),
  GameTipHtml: () => GameTipArgs.create({ content }),
  GameTipRule: () => GameTipArgs.create({ type: EGameTipType.Rule, title: '出航规则', content, isSingleBtn: true }),
  AgreementDialog: () => GameTipArgs.create({ content, btnCancelText: '拒绝', btnConfirmText: '同意' }),
};

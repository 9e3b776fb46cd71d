import { EInsType } from '#combat/enums';
import type { Feature } from '#frame/Feature';
import { speakers } from '#social/chat/PvpChannel';
import { campRules } from '../camps/campRules';
import { VuzOzozuzProxy } from './VuzOzozuzProxy';

export const vuzOzozuzFeature: Feature = {
  proxies: [VuzOzozuzProxy],
  fights: { [EInsType.VuzOzozuz]: campRules },
  beforeFight() {
    if (VuzOzozuzProxy.re.vo.isMatching) void VuzOzozuzProxy.re.sendMatchCancel();
  },
  install() {
    for (const channel of VuzOzozuzProxy.chatChannels)
      speakers.set(channel, (text, to) => VuzOzozuzProxy.re.sendVuzOzozuzSendChat(text, to));
  },
};

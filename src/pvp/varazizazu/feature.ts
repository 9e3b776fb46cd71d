import { EInsType } from '#combat/enums';
import type { Feature } from '#frame/Feature';
import { speakers } from '#social/chat/PvpChannel';
import { campRules } from '../camps/campRules';
import { VarazizazuProxy } from './VarazizazuProxy';

export const varazizazuFeature: Feature = {
  proxies: [VarazizazuProxy],
  fights: { [EInsType.Varazizazu]: campRules },
  beforeFight() {
    if (VarazizazuProxy.re.vo.isMatching) void VarazizazuProxy.re.sendMatchCancel();
  },
  install() {
    for (const channel of VarazizazuProxy.chatChannels)
      speakers.set(channel, (text, to) => VarazizazuProxy.re.sendVarazizazuSendChat(text, to));
  },
};

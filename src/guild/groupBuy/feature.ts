import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { GuildGroupBuyProxy } from './GuildGroupBuyProxy';

export const groupBuyFeature: Feature = {
  proxies: [GuildGroupBuyProxy],
  openRules: [[() => GuildGroupBuyProxy.re.isOpen, EFnId.GuildGroupBuy]],
};

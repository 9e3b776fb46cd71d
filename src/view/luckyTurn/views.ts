import { CloudBuyProxy } from '#activity/cloudBuy/CloudBuyProxy';
import { LuckyTurnProxy } from '#activity/luckyTurn/LuckyTurnProxy';
import { RPLuckyTurnCtrl } from '#activity/luckyTurn/RPLuckyTurnCtrl';
import type { FeatureViews } from '#frame/Feature';
import { net } from '#protocol';
import { actRanksFrom } from '../actModule/actRank';
import { LuckyTurnMain } from './LuckyTurnMain';

const { LuckyTurn, CloudBuy } = net.CmdEnumActivityType;
actRanksFrom(LuckyTurn, (activityId, page) => LuckyTurnProxy.re.sendLuckyTurnRankLocalInfo(activityId, page));
actRanksFrom(CloudBuy, (activityId, page) => CloudBuyProxy.re.sendCloudBuyRankLocalInfo(activityId, page));

export default { windows: [LuckyTurnMain], redPoints: [RPLuckyTurnCtrl] } satisfies FeatureViews;

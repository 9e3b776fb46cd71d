import { Feature } from '../Feature';
import { payKey } from './secrets';

/** The first thing that a client asks for: where the services are, and the switches of its channel. */
export const gameConfigFeature = new Feature('gameConfig');

const data = gameConfigFeature.worldData({
  gameConfig: {} as Record<string, unknown>,
  channel: {} as Record<string, string>,
});

gameConfigFeature.serve(
  /^\/infocenter\/static3\/(\w+)\/upgrade\/json\/main\/[^/]+\.json$/,
  ({ path, origin }, world) => {
    const productCode = path.split('/')[3];
    const { gameConfig, channel } = data(world);
    return {
      resourcesUpdateConfigV3: {
        gameConfig: {
          bridgeUrl: origin,
          registerUrl: '/account/register',
          loginUrl: '/account/login',
          checkUserLoginUrl: `${origin}/login/check`,
          iapProduceIdsUrl: '/pay/products',
          noticeUrl: `${origin}/notice`,
          payCheckCallUrl: `${origin}/pay/check`,
          userType: 1,
          channelPackCode: 'local',
          partitionKey: 'local',
          smallChannelSimpleName: 'local',
          productCode,
          audit: false,
          gameAuditServerIds: '',
          sandboxEnable: 1,
          sandboxAppKey: payKey(world),
          isOpenRecharge: true,
          payReason: '充值暂未开放',
          channelJsonConfigs: {
            needUserAgree: '1',
            openGM: '0', // players are not to meet it
            screenAdaptation: '1',
            customerServiceUser: '1',
            deleteAccount: '1',
            ...channel,
          },
          ...gameConfig,
        },
        resourcesUpdateConfig: { verName: '1.0.0' },
      },
    };
  },
);

/** Sets fields of the game configuration, and the switches below `channel`, for all clients that start from now on. */
gameConfigFeature.control('config', (world, { channel = {}, ...gameConfig }) => {
  Object.assign(data(world).channel, channel);
  Object.assign(data(world).gameConfig, gameConfig);
});

import { Feature } from '../Feature';

/** Values that belong to a device and not to a player. */
export const deviceValuesFeature = new Feature('deviceValues');

const data = deviceValuesFeature.worldData({ values: [] as { device: string; key: string; value: string }[] });

deviceValuesFeature.serve('/game_env/client/get.do', ({ form: { deviceId, configKey } }, world) => {
  const entry = data(world).values.find(({ device, key }) => device === deviceId && key === configKey);
  return entry ? { succeed: true, content: { [configKey]: entry.value } } : { succeed: false, desc: '没有这个值' };
});

deviceValuesFeature.serve('/game_env/client/add.do', ({ form: { deviceId, configKey, configValue } }, world) => {
  const { values } = data(world);
  const others = values.filter(({ device, key }) => device !== deviceId || key !== configKey);
  data(world).values = [...others, { device: deviceId, key: configKey, value: configValue }];
  return { succeed: true };
});

import { Feature } from '../Feature';

/** Values that belong to a device and not to a player. */
export const deviceValuesFeature = new Feature('deviceValues');

const data = deviceValuesFeature.worldData({ values: [] as { device: string; key: string; value: string }[] });

/** So many are kept, the latest, and none with more letters. */
const most = 1000;
const longest = 2000;

deviceValuesFeature.serve('/game_env/client/get.do', ({ form: { deviceId, configKey } }, world) => {
  const entry = data(world).values.find(({ device, key }) => device === deviceId && key === configKey);
  return entry ? { succeed: true, content: { [configKey]: entry.value } } : { succeed: false, desc: '没有这个值' };
});

deviceValuesFeature.serve('/game_env/client/add.do', ({ form: { deviceId, configKey, configValue } }, world) => {
  if (`${deviceId}${configKey}${configValue}`.length > longest) return { succeed: false, desc: '值太长了' };
  const { values } = data(world);
  const others = values.filter(({ device, key }) => device !== deviceId || key !== configKey);
  data(world).values = [...others.slice(1 - most), { device: deviceId, key: configKey, value: configValue }];
  return { succeed: true };
});

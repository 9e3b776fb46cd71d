import { packTable } from '#frame/tables/packed';

const tables = {
  ErrorCodeRef: packTable(['code', 'desc'], [{ code: 7, desc: '金币不足' }]),
  MailRef: packTable(['refId'], [{ refId: 1 }]),
  GameServerMsgRef: packTable(['refId'], [{ refId: 1 }]),
};

/** Just enough tables for somebody to enter. */
export const refFiles = Object.fromEntries(
  [0, 1, 2, 3, 4].map(number => [`ref/ref${number}.json`, number ? {} : tables]),
);

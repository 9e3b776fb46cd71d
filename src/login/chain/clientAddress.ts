import { addresses } from '#engine/load/addresses';
import { LangMgr } from '#frame/lang/LangMgr';
import { SysLog } from '#frame/log/loggers';
import { GameSetting } from '#frame/settings/GameSetting';
import type { ConfigRecord } from '../account/GameConfig';
import { launchParameters } from '../kit/miniGame/MiniGameHost';
import { readAnswer } from '../kit/readAnswer';
import { SdkUtil } from '../kit/SdkUtil';

type PathsByLanguage = Record<string, { client?: string; audit?: string; mg?: string }>;

/** Where this channel's content lies: it differs for builds under review, and by language. */
export function configuredPath(): string | undefined {
  const { gameConfig } = (GameSetting.allConfig as ConfigRecord | null) ?? {};
  const { clientPath, clientAuditPath, langClientPath } = gameConfig?.channelJsonConfigs ?? {};
  const own = readAnswer<PathsByLanguage>(langClientPath)?.[LangMgr.it.getLangType()];
  if (own && Number(SdkUtil.it.initResult?.hw_switch) === 2) return own.mg;
  if (own) return gameConfig?.audit ? own.audit : own.client;
  return gameConfig?.audit ? clientAuditPath : clientPath;
}

/** All files come from there from now on; without a path from where the page itself does. */
export function setBasePath(configured?: string) {
  const path = configured || launchParameters().basePath;
  if (!path) return SysLog.warn('初始化客户端地址，使用默认值');
  addresses.base = path.endsWith('/') ? path : `${path}/`;
  SysLog.info(`初始化客户端地址完成，url：${addresses.base}`);
}

import { loader } from '#engine/load/Loader';
import { sheets } from '#engine/load/pictures';
import { single } from '#mvc/instances';
import { RoleAniMgr } from '../animation/RoleAniMgr';
import { SysLog } from '../log/loggers';
import { services } from '../services';
import { GameSetting } from '../settings/GameSetting';
import { ObjPool } from '../util/ObjPool';

/** Frees what nothing uses any more: on the way back to the main screen, at logout, when the host is short of memory. */
export class ResMgr {
  static get it(): ResMgr {
    return single(ResMgr);
  }

  gc() {
    RoleAniMgr.it.removeNoUseAnis();
    loader.dropUnused();
    if (GameSetting.enableTest || services.config.extConfig()?.openLog === '1') this.log();
  }

  /** The census of what is there. */
  log() {
    let line = 0;
    for (const { path, users } of sheets.inUse()) SysLog.info(`${++line} ${path}: ${users}`);
    for (const [name, count] of ObjPool.it.census()) if (count) SysLog.info(`${++line} pool ${name}: ${count}`);
  }
}

import { clock } from '#engine/clock';
import { Second } from '#frame/settings/ClientConst';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { InsProxy } from '#instance/ins/InsProxy';
import type { net } from '#protocol';
import { VuzOzozuzProxy } from '#pvp/vuzOzozuz/VuzOzozuzProxy';
import { SceneMgr } from '#world/scene/SceneMgr';
import { PosStateScript, type StateRow } from './PosStateScript';

/** The same for the bosses: what each is worth, or when he is back. */
export class BossStateScript extends PosStateScript {
  static override readonly NAME: string = '#BossStateScript';
  protected override readonly look = { width: 240, cell: 'ui/pvp/item/PosStateItem' };

  protected override get rows(): readonly net.CmdBossInfo[] {
    const bosses = InsProxy.re.vuzOzozuzData?.bossInfo ?? [];
    return [...bosses].sort((one, other) => one.bossRefId - other.bossRefId);
  }

  protected override get ruleId(): number {
    return VuzOzozuzProxy.re.refs.config.ruleId1;
  }

  protected override placeOf(data: unknown) {
    const { bossRefId } = data as net.CmdBossInfo;
    return SceneMgr.it.curSceneObj?.context.allBoss.values.find(({ id }) => id === bossRefId);
  }

  override onRegister() {
    super.onRegister();
    this.view.lblName.text = '战场首领';
  }

  override onRemove() {
    clock.clear(this, this.tick);
  }

  override flush() {
    super.flush();
    clock.loop(Second, this, this.tick);
  }

  private tick() {
    this.view.list.refresh();
  }

  protected override draw(row: StateRow, data: unknown) {
    const { bossRefId, bossDeadTime } = data as net.CmdBossInfo;
    const ref = MonsterRefMgr.it.getMonsterRef(bossRefId);
    const { refs } = VuzOzozuzProxy.re;
    const color = refs.getBossColor(bossRefId) || '#ffffff';
    Object.assign(row.lblName, { text: ref?.name ?? String(bossRefId), color });
    if (!bossDeadTime) {
      const text = StrUtil.format('+{0}资源', refs.getBossScore(bossRefId));
      Object.assign(row.lblState, { text, color: '#ffffff' });
      return;
    }
    const left = bossDeadTime + (ref?.rebirth ?? 0) * Second - TimeUtil.serverTime;
    const text = ref?.rebirth && left > 0 ? TimeUtil.leftTime1(left, 'HH:mm:ss') : '已阵亡';
    Object.assign(row.lblState, { text, color: '#db0000' });
  }
}

import { type EItemEffect, EItemUse, EQuality, ESaleType } from '#frame/enums/shared';
import { SysLog } from '#frame/log/loggers';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { type ItemRef, ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { tran } from '#frame/texts/translate';
import type { TypedEntry } from '#frame/util/MiscUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { ObjPoolVO } from '#frame/util/PoolVO';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { net } from '#protocol';
import { bag } from './bag';
import { itemScriptClass } from './goodsScripts';
import { ItemAttr } from './ItemAttr';
import { rewardOf } from './rewardKey';

/** What an item record is filled from: another one, or the server's message. */
export interface ItemSource {
  refId: number;
  count?: number;
  isRandom?: boolean;
  attrs?: ItemAttr | readonly TypedEntry[];
  ext?: string;
}

/**
 * Some of an item: held, given, or asked for. Its looks and uses come from the table row of its id. Pooled: whoever got
 * it gives it back with `recycleSelf`, or forgets it.
 */
export class ItemVO extends ObjPoolVO {
  refId = 0;
  count = 0;
  /** One of several things that may come. */
  isRandom = false;
  readonly attrs = new ItemAttr();
  /** Its tip was opened from the bag. */
  isBag = false;
  /** Of a piece of equipment. */
  id?: string;
  private gift: { exp: number } | null = null;
  private placeholder: ItemRef | null = null;

  init() {
    this.refId = 0;
    this.count = 0;
    this.isRandom = false;
  }

  onRecycle() {
    this.init();
    this.attrs.init();
    this.isBag = false;
    this.id = undefined;
    this.gift = null;
    this.placeholder = null;
  }

  clear() {
    this.onRecycle();
  }

  copy(source: ItemSource): this {
    for (const key of ['refId', 'count', 'isRandom', 'isBag', 'id'] as const)
      if (key in source) Object.assign(this, { [key]: (source as unknown as Record<string, unknown>)[key] });
    if (source.attrs) this.attrs.copy(source.attrs);
    if (source.ext) this.ext = source.ext;
    if (source instanceof ItemVO) {
      this.gift = source.gift ?? this.gift;
      this.placeholder = source.placeholder;
    }
    return this;
  }

  clone(): ItemVO {
    return ObjPool.it.getObj(this.constructor as new () => ItemVO).copy(this);
  }

  /** More from the server, as JSON: a gift code and when it runs out. */
  set ext(text: string) {
    try {
      const more = text ? JSON.parse(text) : null;
      if (more && 'cdkey' in more) this.gift = { exp: Number.parseInt(more.expiration, 10) || 0 };
    } catch (error) {
      SysLog.warn('物品附加信息无法读取:', this.refId, error);
    }
  }

  /** For an id that no table knows: shows up as an error, and stops nobody. */
  usePlaceholder() {
    this.placeholder = {
      refId: this.refId,
      type: 0,
      desc: '',
      icon: 1,
      name: 'error',
      quality: EQuality.Green,
      obtainId: '',
    } as ItemRef;
  }

  // ---- the table row

  get ref(): ItemRef | null {
    return this.placeholder ?? ItemRefMgr.it.getItemRef(this.refId);
  }

  get type(): number {
    return this.ref?.type ?? -1;
  }

  get fnType(): number {
    return this.ref?.fnType ?? 0;
  }

  isType(type: number): boolean {
    return this.type === type;
  }

  getName(): string {
    return this.ref ? tran(this.ref.name) : '';
  }

  getIcon(): string {
    return this.ref ? getAsset(this.ref.icon) : '';
  }

  getGroup(): number {
    return this.ref?.group ?? 0;
  }

  getQuality(): EQuality {
    return this.ref?.quality ?? EQuality.White;
  }

  getDesc(): string {
    return this.ref?.desc ?? '';
  }

  getCondition(): string {
    return this.ref?.condition ?? '';
  }

  getEventId(): number {
    return this.ref?.eventId ?? 0;
  }

  getEffectType(): EItemEffect | 0 {
    return this.ref?.effectType ?? 0;
  }

  getEffect(): string {
    return this.ref?.effect ?? '';
  }

  getEffectNum(): number {
    return Number(this.getEffect());
  }

  getCost(): string {
    return this.ref?.cost ?? '';
  }

  getPile(): number {
    return this.ref?.pile ?? 0;
  }

  getObtainId(): string {
    return this.ref?.obtainId ?? '';
  }

  getObtainIds(): string[] | null {
    const ids = this.getObtainId();
    return ids ? ids.split('#') : null;
  }

  getSaleType(): ESaleType {
    return this.ref?.saleType ?? ESaleType.None;
  }

  isCanSale(): boolean {
    return this.getSaleType() === ESaleType.Sale;
  }

  getUseType(): EItemUse {
    return this.ref?.useType ?? EItemUse.None;
  }

  isCanUse(): boolean {
    return this.getUseType() > EItemUse.None;
  }

  getSalePrice(): ItemVO | null {
    const price = rewardOf(this.ref?.price ?? '');
    return price && ObjPool.it.getObj(ItemVO).copy(price);
  }

  /** What draws it in a goods cell. */
  getCtrlScriptCtor() {
    return itemScriptClass();
  }

  // ---- this record

  /** Unique pieces go by their own id, all others by the item's. */
  getId(): string | number {
    return this.attrs.uuid || this.refId;
  }

  getLock(): boolean {
    return this.attrs.lock;
  }

  noRemove(): boolean {
    return this.attrs.restoreTime > 0;
  }

  /** Whether its gift code still counts. */
  isValidity(time = TimeUtil.serverTime): boolean {
    return !!this.gift && this.gift.exp > time;
  }

  /** Cells of the bag that it fills. */
  getCapacity(): number {
    return this.count > 0 ? Math.ceil(this.count / (this.getPile() || 1)) : 0;
  }

  getBriefCount(): string {
    return StrUtil.brief(this.count);
  }

  /** Lights the bag's red points: it can be used, and does something. */
  useRp(): boolean {
    return this.count > 0 && !!this.ref?.useType && !!this.ref.effectType;
  }

  // ---- what the player holds of it

  getBagCount(): number {
    return bag.countOf(this.refId);
  }

  getBriefBagCount(): string {
    return StrUtil.brief(this.getBagCount());
  }

  getDailyUseCount(): number {
    return this.isType(net.CmdItemType.item) ? bag.dailyUseOf(this.refId) : 0;
  }

  /** Held of the twin that counts as well. */
  bindItemCount(): number {
    return this.ref?.bindItem ? bag.countOf(this.ref.bindItem) : 0;
  }

  isEnough(withTwin = true): boolean {
    return this.getBagCount() + (withTwin ? this.bindItemCount() : 0) >= this.count;
  }
}

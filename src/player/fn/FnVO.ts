import { EFnPos, EFnType } from '#frame/enums/shared';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { ObjPool } from '#frame/util/ObjPool';
import { ObjPoolVO } from '#frame/util/PoolVO';
import { FnMgr } from './FnMgr';
import { FnProxy } from './FnProxy';
import type { FnRef } from './FnRef';
import { FnRefMgr } from './FnRefMgr';

/** One function with its place in the tree. Those of `FnRefMgr` stay for the whole run; others are pooled. */
export class FnVO extends ObjPoolVO {
  fnId = Number.NaN;
  /** Has a cell on the main screen. */
  mainRt = false;
  private ref: FnRef | null = null;

  static create(fnId: number, ref: FnRef): FnVO {
    const fn = ObjPool.it.getObj(FnVO);
    fn.fnId = fnId;
    fn.ref = ref;
    return fn;
  }

  onRecycle() {
    this.fnId = Number.NaN;
    this.ref = null;
    this.mainRt = false;
  }

  getRef(): FnRef | null {
    return this.ref;
  }

  getName(): string {
    return this.ref?.name ?? '';
  }

  getPos(): EFnPos {
    return this.ref?.position ?? EFnPos.None;
  }

  getIcon(): string {
    return getAsset(this.ref?.icon);
  }

  getIcon2(): string {
    return this.getIcon();
  }

  getObtainIcon(): string {
    return getAsset(this.ref?.obtainIcon);
  }

  isCombine(): boolean {
    return this.ref?.type === EFnType.Combine;
  }

  isActivity(): boolean {
    return this.ref?.type === EFnType.Activity;
  }

  // ---- children, as they are shown

  getSubFnIds(): number[] {
    return FnRefMgr.it.getSubFnIds(this.fnId);
  }

  getSubs(): FnVO[] {
    return this.getSubFnIds().flatMap(id => FnRefMgr.it.getFn(id) ?? []);
  }

  getSubIndex(fnId: number): number {
    return this.getSubFnIds().indexOf(fnId);
  }

  hasSub(fnId: number): boolean {
    return this.getSubIndex(fnId) >= 0;
  }

  getSubFnIdAt(index: number): number | undefined {
    return this.getSubFnIds()[index];
  }

  getSubAt(index: number): FnVO | null {
    return this.getSubs()[index] ?? null;
  }

  getSub(fnId: number): FnVO | null {
    return this.hasSub(fnId) ? FnRefMgr.it.getFn(fnId) : null;
  }

  subIsOpenAt(index: number): boolean {
    return !!this.getSubAt(index)?.isUse();
  }

  subIsOpen(fnId: number): boolean {
    return !!this.getSub(fnId)?.isUse();
  }

  // ---- judgement

  /** The server has opened it; other rules may still keep it closed. */
  isCmdOpen(): boolean {
    return FnProxy.re.isCmdFnOpen(this.fnId);
  }

  isOpen(tip = false): boolean {
    return FnMgr.it.isOpen(this.fnId, tip);
  }

  isUse(tip = false): boolean {
    return FnMgr.it.isUse(this.fnId, tip);
  }

  isShow(tip = false): boolean {
    return FnMgr.it.isShow(this.fnId, tip);
  }

  playSound() {}
}

import { ObjPool } from '#frame/util/ObjPool';
import { ObjPoolVO } from '#frame/util/PoolVO';

type Resolve = (reply: unknown) => void;
type Reject = (reason: number) => void;

const ignore = () => {};

/** A request that waits for its reply. Its bytes are kept, to be written again as they are after an outage. */
export class NetReqVO extends ObjPoolVO {
  cmdCode = '';
  data = new Uint8Array();
  resolve: Resolve = ignore;
  reject: Reject = ignore;
  /** Nobody waits for it in front of the screen. */
  hideLoading = false;
  /** It has been written to a socket at least once. */
  written = false;

  static create(cmdCode: string, data: Uint8Array, resolve: Resolve, reject: Reject, hideLoading: boolean): NetReqVO {
    return Object.assign(ObjPool.it.getObj(NetReqVO), { cmdCode, data, resolve, reject, hideLoading });
  }

  onRecycle() {
    Object.assign(this, { cmdCode: '', data: new Uint8Array(), resolve: ignore, reject: ignore });
    this.hideLoading = this.written = false;
  }
}

import { Script, type ScriptClass } from '#engine/Script';
import { UIUtil } from '#frame/ui/UIUtil';
import type { ItemVO } from '#items/item/ItemVO';
import type { GoodsGrid } from './GoodsGrid';
import type { GoodsScript } from './GoodsScript';

/** Sits on a goods cell. Its record says which script draws it; of these, one at a time is in charge. */
export class GoodsCtrlHost extends Script {
  private current: GoodsScript | null = null;

  getCurScript(): GoodsScript | null {
    return this.current;
  }

  getData(): ItemVO | null {
    return (this.node as GoodsGrid).dataSource;
  }

  hasData(): boolean {
    return !!this.getData();
  }

  flush() {
    const data = this.getData();
    if (data) this.flushByData(data);
    else this.flushNone();
  }

  flushNone() {
    this.current?.onExit();
    this.current = null;
  }

  flushByData(data: ItemVO) {
    const type = data.getCtrlScriptCtor() as ScriptClass<GoodsScript>;
    if (this.current?.ctor === type) return this.current.onFlush(data);
    this.current?.onExit();
    this.current = this.regScript(type);
    this.current.onEnter(data);
  }

  regScript<T extends Script>(type: ScriptClass<T>): T {
    return UIUtil.regScript(this.node, type)!;
  }

  protected override onDestroy() {
    this.current = null;
  }
}

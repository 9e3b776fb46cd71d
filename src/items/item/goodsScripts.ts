import type { Script, ScriptClass } from '#engine/Script';
import { registeredClass } from '#engine/scene/registry';

/** Draws one record in a goods cell. The scripts are views, so the records know them by path alone. */
export interface GoodsCtrl {
  /** A tap tells about the goods. */
  setDefaultEvent(): void;
  /** What a tap does instead. */
  setEvent(caller: unknown, handler: () => void): void;
  setCountReward(): void;
  /** Held and needed, instead of the count. */
  setCountConsume(): void;
}

/** Sits on the cell, and keeps the script that its record asks for. */
export interface GoodsHost extends Script {
  flush(): void;
  getCurScript(): GoodsCtrl | null;
}

export const goodsHostClass = () => registeredClass('view/goods/GoodsCtrlHost') as ScriptClass<GoodsHost>;
export const itemScriptClass = () => registeredClass('view/goods/ItemGoodsScript') as ScriptClass;

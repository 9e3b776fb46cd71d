import { ENpcType } from '#combat/enums';
import type { NpcRef } from '#world/scene/sceneRefs';
import type { SceneNpc } from './SceneNpc';
import { SceneNpcBonfire } from './SceneNpcBonfire';
import { SceneNpcDirectTrans } from './SceneNpcDirectTrans';
import { SceneNpcFuncOpen } from './SceneNpcFuncOpen';
import { SceneNpcGeneralGet } from './SceneNpcGeneralGet';
import { SceneNpcTransfer } from './SceneNpcTransfer';
import { SceneNpcTransferNh } from './SceneNpcTransferNh';

const kinds: Readonly<Record<number, new (ref: NpcRef) => SceneNpc>> = {
  [ENpcType.Transfer]: SceneNpcTransfer,
  [ENpcType.Bonfire]: SceneNpcBonfire,
  [ENpcType.GeneralGet]: SceneNpcGeneralGet,
  [ENpcType.FuncOpen]: SceneNpcFuncOpen,
  [ENpcType.DirectTrans]: SceneNpcDirectTrans,
  [ENpcType.TransferNh]: SceneNpcTransferNh,
};

/** Makes who stands on the map. */
export class SceneNpcFactory {
  /** Null for kinds that nobody knows. */
  static createNpc(ref: NpcRef): SceneNpc | null {
    const Kind = kinds[ref.type];
    return Kind ? new Kind(ref).init() : null;
  }
}

import { SysLog } from '#frame/log/loggers';
import { inflate } from '#net/inflate';

/** Reads what tile maps pack or write short. */
export class MapUtil {
  /** The gids of a layer that is packed as zlib in base64; `byteCount` is what they must come to. */
  static restoreLayerData(text: string, byteCount: number): Uint32Array {
    const packed = Uint8Array.from(atob(text.trim()), letter => letter.charCodeAt(0));
    return MapUtil.unpackTileBytes(inflate(packed), byteCount);
  }

  static unpackTileBytes(bytes: Uint8Array, byteCount: number): Uint32Array {
    if (bytes.length !== byteCount)
      throw new Error(`Expected ${byteCount} bytes of tile data; received ${bytes.length}`);
    const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
    return Uint32Array.from({ length: byteCount / 4 }, (_, index) => view.getUint32(index * 4, true));
  }

  /** A path that a map's file gives from its own folder, seen from the game's root. */
  static mergeResPath(folder: string, segments: readonly string[], relative: string): string {
    const parts = relative.split('/');
    const up = parts.filter(part => part === '..').length;
    if (!up) return folder ? `${folder}/${relative}` : relative;
    if (up > segments.length) SysLog.error('[error]path does not exist:', segments, folder, relative);
    return [...segments.slice(0, Math.max(0, segments.length - up)), ...parts.slice(up)].join('/');
  }
}

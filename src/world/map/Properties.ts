import { PoolVO } from '#frame/util/PoolVO';
import type { TiledProperty } from './TiledFile';

/** A record of a map's file, with the properties that the map's maker has added. */
export class Properties extends PoolVO {
  properties?: TiledProperty[];
  private values?: Map<string, TiledProperty['value']>;

  /** The property's value, or `missing` if there is none of that name. */
  getProp<T extends TiledProperty['value']>(name: string, missing: T): T {
    this.values ??= new Map(this.properties?.map(each => [each.name, each.value]));
    return (this.values.get(name) as T | undefined) ?? missing;
  }

  /** Forgets all fields: the next file may not have them. */
  override onRecycle() {
    const fields = this as Record<string, unknown>;
    for (const name of Object.keys(fields)) if (name !== 'GID') fields[name] = undefined;
  }
}

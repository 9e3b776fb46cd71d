import { Dictionary } from '#frame/containers/Dictionary';
import { EAttrType } from '#frame/enums/EAttrType';

/** Values by `EAttrType`, in ascending order of their ids. */
export type Attributes = Dictionary<number>;

/** From "id_value#id_value". What is worth power only is no attribute. */
export function readAttributes(text: string | null | undefined): Attributes {
  const pairs = (text || '').split('#').map(pair => pair.split('_').map(Number));
  return attributesOf(
    pairs.filter(([key, value]) => key && Number.isFinite(value)).map(([key, value]) => ({ key, value })),
  );
}

export function attributesOf(list: readonly { key: number; value: number }[] | null | undefined): Attributes {
  const attributes: Attributes = new Dictionary();
  const sorted = [...(list ?? [])].sort((one, other) => one.key - other.key);
  for (const { key, value } of sorted) if (key !== EAttrType.additionPower) attributes.set(key, value);
  return attributes;
}

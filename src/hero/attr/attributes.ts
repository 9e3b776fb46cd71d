import { Dictionary } from '#frame/containers/Dictionary';
import { EAttrType } from '#frame/enums/EAttrType';

/** Values by `EAttrType`. */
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
  for (const { key, value } of list ?? []) if (key !== EAttrType.additionPower) attributes.set(key, value);
  return attributes;
}

/** What marks a place with news. */
export enum ERPIconType {
  Default = 0,
  Number = 1,
  /** A frame round a function's cell. */
  FnCell = 2,
  /** Over somebody on the map. */
  NpcCell = 3,
  Arrow = 4,
}

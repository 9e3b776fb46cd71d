import type { Node } from '#engine/Node';

/** The window through which maps are seen. Its scroll values are the world point in its upper left corner. */
export interface MapWindow {
  width: number;
  height: number;
  hScrollBar: { readonly value: number } | null;
  vScrollBar: { readonly value: number } | null;
}

/**
 * What maps ask of the world above them: the map facade and the scenes. They fill it in when they start, since they
 * import maps and not the other way round.
 */
export const surroundings = {
  mapWindow: (): MapWindow | null => null,
  /** Where decoration stands, among the figures. */
  objLayer: (): Node | null => null,
  /** Over the figures. */
  effectLayer: (): Node | null => null,
  /** Draws the marks of monsters and people, to look at a map while it is being made. */
  showNpcMonsterLayer: () => false,
  isRegionUnlock: (_regionId: number, _sceneId: number): boolean => true,
};

/** Who uses the skeletons of the map; no window has this name, so closing one never drops them. */
export const battleOwner = 'BattleMain';

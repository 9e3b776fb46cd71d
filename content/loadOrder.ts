/**
 * The login screen's own files, by the beginnings of their paths. The page asks for them in its first lines, so that they
 * come beside the code and not after it. Pictures of ship and beasts follow when the screen can be tapped.
 */
export const firstFiles = [
  'fileconfig.json',
  'preui.json',
  'ref/preRef.json',
  'single/other/loading.png',
  'single/bg/login.jpg',
  'single/bg/dl_bg_02.jpg',
  'res/ttf/BenmoJianzi-first.ttf',
  'res/ttf/Reading-first.ttf',
  'res/atlas/ui/login.',
  'res/atlas/ui/first.',
  'spine/scene/gulls.sk',
  'spine/scene/dolphin.sk',
  'spine/scene/whale.sk',
  'spine/scene/ship.sk',
  'res/atlas/world/scene/gulls.atlas',
  'res/atlas/world/scene/dolphin.atlas',
  'res/atlas/world/scene/whale.atlas',
  'res/atlas/world/scene/ship.atlas',
];

/** What a newcomer's island begins with. It is fetched while he reads and types, and unpacked while the server answers. */
export const islandFiles = [
  'ui.json',
  'ref/ref',
  'font/font.json',
  'res/atlas/font/font.',
  'res/map/newcomers.json',
  'res/map/ground/',
  'res/map/thing.json',
  'res/map/moveValue.json',
  'res/map/mark.json',
  'res/map/region.json',
  'res/map/cloud.json',
  'res/atlas/world/thing.',
  'res/atlas/world/prop.',
  'spine/hero/beilu.',
  'spine/monster/xie.',
  'spine/hongdian.',
  'res/atlas/world/hero/beilu.',
  'res/atlas/world/monster/xie.',
  'res/atlas/world/tools.',
  'res/atlas/world/hongdian.',
  'res/atlas/ui/main.',
  'res/atlas/ui/jgg.',
  'res/atlas/icon/firstIcon.',
  'single/miniMap/sjdt_1.png',
  'single/uncompression/zjm_23.png',
  'spine/npc/yufu.',
  'spine/hero/guoguo.',
  'res/atlas/world/npc/yufu.',
  'res/atlas/world/hero/guoguo.',
];

/** What he needs on his first steps there. */
export const laterFiles = [
  'ref/ShieldWordRef.json',
  'res/atlas/ui/gg.',
  'res/atlas/ui/itemBox.',
  'res/atlas/ui/function.',
  'single/bg/loading_1.jpg',
  'res/atlas/font/later.',
  'res/ttf/BenmoJianzi.ttf',
  'res/ttf/Reading.ttf',
  'res/atlas/ui/effect.',
  'res/music/denglu.mp3',
  'res/music/haitan.mp3',
];

/** Those files of the game that a list means, in its order. */
export const inOrder = (starts: readonly string[], paths: readonly string[]): string[] => [
  ...new Set(starts.flatMap(start => paths.filter(path => path.startsWith(start)))),
];

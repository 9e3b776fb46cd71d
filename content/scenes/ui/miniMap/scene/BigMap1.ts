import { archipelagos, type Piece as MapPiece, miniMapPath, piecesOf } from '../../../../maps/archipelagos';
import { box, image, label, Piece, picture, progress, text } from '../../../kit';

/** Pixels of the picture for one tile of the map. */
const scale = 9.5;

/** The middle of an island, where one taps it and where its red point lies; the sea around belongs to nobody. */
const middle = { left: 98, top: 146, width: 260, height: 310 };

/** One island: its own part of its picture, and on a pill its name. */
function place({ island, columns, rows, insetX, insetY }: MapPiece): Piece {
  const [width, height] = [island.width * scale, island.height * scale];
  const map = image(miniMapPath(island.sceneId), columns * scale, rows * scale).as('img');
  return new Piece('View', middle.width, middle.height)
    .put(
      box(width, height, { clips: true, mouseEnabled: false }).put(map, {
        left: -insetX * scale,
        top: -insetY * scale,
      }),
      { left: -middle.left, top: -middle.top },
    )
    .put(picture('pill', 170, 42), { bottom: 44 })
    .put(label('橘帆港', text.count).as('lbl'), { bottom: 50 })
    .put(progress(150).set({ height: 22 }).as('prog'), { bottom: 16 })
    .put(label('0%', text.count, { size: 19 }).as('lblProg'), { bottom: 14 })
    .put(picture('lock', 54, 60).as('imgLock'), { top: 52 })
    .put(image('ui/main/dszz_21.png', 56).as('imgMy'), { top: -8 }); // one may walk to where one can't yet travel
}

/** All islands as they lie in the sea. */
export default () => {
  const [islands] = archipelagos.slice(-1).map(piecesOf);
  const width = Math.max(...islands.map(({ left, columns }) => left + columns)) * scale;
  const height = Math.max(...islands.map(({ top, rows }) => top + rows)) * scale;
  const builds = box(width, height).as('boxBuild');
  for (const piece of islands)
    builds.put(place(piece), {
      left: (piece.left + piece.insetX) * scale + middle.left,
      top: (piece.top + piece.insetY) * scale + middle.top,
    });
  return new Piece('View', width, height).script('view/map/BigMapScript').add(builds);
};

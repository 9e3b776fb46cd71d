import { archipelagos, miniMapPath, piecesOf } from '../../../../maps/archipelagos';
import { box, image, label, Piece, picture, progress, text } from '../../../kit';

/** Pixels of the picture for one tile of the map. */
const scale = 9.5;
const room = 0;

/** One island: its picture, and on a pill its name. */
function place(sceneId: number, width: number, height: number): Piece {
  return new Piece('View', width, height)
    .put(image(miniMapPath(sceneId), width, height).as('img'))
    .put(picture('pill', 170, 42), { bottom: 44 })
    .put(label('橘帆港', text.count).as('lbl'), { bottom: 50 })
    .put(progress(150).set({ height: 22 }).as('prog'), { bottom: 16 })
    .put(label('0%', text.count, { size: 18 }).as('lblProg'), { bottom: 14 })
    .put(image('ui/main/dszz_21.png', 40).as('imgMy'))
    .put(picture('lock', 54, 60).as('imgLock'));
}

/** All islands as they lie in the sea. */
export default () => {
  const [islands] = archipelagos.slice(-1).map(piecesOf);
  const columns = Math.max(...islands.map(({ left, columns: width }) => left + width));
  const rows = Math.max(...islands.map(({ top, rows: height }) => top + height));
  const width = Math.round(columns * scale + 2 * room);
  const height = Math.round(rows * scale + 2 * room);
  const builds = box(width, height).as('boxBuild');
  for (const { island, left, top, columns: across, rows: down } of islands)
    builds.put(place(island.sceneId, Math.round(across * scale), Math.round(down * scale)), {
      left: Math.round(room + left * scale),
      top: Math.round(room + top * scale),
    });
  return new Piece('View', width, height).script('view/map/BigMapScript').add(builds);
};

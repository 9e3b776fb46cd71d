import { campList, Piece } from '../../../kit';

/** Both camps side by side. */
export default () =>
  new Piece('View', 668, 904)
    .put(campList(904, '占领贡献').as('camp1'), { left: 2, top: 0 })
    .put(campList(904, '占领贡献').as('camp2'), { right: 2, top: 0 });

import { heroCardSize, Piece, picture } from '../../../kit';

/** A hero of the crew, ticked when he is in the team. */
export default () => {
  const { width, height } = heroCardSize;
  return new Piece('View', width, height)
    .put(new Piece('View', width, height).of('view/general/GeneralItem').as('uiItem'), { left: 0, top: 0 })
    .put(picture('tick', 60).as('boxSelect').set({ mouseEnabled: false }), { right: 0, top: -2 });
};

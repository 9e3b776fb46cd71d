import { image, Piece } from '../../../kit';

/** The picture of one scene, with its ways out and bosses. */
export default () => {
  const marker = image('ui/main/dszz_21.png', 48, 48).set({ anchorX: 0.5, anchorY: 0.5 }).as('imgMy');
  return new Piece('View', 0, 0)
    .loose()
    .script('view/map/SmallMapScript')
    .add(new Piece('Image', 0, 0).loose().as('imgMap').add(marker));
};

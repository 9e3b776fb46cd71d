// Pages on which somebody grows: the figure in the upper half, his numbers on the parchment below.
import { space } from '../../theme/tokens';
import { Piece } from './Piece';
import { image } from './pieces';

/** Of all rows on the parchment. */
export const rowWidth = 644;

/** What figures stand on. */
export const podium = () => image('single/bg/podium.png', 380, 138);

/** A cell of `PetShowAtrItem`, of which two stand side by side. */
export const attributeRow = { width: (rowWidth - space.small) / 2, height: 58 };

/** What somebody's attributes are and will be: its cells are `PetShowAtrItem`. */
export const attributeRows = (rows: number): Piece =>
  new Piece('List', rowWidth, rows * (attributeRow.height + space.small) - space.small, {
    repeatX: 2,
    spaceX: space.small,
    spaceY: space.small,
    vScrollBarSkin: '',
  });

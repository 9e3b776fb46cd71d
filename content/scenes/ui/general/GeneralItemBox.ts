import {
  colour,
  heroCardSize,
  image,
  label,
  Piece,
  panel,
  picture,
  pressable,
  row,
  screen,
  space,
  text,
} from '../../kit';

export const boxSize = { width: screen.width, height: heroCardSize.height + 8, heading: 72 };

/** A row of the crew: four cards, or the words above them. */
export default () => {
  const { width, height } = boxSize;
  const whole = new Piece('View', width, height)
    .add(image('ui/jgg/sea-row.png', width, height).set({ tiled: true }).as('imgSea'))
    .add(panel('gold-line', width, 12).as('imgEdge').set({ y: -6 }));
  const heading = picture('band', 300, 52)
    .as('imgBand')
    .put(
      row(
        [
          label('上阵船员', text.onWood).as('lblTitle'),
          label('(5/6)', text.onWood, { fill: colour.gold }).as('lblCount'),
        ],
        space.small,
      ),
      { top: 4 },
    );
  whole.put(heading, { top: 12 });
  const { width: card } = heroCardSize;
  const left = (width - 4 * card - 3 * space.small) / 2;
  for (const index of [0, 1, 2, 3])
    whole.put(
      pressable(new Piece('View', card, heroCardSize.height).of('view/general/GeneralItem').as(`item${index + 1}`)),
      { left: left + index * (card + space.small), top: 0 },
    );
  return whole;
};

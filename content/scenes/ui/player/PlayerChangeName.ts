import { button, colour, dialog, field, image, label, row, space, text, withParrot } from '../../kit';

/** A new name; the first change is free. */
export default () =>
  withParrot(
    dialog({
      title: '船长改名',
      width: 580,
      gap: 20,
      rows: [
        label('海鸥会把新名字传遍每座岛。', text.body),
        field('input', 420, { prompt: '请输入新名字', align: 'center', height: 62 }),
        row(
          [
            label('本次免费', text.name, { fill: colour.good }).as('lblFree'),
            image('', 40).as('imgCost'),
            label('', text.name).as('lblCost'),
          ],
          space.hair,
        ),
      ],
      buttons: [
        button('取消', { colour: 'blue', width: 170 }).as('btnBlack'),
        button('改名', { width: 190 }).as('btnModify'),
      ],
    }),
  );

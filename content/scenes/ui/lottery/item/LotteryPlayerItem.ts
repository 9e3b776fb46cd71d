import { barText, box, label, Piece, picture, progress, recruitPiece, text } from '../../../kit';

const spot = (name: string) => box(0, 0, { mouseEnabled: false }).as(name);
/** What shrinks and grows does so around its middle. */
const centred = (piece: Piece, left: number, top: number) =>
  piece.set({ anchorX: 0.5, anchorY: 0.5, x: left + piece.width / 2, y: top + piece.height / 2 });

/** A hero of the deal on his card, with what a draw of him gives. */
export default () => {
  const share = box(200, 40)
    .put(progress(150, 'purple', 0, barText('0/10').as('lbSchedule')).as('proSchedule'), { left: 38, top: 6 })
    .put(picture('star', 34, 36).as('imgSmallSchedule'), { left: 6, top: 2 });
  const isNew = picture('tag-new', 78, 40).put(label('新', text.count, { size: 26 }), { left: 18, top: 2 });
  const whole = new Piece('View', 222, 404)
    .put(recruitPiece('card-purple', 222, 404).as('imgBg'))
    .put(spot('boxEff2'), { left: 111, top: 330 })
    .put(spot('boxEff1'), { left: 111, top: 300 })
    .put(spot('imgRole'), { left: 111, top: 300 })
    .put(spot('boxEff'), { left: 111, top: 300 })
    .put(label('0', text.count).as('lbLevel'), { left: 76, top: 20 })
    .put(label('LV.', text.count).as('lbLv'), { left: 36, top: 20 })
    .put(isNew.as('imgNew'), { left: -8, top: 18 });
  whole.add(
    centred(recruitPiece('shard-purple', 58, 72), 150, 232)
      .set({ scaleX: 0.85, scaleY: 0.85 })
      .as('imgSmallCard'),
  );
  whole.add(
    centred(box(80, 32).put(label('x0', text.count, { size: 26 }).as('lbSmallCard')), 132, 282).as('boxSmallCard'),
  );
  whole.add(centred(share, 11, 330).as('boxPro'));
  const got = picture('stamp-green', 150, 58).put(label('已招募', text.heading, { fill: '#118801' }));
  return whole.add(centred(got, 36, 170).set({ angle: -8, visible: false }).as('imgGet'));
};

import { image, label, Piece, text } from '../../kit';

/** A round of the teams' tournament is won. What it brings comes by mail, when the team's way is over. */
export default () =>
  new Piece('View', 680, 860, { mouseThrough: true })
    .put(label('这一轮，是我们的！', text.heading, { size: 34 }), { top: 110 })
    .put(image('ui/team/cup.png', 356, 300), { top: 176 })
    .put(label('奖励在战队比完之后寄到邮箱', text.name), { top: 500 })
    .put(label('点击空白处继续', text.onWood, { size: 24 }), { top: 640 });

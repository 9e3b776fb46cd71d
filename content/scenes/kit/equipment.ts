// What windows tell of one piece of equipment.
import { colour, space, text } from '../../theme/tokens';
import { row } from './layout';
import { box, type Piece } from './Piece';
import { iconButton, image, label } from './pieces';
import { goodsStage } from './showcase';

export interface PieceFields {
  cell: string;
  name: string;
  level: string;
  score: string;
  lock: string;
}

/** The piece before the smith's fire with its lock, then name, type, level and score. */
export function pieceAbout(width: number, { cell, name, level, score, lock }: PieceFields): Piece {
  const stage = goodsStage(width, cell, 'smithy');
  stage
    .put(image('ui/main/sign.png', 84), { right: 14, top: 14 })
    .put(iconButton('ui/gg/lock.png', 42, 49).as(lock), { right: 35, top: 30 });
  const soft = (words: string, field: string) => label(words, text.body, { fill: colour.inkSoft, size: 23 }).as(field);
  return box(width, stage.height + 92)
    .put(stage, { top: 0 })
    .put(label('见习铁锚兵刃', text.heading, { size: 32 }).as(name), { top: stage.height + space.small })
    .put(row([soft('力量', 'lblType'), soft('30级', level), soft('评分 100', score)], 22), { top: stage.height + 54 });
}

import { itemIcon, label, row, text } from '../../kit';
import rewardDialog from '../commonDialog/RewardDialog';

/** The points have a line of their own below the goods. */
const line = 44;

/** What the wishes have brought, and the points that came along. */
export default () => {
  const whole = rewardDialog();
  const points = row([
    label('庆典积分:', text.name).as('lblDesc'),
    itemIcon('token-festival', 42).as('imgScore'),
    label('+10', text.name, { fill: '#2c8a1c' }).as('lblScore'),
  ]);
  return whole.set({ height: whole.height + line }).add(points.set({ centerX: 0, bottom: 74 }));
};

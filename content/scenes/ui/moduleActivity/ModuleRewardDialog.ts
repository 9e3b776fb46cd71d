import { itemIcon, label, row, text } from '../../kit';
import rewardDialog from '../commonDialog/RewardDialog';

/** What the wishes have brought, and the points that came along. */
export default () =>
  rewardDialog().put(
    row([
      label('夏日海滩:', text.name).as('lblDesc'),
      itemIcon('token-festival', 42).as('imgScore'),
      label('+10', text.name, { fill: '#2c8a1c' }).as('lblScore'),
    ]),
    { top: 44 },
  );

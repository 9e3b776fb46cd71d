import { longText, tipDialog } from '../../kit';

/** Without a button: a tap beside it closes it. */
export default () => tipDialog({ width: 700, title: '规则说明', content: longText(598, 620) });

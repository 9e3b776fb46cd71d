import { longText, tipDialog } from '../../kit';

export default () =>
  tipDialog({ width: 680, title: '用户协议与隐私政策', content: longText(560, 420), buttons: ['拒绝', '同意'] });

import type { WindowSamples } from '#gallery/windows';
import { PayVO } from '#shop/pay/PayVO';

const payConfig = JSON.stringify({ rechargeId: 101006, price: 6, currency: '¥' });
const product = { payType: 1, id: 1, name: '60钻石', remark: '', unit: 'CNY', order: 1, payConfig };
/** One dot. */
const picture = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8/5+hHgAHggJ/PchI7wAAAABJRU5ErkJggg==';

export const samples: WindowSamples = {
  PayToken: () => ['order', PayVO.create(product), 1],
  PayQrCode: () => picture,
};

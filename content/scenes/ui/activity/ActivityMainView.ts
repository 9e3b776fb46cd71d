import { tabFrame } from '../../kit';

/** Everything that is offered every day, a page each. */
export default () => tabFrame();

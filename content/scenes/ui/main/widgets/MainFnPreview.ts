import { sign } from '../../../kit';

/** Leads to what is still to come. */
export default () => sign('FnPreview', '航程预告');

// Whom players write to.
import '#player/exclusiveService/ExclusiveServiceMgr';
import { table } from '../table';

table('ExclusiveServiceConfigRef', [{ refId: 1, weChatID: 'orange-sail', fbID: 'orange.sail' }]);

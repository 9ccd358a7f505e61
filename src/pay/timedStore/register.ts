/*
 * Importing this module registers the store's controller and its page. No dot condition is given
 * for the page.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '#activity/operate/operatePages';
import { registerController } from '#core/app/controllers';
import { LimitedTimeStoreController } from './LimitedTimeStoreController';
import { LimitedTimeStorePanel } from './LimitedTimeStorePanel';

registerController(LimitedTimeStoreController);
registerOperatePage(OPERATE_ACTIVITY_TYPE.LIMIT_TIME_STORE, LimitedTimeStorePanel);

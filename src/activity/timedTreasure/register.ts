/*
 * Hooks the treasure activity into the app as soon as it is imported: the controller for its
 * messages, and the view as the page of its activity type.
 */
import { registerController } from '#core/app/controllers';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { LimitedTimeTreasureController } from './LimitedTimeTreasureController';
import { LimitedTimeTreasureView } from './LimitedTimeTreasureView';

registerController(LimitedTimeTreasureController);
registerOperatePage(OPERATE_ACTIVITY_TYPE.LIMIT_TREASURE, LimitedTimeTreasureView);

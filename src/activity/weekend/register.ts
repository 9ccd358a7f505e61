/*
 * Hooks the weekend event into the client on import, with its controller and its hall page. The
 * page's condition is a function, so the window is worked out when asked for.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerHallPage } from '../hall/hallPages';
import { WeekendWelfareController } from './WeekendWelfareController';
import { WeekendWelfareMainView } from './WeekendWelfareMainView';
import { WeekendWelfareManager } from './WeekendWelfareManager';

registerController(WeekendWelfareController);
registerHallPage(
  CampaignType.WEEKEND_WELFARE,
  WeekendWelfareMainView,
  () => WeekendWelfareManager.getInstance().isInWindow,
);

/*
 * Importing this module is enough to make the event's controller, box window and hall page known,
 * as the registrations run on load.
 */
import { registerController } from '#core/app/controllers';
import { CampaignType } from '#core/const/CampaignType';
import { registerWindow } from '#ui/window/windows';
import { registerHallPage } from '../hall/hallPages';
import { MonarchRoadBox } from './MonarchRoadBox';
import { MonarchRoadController } from './MonarchRoadController';
import { MonarchRoadView } from './MonarchRoadView';

/**
 * Ties the window's name to its class for the type checker.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'monarchRoad.MonarchRoadBox': MonarchRoadBox;
  }
}

registerController(MonarchRoadController);
registerWindow('monarchRoad.MonarchRoadBox', MonarchRoadBox);
registerHallPage(CampaignType.MONARCH, MonarchRoadView);

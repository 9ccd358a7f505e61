/*
 * Importing this module adds the controller and the event's page to the client. The page's dot is
 * read from the manager, and it is tied to the event that the manager was given for its bubble.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { GodHeroVisitController } from './GodHeroVisitController';
import { GodHeroVisitManager } from './GodHeroVisitManager';
import { GodHeroVisitPanel } from './GodHeroVisitPanel';

registerController(GodHeroVisitController);
registerOperatePage(OPERATE_ACTIVITY_TYPE.GOD_HERO_VISIT, GodHeroVisitPanel, {
  hasDot: () => GodHeroVisitManager.getInstance().isShowBubble(),
  on: EventName.GOD_HERO_VISIT_UPDATE_BUBBLE,
});

/*
 * Importing this module makes the hero pass reachable: its controller, its page among the
 * operator's activities and the window for the advanced pass. The declaration adds the window's
 * name to the typed list of windows.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '#activity/operate/operatePages';
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { GodHeroOrderController } from './GodHeroOrderController';
import { GodHeroOrderManager } from './GodHeroOrderManager';
import { GodHeroOrderAdvancePanel, GodHeroOrderView } from './GodHeroOrderView';

declare module '#ui/window/windows' {
  interface Windows {
    'heroOrder.GodHeroOrderAdvancePanel': GodHeroOrderAdvancePanel;
  }
}

registerController(GodHeroOrderController);
// The manager announces its changes with this same event, so the dot can follow them.
registerOperatePage(OPERATE_ACTIVITY_TYPE.GOD_HERO_ORDER, GodHeroOrderView, {
  hasDot: () => GodHeroOrderManager.getInstance().isShowBubble(),
  on: EventName.CHECK_GOD_HERO_ORDER_RED_BUBBLE,
});
registerWindow('heroOrder.GodHeroOrderAdvancePanel', GodHeroOrderAdvancePanel);

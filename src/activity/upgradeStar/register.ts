/*
 * Makes the star race known to the client as a side effect of importing this module: its
 * controller, its two windows and its page among the operate activities.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { GodHeroUpgradeStarController } from './GodHeroUpgradeStarController';
import { GodHeroUpgradeStarManager } from './GodHeroUpgradeStarManager';
import { GodHeroUpgradeStarView } from './GodHeroUpgradeStarView';
import { GodHeroUpgradeStarBoxView, GodHeroUpgradeStarRankView } from './windows';

/**
 * Types the two window names, which must match the strings registered below and those passed to
 * creatPanel.
 */
declare module '#ui/window/windows' {
  interface Windows {
    GodHeroUpgradeStarBoxView: GodHeroUpgradeStarBoxView;
    GodHeroUpgradeStarRankView: GodHeroUpgradeStarRankView;
  }
}

registerController(GodHeroUpgradeStarController);
registerWindow('GodHeroUpgradeStarBoxView', GodHeroUpgradeStarBoxView);
registerWindow('GodHeroUpgradeStarRankView', GodHeroUpgradeStarRankView);
// The dot depends on a box being ready, and the event named here is the one that the manager sends
// after each change.
registerOperatePage(OPERATE_ACTIVITY_TYPE.GOD_HER0_UPGRADE_STAR, GodHeroUpgradeStarView, {
  hasDot: () => GodHeroUpgradeStarManager.getInstance().isCanGet(),
  on: EventName.UPDATE_GOD_HERO_STAR_UPGRADE_BUBBLE,
});

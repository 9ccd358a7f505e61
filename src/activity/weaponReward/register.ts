/*
 * Connects the task board to the client as a side effect of being imported: it registers the
 * controller, two windows and the activity page.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { GodWeaponRewardBoxPanel } from './GodWeaponRewardBoxPanel';
import { GodWeaponRewardController } from './GodWeaponRewardController';
import { GodWeaponRewardManager } from './GodWeaponRewardManager';
import { GodWeaponRewardTaskPanel } from './GodWeaponRewardTaskPanel';
import { GodWeaponRewardView } from './GodWeaponRewardView';

/**
 * Adds the windows to the typed list of names. The keys have to match the strings passed to
 * registerWindow below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    GodWeaponRewardBoxPanel: GodWeaponRewardBoxPanel;
    GodWeaponRewardTaskPanel: GodWeaponRewardTaskPanel;
  }
}

registerController(GodWeaponRewardController);
registerWindow('GodWeaponRewardBoxPanel', GodWeaponRewardBoxPanel);
registerWindow('GodWeaponRewardTaskPanel', GodWeaponRewardTaskPanel);
// The manager sends this event after each change, and hasDot then gives the fresh answer from the
// current state.
registerOperatePage(OPERATE_ACTIVITY_TYPE.GOD_WEAPON_REWARD, GodWeaponRewardView, {
  hasDot: () => GodWeaponRewardManager.getInstance().isCanGet(),
  on: EventName.UPDATE_GOD_WEAPON_REWARD_BUBBLE,
});

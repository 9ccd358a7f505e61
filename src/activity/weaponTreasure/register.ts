/*
 * Makes the lottery known to the client when it is imported: its controller, the window for the
 * choice and the page.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { GodWeaponTreasureController } from './GodWeaponTreasureController';
import { GodWeaponTreasureManager } from './GodWeaponTreasureManager';
import { GodWeaponTreasureSelectAwardPanel } from './GodWeaponTreasureSelectAwardPanel';
import { GodWeaponTreasureView } from './GodWeaponTreasureView';

/**
 * Ties the window's name to its class for the type checker.
 */
declare module '#ui/window/windows' {
  interface Windows {
    GodWeaponTreasureSelectAwardPanel: GodWeaponTreasureSelectAwardPanel;
  }
}

registerController(GodWeaponTreasureController);
registerWindow('GodWeaponTreasureSelectAwardPanel', GodWeaponTreasureSelectAwardPanel);
registerOperatePage(OPERATE_ACTIVITY_TYPE.GOD_WEAPON_TREASURE, GodWeaponTreasureView, {
  // A function, so the manager is read when the dot is asked for and not at import.
  hasDot: () => GodWeaponTreasureManager.getInstance().isShowBubble(),
  on: EventName.UPDATE_GOD_WEAPON_TREASURE_BUBBLE,
});

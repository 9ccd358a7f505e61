/*
 * Registers the controller, the box window and the page of the weapon music event when this module
 * is imported.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { registerWindow } from '#ui/window/windows';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '../operate/operatePages';
import { GodWeaponMusicBoxPanel } from './GodWeaponMusicBoxPanel';
import { GodWeaponMusicController } from './GodWeaponMusicController';
import { GodWeaponMusicManager } from './GodWeaponMusicManager';
import { GodWeaponMusicView } from './GodWeaponMusicView';

/**
 * Adds the window's name to the typed windows. It must equal the string registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    GodWeaponMusicBoxPanel: GodWeaponMusicBoxPanel;
  }
}

registerController(GodWeaponMusicController);
registerWindow('GodWeaponMusicBoxPanel', GodWeaponMusicBoxPanel);
// The manager sends the bubble event after the score or the claimed boxes change, and the dot
// depends on both.
registerOperatePage(OPERATE_ACTIVITY_TYPE.GOD_WEAPON_MUSIC, GodWeaponMusicView, {
  hasDot: () => GodWeaponMusicManager.getInstance().isCanGet(),
  on: EventName.UPDATE_GOD_WEAPON_MUSIC_BUBBLE,
});

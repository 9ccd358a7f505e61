/*
 * Runs on import and connects the mall's controller and page to the game; the page is filed under
 * its activity type.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { registerOperatePage } from '#activity/operate/operatePages';
import { registerController } from '#core/app/controllers';
import { GodWeaponMallController } from './GodWeaponMallController';
import { GodWeaponMallView } from './GodWeaponMallView';

registerController(GodWeaponMallController);
registerOperatePage(OPERATE_ACTIVITY_TYPE.GOD_WEAPON_MALL, GodWeaponMallView);

/*
 * Connects the artery to the game as a side effect of being imported: the controller, the icon,
 * the windows and the config tables are registered at load time. The config data ends up in the
 * manager, which the callbacks reach through artery().
 */
import { registerController } from '#core/app/controllers';
import { registerRows, registerTable } from '#core/config/tables';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { DragonArteryController } from './DragonArteryController';
import { DragonArteryEliteBuyPanel } from './DragonArteryEliteBuyPanel';
import { DragonArteryElitePanel } from './DragonArteryElitePanel';
import { DragonArteryLevelUpPanel } from './DragonArteryLevelUpPanel';
import { DragonArteryManager } from './DragonArteryManager';
import { DragonArteryPanel } from './DragonArteryPanel';
import { DragonArterySelectHeroPanel } from './DragonArterySelectHeroPanel';
import { DragonArteryUnloadHeroPanel } from './DragonArteryUnloadHeroPanel';
import type { StepupRow } from './records';

/**
 * Gives the type checker the panel class behind each window name. A name must be spelled the same
 * here and in its registerWindow call, including the prefix, which the buy panel's name doesn't
 * have.
 */
declare module '#ui/window/windows' {
  interface Windows {
    DragonArteryEliteBuyPanel: DragonArteryEliteBuyPanel;
    'dragonArtery.DragonArteryElitePanel': DragonArteryElitePanel;
    'dragonArtery.DragonArteryLevelUpPanel': DragonArteryLevelUpPanel;
    'dragonArtery.DragonArteryPanel': DragonArteryPanel;
    'dragonArtery.DragonArterySelectHeroPanel': DragonArterySelectHeroPanel;
    'dragonArtery.DragonArteryUnloadHeroPanel': DragonArteryUnloadHeroPanel;
  }
}

/**
 * Being a function, this fetches the manager when a callback runs and not while the module loads.
 */
const artery = () => DragonArteryManager.getInstance();

registerController(DragonArteryController);
registerIcon(SystemIconID.DRAGON_ARTERY);
registerWindow('DragonArteryEliteBuyPanel', DragonArteryEliteBuyPanel);
registerWindow('dragonArtery.DragonArteryElitePanel', DragonArteryElitePanel);
registerWindow('dragonArtery.DragonArteryLevelUpPanel', DragonArteryLevelUpPanel);
registerWindow('dragonArtery.DragonArteryPanel', DragonArteryPanel);
registerWindow('dragonArtery.DragonArterySelectHeroPanel', DragonArterySelectHeroPanel);
registerWindow('dragonArtery.DragonArteryUnloadHeroPanel', DragonArteryUnloadHeroPanel);
// The rows are passed as a function, so the manager's array is looked up at the time of the call.
registerRows('dragonArteryBreak', () => artery().breakRows);
registerRows('dragonArterySlot', () => artery().slotRows);
registerRows('dragonArteryStarAdd', () => artery().starAddRows);
// Unlike the three row lists, this table goes through the manager's own parser, which gets the
// whole record with its keys.
registerTable('dragonArteryStepup', (rows: Record<string, StepupRow>) => artery().parseStepupConfig(rows));

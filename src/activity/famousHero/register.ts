/*
 * Hooks the offer of heroes into the client when it is imported: the controller, the icon with its
 * condition and the two windows.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { GetFamousHeroController } from './GetFamousHeroController';
import { GetFamousHeroManager } from './GetFamousHeroManager';
import { GetFamousHeroPanel } from './GetFamousHeroPanel';
import { GetFamousHeroResultPanel } from './GetFamousHeroResultPanel';

declare module '#ui/window/windows' {
  interface Windows {
    GetFamousHeroPanel: GetFamousHeroPanel;
    GetFamousHeroResultPanel: GetFamousHeroResultPanel;
  }
}

registerController(GetFamousHeroController);
// The manager is asked anew at each call, so the icon follows the current cycle and goes after the
// last one.
registerIcon(SystemIconID.GET_FAMOUS_HERO, () => GetFamousHeroManager.getInstance().isOpen);
registerWindow('GetFamousHeroPanel', GetFamousHeroPanel);
registerWindow('GetFamousHeroResultPanel', GetFamousHeroResultPanel);

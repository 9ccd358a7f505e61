/*
 * Makes the city wars known to the program as a side effect of being imported: their controller,
 * their three windows and their warning for the HUD.
 */
import { registerController } from '#core/app/controllers';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerWindow } from '#ui/window/windows';
import { CityWarController } from './CityWarController';
import { CityWarCountDownView } from './CityWarCountDownView';
import { CityWarHelpView } from './CityWarHelpView';
import { CityWarManager } from './CityWarManager';
import { CityWarSelectView } from './CityWarSelectView';

/**
 * Ties each window's name to its class for the type checker.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'cityWar.CityWarCountDownView': CityWarCountDownView;
    'cityWar.CityWarHelpView': CityWarHelpView;
    'cityWar.CityWarSelectView': CityWarSelectView;
  }
}

registerController(CityWarController);
registerWindow('cityWar.CityWarCountDownView', CityWarCountDownView);
registerWindow('cityWar.CityWarHelpView', CityWarHelpView);
registerWindow('cityWar.CityWarSelectView', CityWarSelectView);
// A function, so the manager is asked anew at each check.
hudQuestions.warnings.push(() => CityWarManager.getInstance().hasCityWarWarn());

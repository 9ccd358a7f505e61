/*
 * Makes the housekeeper known to the rest of the program when it is imported: it exports nothing
 * and works by its side effects. The controller, the windows and the button in the city's display
 * are each handed to their registry.
 */
import { registerController } from '#core/app/controllers';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerWindow } from '#ui/window/windows';
import { HousekeeperBtn } from './HousekeeperBtn';
import { HousekeeperController } from './HousekeeperController';
import { HousekeeperMainPanel } from './HousekeeperMainPanel';
import { HousekeeperBuildView, HousekeeperRecruitView, HousekeeperResearchView } from './HousekeeperSettingsView';
import { HousekeeperTimesBuyView } from './HousekeeperTimesBuyView';

declare module '#ui/window/windows' {
  // Types the window names. Each key here matches a name that is registered below, so a new window
  // needs both entries.
  interface Windows {
    HousekeeperMainPanel: HousekeeperMainPanel;
    HousekeeperBuildView: HousekeeperBuildView;
    HousekeeperRecruitView: HousekeeperRecruitView;
    HousekeeperResearchView: HousekeeperResearchView;
    HousekeeperTimesBuyView: HousekeeperTimesBuyView;
  }
}

registerController(HousekeeperController);
registerWindow('HousekeeperMainPanel', HousekeeperMainPanel);
registerWindow('HousekeeperBuildView', HousekeeperBuildView);
registerWindow('HousekeeperRecruitView', HousekeeperRecruitView);
registerWindow('HousekeeperResearchView', HousekeeperResearchView);
registerWindow('HousekeeperTimesBuyView', HousekeeperTimesBuyView);
// A factory is stored, so the button is created only when it is called.
hudQuestions.makeView.housekeeper = () => new HousekeeperBtn();

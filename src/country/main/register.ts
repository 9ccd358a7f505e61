/*
 * Makes the country windows, controllers, tags, icon and jumps known to the rest of the client.
 * Everything happens as a side effect of importing the module, and nothing is exported. Other code
 * then reaches a window by its registered name through the window manager, or by an event that one
 * of the controllers handles, so it need not import the window class. The type declaration and the
 * registrations form a pair that must be kept in step by hand.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerTag } from '#engine/theme/tags';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { CountryBuildView } from '../build/CountryBuildView';
import { NobilityView } from '../build/NobilityView';
import { OfficalCallBackView } from '../call/OfficalCallBackView';
import { OfficalSendCallView } from '../call/OfficalSendCallView';
import { CampRenamePanel } from '../change/CampRenamePanel';
import { ChangeCountryController, offersChange } from '../change/ChangeCountryController';
import { ChangeCountryPanel } from '../change/ChangeCountryPanel';
import { CountryGiftView } from '../gift/CountryGiftView';
import { CountryHelpView } from '../help/CountryHelpView';
import { HonourAwardBox, HonourBox } from '../honour/HonourAwardBox';
import { HonourPanel } from '../honour/HonourPanel';
import { CountryLogPanel } from '../log/CountryLogPanel';
import { OfficalFirePanel } from '../office/OfficalFirePanel';
import { OfficalAbdicationPanel, OfficalOrderPanel } from '../office/OfficalOrderPanel';
import { OfficalPanel } from '../office/OfficalPanel';
import { OfficalRightPanel } from '../office/OfficalRightPanel';
import { VotePanel } from '../office/VotePanel';
import { CountryTaskPanel } from '../task/CountryTaskPanel';
import { CountryPanel } from './CountryPanel';
import { CountryWindowsController } from './CountryWindowsController';
import { NationLevelView } from './NationLevelView';
import { NoticeBoard } from './NoticeBoard';

/**
 * Merges the window names into the shared `Windows` interface, which ties each name to its class
 * for the type checker. It has no effect at run time: a name that is only declared here compiles,
 * but no class is registered for it. A new window therefore needs an entry here and a
 * `registerWindow` call below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    ChangeCountryPanel: ChangeCountryPanel;
    'country.CampRenamePanel': CampRenamePanel;
    'country.CountryBuildView': CountryBuildView;
    'country.CountryGiftView': CountryGiftView;
    'country.CountryHelpView': CountryHelpView;
    'country.CountryLogPanel': CountryLogPanel;
    'country.CountryPanel': CountryPanel;
    'country.CountryTaskPanel': CountryTaskPanel;
    'country.HonourAwardBox': HonourAwardBox;
    'country.HonourBox': HonourBox;
    'country.HonourPanel': HonourPanel;
    'country.NobilityView': NobilityView;
    'country.OfficalAbdicationPanel': OfficalAbdicationPanel;
    'country.OfficalCallBackView': OfficalCallBackView;
    'country.OfficalFirePanel': OfficalFirePanel;
    'country.OfficalOrderPanel': OfficalOrderPanel;
    'country.OfficalPanel': OfficalPanel;
    'country.OfficalRightPanel': OfficalRightPanel;
    'country.OfficalSendCallView': OfficalSendCallView;
    'country.VotePanel': VotePanel;
  }
}

// Controllers are registered as classes, not as instances, so their creation is left to the
// registry.
registerController(CountryWindowsController);
registerController(ChangeCountryController);

// The key is the exact string that callers pass to open the window. This one has no 'country.'
// prefix, unlike the others, and a caller has to write it that way.
registerWindow('ChangeCountryPanel', ChangeCountryPanel);
registerWindow('country.CampRenamePanel', CampRenamePanel);
registerWindow('country.CountryBuildView', CountryBuildView);
registerWindow('country.CountryGiftView', CountryGiftView);
registerWindow('country.CountryHelpView', CountryHelpView);
registerWindow('country.CountryLogPanel', CountryLogPanel);
registerWindow('country.CountryPanel', CountryPanel);
registerWindow('country.CountryTaskPanel', CountryTaskPanel);
registerWindow('country.HonourAwardBox', HonourAwardBox);
registerWindow('country.HonourBox', HonourBox);
registerWindow('country.HonourPanel', HonourPanel);
registerWindow('country.NobilityView', NobilityView);
registerWindow('country.OfficalAbdicationPanel', OfficalAbdicationPanel);
registerWindow('country.OfficalCallBackView', OfficalCallBackView);
registerWindow('country.OfficalFirePanel', OfficalFirePanel);
registerWindow('country.OfficalOrderPanel', OfficalOrderPanel);
registerWindow('country.OfficalPanel', OfficalPanel);
registerWindow('country.OfficalRightPanel', OfficalRightPanel);
registerWindow('country.OfficalSendCallView', OfficalSendCallView);
registerWindow('country.VotePanel', VotePanel);

// These two are parts of other views rather than windows, so they are registered by tag and have
// no entry in `Windows`.
registerTag('NationLevelView', NationLevelView);
registerTag('NoticeBoard', NoticeBoard);

// The function itself is handed over, not its result, so whether the icon is offered can be
// decided later and more than once.
registerIcon(SystemIconID.CHANGE_COUNTRY, offersChange);
// The arrow function delays the event until the jump is made. A direct call would send it while
// the modules are still loading.
registerJump(HandlerType.OPEN_COUNTRY_BUILD, () => GameDispatcher.send(EventName.OPEN_COUNTRY_BUILD_VIEW));
registerJump(HandlerType.OPEN_COUNTRY_HELP, () => GameDispatcher.send(EventName.OPEN_COUNTRY_HELP_VIEW));

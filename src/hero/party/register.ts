/*
 * Makes the tavern known to the rest of the program. The calls run when the module is loaded, so
 * importing it is enough. They tie names to classes, tables to the manager's rows, and a jump to
 * the event that opens the panel.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { registerTag } from '#engine/theme/tags';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { HeroPartyController } from './HeroPartyController';
import { HeroPartyManager } from './HeroPartyManager';
import { HeroPartyPanel } from './HeroPartyPanel';
import { HeroPartyPreView } from './HeroPartyPreView';
import { HeroPartyResultPanel } from './HeroPartyResultPanel';
import { SummonButton } from './SummonButton';

/**
 * Gives the window names their types. They have to match the names registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'heroParty.HeroPartyPanel': HeroPartyPanel;
    'heroParty.HeroPartyPreView': HeroPartyPreView;
    'heroParty.HeroPartyResultPanel': HeroPartyResultPanel;
  }
}

registerController(HeroPartyController);
registerWindow('heroParty.HeroPartyPanel', HeroPartyPanel);
registerWindow('heroParty.HeroPartyPreView', HeroPartyPreView);
registerWindow('heroParty.HeroPartyResultPanel', HeroPartyResultPanel);
registerTag('SummonButton', SummonButton, { source: 'text', descId: 'number', freeId: 'number' });
// Passed as a function, so the manager is fetched when the callback runs, not by this line.
registerRows('heroPartyCost', () => HeroPartyManager.getInstance().costs);
registerRows('heroPartyPool', () => HeroPartyManager.getInstance().pools);
// Sends no tab, so the jump leaves the choice of the page to the panel.
registerJump(HandlerType.OPEN_HERO_PARTY, () => GameDispatcher.send(EventName.OPEN_HEROPARTY_PANEL));

/*
 * Connects the invasion to the rest of the game when it is imported: its controller, windows,
 * award tables, jump and entry among the plays. Nothing is exported; the registrations are the
 * whole effect.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerPlay } from '#pve/playHub/plays';
import { registerWindow } from '#ui/window/windows';
import { NanbanInvasionAwardPanel } from './NanbanInvasionAwardPanel';
import { NanbanInvasionController } from './NanbanInvasionController';
import { NanbanInvasionManager } from './NanbanInvasionManager';
import { NanbanInvasionPanel } from './NanbanInvasionPanel';
import { NanbanInvasionRankPanel } from './NanbanInvasionRankPanel';
import { NanbanShopPanel } from './NanbanShopPanel';

/**
 * Adds the window names to the shared type, so each name is tied to its panel class. A new window
 * needs an entry here and a call of `registerWindow` under the same name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'nanban.NanbanInvasionPanel': NanbanInvasionPanel;
    'nanban.NanbanInvasionAwardPanel': NanbanInvasionAwardPanel;
    'nanban.NanbanInvasionRankPanel': NanbanInvasionRankPanel;
    'nanban.NanbanShopPanel': NanbanShopPanel;
  }
}

/**
 * The manager is looked up at each call and not held in a constant of this module.
 */
const invasion = () => NanbanInvasionManager.getInstance();

registerController(NanbanInvasionController);
registerWindow('nanban.NanbanInvasionPanel', NanbanInvasionPanel);
registerWindow('nanban.NanbanInvasionAwardPanel', NanbanInvasionAwardPanel);
registerWindow('nanban.NanbanInvasionRankPanel', NanbanInvasionRankPanel);
registerWindow('nanban.NanbanShopPanel', NanbanShopPanel);
registerRows('nanbanScoreAward', () => invasion().scoreAwards);
registerRows('nanbanRankAward', () => invasion().rankAwards);
registerJump(HandlerType.OPEN_NANBAN_INVASION, () => GameDispatcher.send(EventName.OPEN_NANBAN_INVASION_PANEL));
// The same check marks the award button in `NanbanInvasionPanel`, which also refreshes on both of
// these events, so the two hints can agree.
registerPlay(
  SystemIconID.NANBAN_INVASION,
  () => invasion().checkHasScoreAward(),
  EventName.UPDATE_NANBAN_INVASION_DATA,
  EventName.NANBAN_INVASION_SCORE_AWARD_UPDATE,
);

/*
 * Makes the tower known to the rest of the game when it is imported: its controller, tables,
 * windows, jump, bubble, guide stage, team and fight mode. What depends on the manager is passed
 * as a function, so the instance is looked up when it is needed and not during the import. Jumps
 * and finished fights both lead back through the same event that opens the tower.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { EmbattleId } from '#core/const/EmbattleId';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { FightType } from '#fight/data/enums';
import { registerFightMode } from '#fight/data/fightModes';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerGuideStage } from '#guide/tutorial/registerGuideStage';
import { registerWindow } from '#ui/window/windows';
import { registerPlay } from '../playHub/plays';
import { registerStageTeam, showVictory } from '../stage/stages';
import { ThousandFloorsTowerAwardPanel, ThousandFloorsTowerRankPanel } from './dialogs';
import { ThousandFloorsTowerController } from './ThousandFloorsTowerController';
import { ThousandFloorsTowerManager } from './ThousandFloorsTowerManager';
import { ThousandFloorsTowerPanel } from './ThousandFloorsTowerPanel';
import { ThousandFloorsTowerRecordPanel } from './ThousandFloorsTowerRecordPanel';

/**
 * Ties each window name to its class for the type checker. The keys have to match the names given
 * to registerWindow() below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'thousandFloorsTower.ThousandFloorsTowerPanel': ThousandFloorsTowerPanel;
    'thousandFloorsTower.ThousandFloorsTowerAwardPanel': ThousandFloorsTowerAwardPanel;
    'thousandFloorsTower.ThousandFloorsTowerRankPanel': ThousandFloorsTowerRankPanel;
    'thousandFloorsTower.ThousandFloorsTowerRecordPanel': ThousandFloorsTowerRecordPanel;
  }
}

const tower = () => ThousandFloorsTowerManager.getInstance();
const open = () => GameDispatcher.send(EventName.OPEN_THOUSAND_FLOORS_TOWER_PANEL);

registerController(ThousandFloorsTowerController);
// The rows go into the manager's own tables: this one is keyed by `floor`, the next by `stage`.
registerRows('towerFloor', () => tower().floors);
registerRows('towerStageAward', () => tower().stageAwards);
registerWindow('thousandFloorsTower.ThousandFloorsTowerPanel', ThousandFloorsTowerPanel);
registerWindow('thousandFloorsTower.ThousandFloorsTowerAwardPanel', ThousandFloorsTowerAwardPanel);
registerWindow('thousandFloorsTower.ThousandFloorsTowerRankPanel', ThousandFloorsTowerRankPanel);
registerWindow('thousandFloorsTower.ThousandFloorsTowerRecordPanel', ThousandFloorsTowerRecordPanel);
registerJump(HandlerType.OPEN_THOUSAND_FLOORS_TOWER, open);
// The bubble's condition comes with the event that announces a change of the stage awards. The
// tower's own panel listens to the same event for its award button.
registerPlay(
  SystemIconID.THOUSAND_FLOORS_TOWER,
  () => tower().isShowBubble(),
  EventName.THOUSAND_FLOORS_TOWER_AWARD_UPDATE,
);
// The same name is used as `stage` where the panel points the guide at the next floor; change both
// together.
registerGuideStage('THOUSAND_FLOORS_TOWER');
registerStageTeam(EmbattleId.THOUSAND_FLOORS_TOWER);
registerFightMode(FightType.FIGHT_THOUSAND_FLOORS_TOWER, {
  namesAttacker: true,
  // Reads fightSuccessVo only when the win is shown. Passing the value itself at registration
  // would hand over the initial null.
  showWin: (fight) => showVictory(fight, tower().fightSuccessVo),
  returnTo: open,
});

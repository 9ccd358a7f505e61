/*
 * Plugs the camp battle into the shared registries: controller, tables, windows, jump, play hub,
 * stage teams and fight mode. All of this happens as a side effect of importing the module, and
 * nothing is exported. What depends on the player's progress is passed as a callback, so it is
 * read from the manager later, when a registry asks for it.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { FightType } from '#fight/data/enums';
import { registerFightMode } from '#fight/data/fightModes';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { registerPlay } from '../playHub/plays';
import { registerStageTeam, showVictory } from '../stage/stages';
import { CampBattleController } from './CampBattleController';
import { CampBattleDupPanel } from './CampBattleDupPanel';
import { CampBattleManager } from './CampBattleManager';
import { CampBattlePanel } from './CampBattlePanel';
import { CAMP_TEAMS } from './campTeams';
import { CampBattleRankPanel, CampBattleStageAwardPanel } from './dialogs';

/**
 * This block exists for the type checker only and does nothing at run time. Each key is repeated
 * as the string of a `registerWindow` call below, so a renamed window has to change in both
 * places.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'campBattle.CampBattlePanel': CampBattlePanel;
    'campBattle.CampBattleDupPanel': CampBattleDupPanel;
    'campBattle.CampBattleRankPanel': CampBattleRankPanel;
    'campBattle.CampBattleStageAwardPanel': CampBattleStageAwardPanel;
  }
}

/**
 * A function rather than a constant, so `getInstance()` runs at each use and not while the module
 * loads.
 */
const manager = () => CampBattleManager.getInstance();

registerController(CampBattleController);
registerRows('campBattle', () => manager().dungeons);
registerRows('campBattleStageAward', () => manager().stageAwards);
registerWindow('campBattle.CampBattlePanel', CampBattlePanel);
registerWindow('campBattle.CampBattleDupPanel', CampBattleDupPanel);
registerWindow('campBattle.CampBattleRankPanel', CampBattleRankPanel);
registerWindow('campBattle.CampBattleStageAwardPanel', CampBattleStageAwardPanel);
registerJump(HandlerType.OPEN_CAMP_BATTLE, () => GameDispatcher.send(EventName.OPEN_CAMP_BATTLE_PANEL));
registerPlay(SystemIconID.CAMP_BATTLE, () => manager().isShowBubble(), EventName.CAMP_BATTLE_STAGE_AWARD_UPDATE);
for (const team of Object.values(CAMP_TEAMS)) registerStageTeam(team);
registerFightMode(FightType.FIGHT_CAMP_BATTLE, {
  showWin: (fight) => showVictory(fight, manager().fightSuccessVo),
  // `attackType` is read when the fight returns, not at registration, so the window reopens with
  // the value the manager holds then.
  returnTo: () => GameDispatcher.send(EventName.OPEN_CAMP_BATTLE_DUP_PANEL, manager().attackType),
});

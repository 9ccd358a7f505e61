/*
 * Connects the mode to the rest of the game by running its registrations when the module is
 * loaded. After that, other code reaches the mode's windows, skin parts, config tables, arena
 * entrance and fights by name or id, without importing these classes. The module exports nothing,
 * so it has to be imported for its effects, and before any of those names is looked up.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { registerTag } from '#engine/theme/tags';
import { FightResult, FightType } from '#fight/data/enums';
import type { FightVo } from '#fight/data/FightVo';
import { registerFightMode } from '#fight/data/fightModes';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { registerWindow } from '#ui/window/windows';
import { ArenaEntranceId, registerPvpMode } from '../entrance/pvpModes';
import { TotalWarAwardPanel } from './awards/TotalWarAwardPanel';
import { TotalWarGradeChangePanel, TotalWarGradePanel } from './challenge/gradePanels';
import { FightTotalWarChallengeResultView, FightTotalWarTopPlaybackResultView } from './challenge/resultViews';
import { TotalWarChallengePanel } from './challenge/TotalWarChallengePanel';
import { TotalWarLogPanel } from './challenge/TotalWarLogPanel';
import { TotalWarMatchingPlayerPanel } from './challenge/TotalWarMatchingPlayerPanel';
import { totalWar } from './data/TotalWarManager';
import { GradeBadge } from './GradeBadge';
import { Picker } from './main/Picker';
import { TotalWarPanel } from './main/TotalWarPanel';
import { TotalWarTopPlayerHead } from './main/TotalWarTopPlayerHead';
import { TotalWarController } from './TotalWarController';
import { TotalWarBattleListPanel, TotalWarDeployTeamPanel } from './teams/ownPanels';
import { PlayerSheet } from './teams/PlayerSheet';
import { TotalWarPlayerInfoPanel } from './teams/TotalWarPlayerInfoPanel';
import { BattleMark } from './top/BattleMark';
import { LikeBadge } from './top/LikeBadge';
import { TotalWarBattleDetailPanel } from './top/TotalWarBattleDetailPanel';
import { TotalWarTopFightRecordPanel } from './top/TotalWarTopFightRecordPanel';

/**
 * Adds the windows to the shared `Windows` interface, which ties a window's name to its type. A
 * new window needs an entry here and a `registerWindow` call below under the same name; the dotted
 * names must be quoted to be valid keys.
 */
declare module '#ui/window/windows' {
  interface Windows {
    TotalWarPanel: TotalWarPanel;
    TotalWarAwardPanel: TotalWarAwardPanel;
    TotalWarGradePanel: TotalWarGradePanel;
    TotalWarGradeChangePanel: TotalWarGradeChangePanel;
    TotalWarChallengePanel: TotalWarChallengePanel;
    TotalWarLogPanel: TotalWarLogPanel;
    TotalWarMatchingPlayerPanel: TotalWarMatchingPlayerPanel;
    TotalWarBattleListPanel: TotalWarBattleListPanel;
    TotalWarDeployTeamPanel: TotalWarDeployTeamPanel;
    TotalWarPlayerInfoPanel: TotalWarPlayerInfoPanel;
    TotalWarBattleDetailPanel: TotalWarBattleDetailPanel;
    TotalWarTopFightRecordPanel: TotalWarTopFightRecordPanel;
    'fight.FightTotalWarChallengeResultView': FightTotalWarChallengeResultView;
    'fight.FightTotalWarTopPlaybackResultView': FightTotalWarTopPlaybackResultView;
  }
}

/**
 * Serves both a win and a defeat: the view depends on whether the fight is a replay from the top
 * match, not on who won. The result is null if no panel could be created.
 */
function showResult({ isTotalWarTopReplay }: FightVo) {
  const name = isTotalWarTopReplay
    ? 'fight.FightTotalWarTopPlaybackResultView'
    : 'fight.FightTotalWarChallengeResultView';
  return PopPanelManager.creatPanel(name)?.showPanel() ?? null;
}

registerController(TotalWarController);
// The tables are passed as functions, not as objects, so the manager is asked for a table when the
// function is called. Nothing here holds on to a table that might be replaced.
registerRows('totalWarRules', () => totalWar().ruleTable);
registerRows('totalWarGrade', () => totalWar().grades);
registerRows('totalWarRankAward', () => totalWar().rankAwards);
registerRows('totalWarTask', () => totalWar().tasks);
// The name is the key by which a window is created, as `showResult` does with the two `fight.`
// names. A changed name must be changed there too.
registerWindow('TotalWarPanel', TotalWarPanel);
registerWindow('TotalWarAwardPanel', TotalWarAwardPanel);
registerWindow('TotalWarGradePanel', TotalWarGradePanel);
registerWindow('TotalWarGradeChangePanel', TotalWarGradeChangePanel);
registerWindow('TotalWarChallengePanel', TotalWarChallengePanel);
registerWindow('TotalWarLogPanel', TotalWarLogPanel);
registerWindow('TotalWarMatchingPlayerPanel', TotalWarMatchingPlayerPanel);
registerWindow('TotalWarBattleListPanel', TotalWarBattleListPanel);
registerWindow('TotalWarDeployTeamPanel', TotalWarDeployTeamPanel);
registerWindow('TotalWarPlayerInfoPanel', TotalWarPlayerInfoPanel);
registerWindow('TotalWarBattleDetailPanel', TotalWarBattleDetailPanel);
registerWindow('TotalWarTopFightRecordPanel', TotalWarTopFightRecordPanel);
registerWindow('fight.FightTotalWarChallengeResultView', FightTotalWarChallengeResultView);
registerWindow('fight.FightTotalWarTopPlaybackResultView', FightTotalWarTopPlaybackResultView);
// The tags are separate from the class names: `TotalWarSheet` stands for `PlayerSheet`. Renaming a
// class therefore leaves its tag as it was, while a changed tag breaks whatever uses the old one.
registerTag('TotalWarGrade', GradeBadge);
registerTag('TotalWarPicker', Picker);
registerTag('TotalWarHead', TotalWarTopPlayerHead);
registerTag('TotalWarSheet', PlayerSheet);
registerTag('TotalWarMark', BattleMark);
registerTag('TotalWarLike', LikeBadge);
// The entrance opens the window by event, like any other caller. `period` is given the function
// `totalWar` itself, not its result.
registerPvpMode(ArenaEntranceId.TOTAL_WAR, {
  open: () => GameDispatcher.send(EventName.OPEN_TOTAL_WAR_PANEL),
  period: totalWar,
  checkBubble: () => totalWar().checkBubble(),
});
registerFightMode(FightType.FIGHT_TOTAL_WAR, {
  namesAttacker: true,
  // Turns the fight's result into a yes or no: anything other than `WON` counts as not won.
  parseResult: ({ result }) => result.value === FightResult.WON,
  showWin: showResult,
  showDefeat: showResult,
  returnTo: () => TotalWarController.getInstance().returnFromFight(),
});

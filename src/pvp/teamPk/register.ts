/*
 * Connects the team battles to the rest of the game: their controller, config tables, windows,
 * arena entrance and fight mode. The work happens while the module loads, so it has to be imported
 * once for its effect. Most of what is handed over are classes or functions that are called later,
 * and these read the current state from teamPK() at that time.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { registerTag } from '#engine/theme/tags';
import { FightResult, FightType } from '#fight/data/enums';
import { registerFightMode } from '#fight/data/fightModes';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { registerWindow } from '#ui/window/windows';
import { ArenaEntranceId, registerPvpMode } from '../entrance/pvpModes';
import { FightTeamPKResultView } from './FightTeamPKResultView';
import { TeamPKAddPlayerPanel } from './hall/TeamPKAddPlayerPanel';
import { TeamPKTeamHallPanel } from './hall/TeamPKTeamHallPanel';
import { TeamPKChallengePanel } from './TeamPKChallengePanel';
import { TeamPKController } from './TeamPKController';
import { TeamPKEmbattlePanel } from './TeamPKEmbattlePanel';
import { TeamPKLogPanel } from './TeamPKLogPanel';
import { teamPK } from './TeamPKManager';
import { TeamPKPanel } from './TeamPKPanel';
import { TeamPKRewardPanel } from './TeamPKRewardPanel';
import { TeamFaces } from './TeamPKTeamLine';
import { TeamPKTeamInfoPanel, TeamPKTeamOrderPanel } from './team/cards';
import { TeamPKCreateTeamPanel, TeamPKTeamConditionPanel, TeamPKTeamRenamePanel } from './team/forms';
import { TeamPKMemberInfoPanel } from './team/TeamPKMemberInfoPanel';

/**
 * Adds the window names to the shared type, so that the compiler knows which class belongs to
 * which name. This leaves nothing at run time: a new window needs an entry here and a
 * registerWindow call below with the same name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'fight.FightTeamPKResultView': FightTeamPKResultView;
    'teamPK.TeamPKAddPlayerPanel': TeamPKAddPlayerPanel;
    'teamPK.TeamPKChallengePanel': TeamPKChallengePanel;
    'teamPK.TeamPKCreateTeamPanel': TeamPKCreateTeamPanel;
    'teamPK.TeamPKEmbattlePanel': TeamPKEmbattlePanel;
    'teamPK.TeamPKLogPanel': TeamPKLogPanel;
    'teamPK.TeamPKMemberInfoPanel': TeamPKMemberInfoPanel;
    'teamPK.TeamPKPanel': TeamPKPanel;
    'teamPK.TeamPKRewardPanel': TeamPKRewardPanel;
    'teamPK.TeamPKTeamConditionPanel': TeamPKTeamConditionPanel;
    'teamPK.TeamPKTeamHallPanel': TeamPKTeamHallPanel;
    'teamPK.TeamPKTeamInfoPanel': TeamPKTeamInfoPanel;
    'teamPK.TeamPKTeamOrderPanel': TeamPKTeamOrderPanel;
    'teamPK.TeamPKTeamRenamePanel': TeamPKTeamRenamePanel;
  }
}

/**
 * Opens the result window and gives null instead of undefined if no panel was created. Victory and
 * defeat share it, and it passes no outcome along.
 */
const showResult = () => PopPanelManager.creatPanel('fight.FightTeamPKResultView')?.showPanel() ?? null;

/**
 * Leads back from a fight: the main panel opens first, then the window from which the player came.
 * A replay ends at the log, a real challenge at the list of opponents. Without a stored result,
 * isReplay is undefined and the challenge panel is chosen.
 */
function returnTo(): void {
  const { fightTeamPKResultVo, isActivityOpen } = teamPK();
  GameDispatcher.send(EventName.OPEN_TEAM_PK_PANEL);
  // When the activity is over, the main panel alone is opened.
  if (!isActivityOpen) return;
  GameDispatcher.send(
    fightTeamPKResultVo?.isReplay ? EventName.OPEN_TEAM_PK_LOG_PANEL : EventName.OPEN_TEAM_PK_CHALLENGE_PANEL,
  );
}

registerController(TeamPKController);
// Tables are given as functions, so teamPK() is not called while this module loads, but when the
// rows are asked for.
registerRows('teamPKRules', () => teamPK().config);
registerRows('teamPKStageReward', () => teamPK().stageAwards);
registerRows('teamPKSeasonAward', () => teamPK().seasonRankAwards);
// Each name must match its key in Windows above; creatPanel finds the result window by this name.
registerWindow('fight.FightTeamPKResultView', FightTeamPKResultView);
registerWindow('teamPK.TeamPKAddPlayerPanel', TeamPKAddPlayerPanel);
registerWindow('teamPK.TeamPKChallengePanel', TeamPKChallengePanel);
registerWindow('teamPK.TeamPKCreateTeamPanel', TeamPKCreateTeamPanel);
registerWindow('teamPK.TeamPKEmbattlePanel', TeamPKEmbattlePanel);
registerWindow('teamPK.TeamPKLogPanel', TeamPKLogPanel);
registerWindow('teamPK.TeamPKMemberInfoPanel', TeamPKMemberInfoPanel);
registerWindow('teamPK.TeamPKPanel', TeamPKPanel);
registerWindow('teamPK.TeamPKRewardPanel', TeamPKRewardPanel);
registerWindow('teamPK.TeamPKTeamConditionPanel', TeamPKTeamConditionPanel);
registerWindow('teamPK.TeamPKTeamHallPanel', TeamPKTeamHallPanel);
registerWindow('teamPK.TeamPKTeamInfoPanel', TeamPKTeamInfoPanel);
registerWindow('teamPK.TeamPKTeamOrderPanel', TeamPKTeamOrderPanel);
registerWindow('teamPK.TeamPKTeamRenamePanel', TeamPKTeamRenamePanel);
registerTag('TeamFaces', TeamFaces);
// The entrance opens the main panel through an event. Period and bubble are asked of the manager
// at each call, so they follow its current state.
registerPvpMode(ArenaEntranceId.TEAM_PK, {
  open: () => GameDispatcher.send(EventName.OPEN_TEAM_PK_PANEL),
  period: () => teamPK().period,
  checkBubble: () => teamPK().checkBubble(),
});
registerFightMode(FightType.FIGHT_TEAM_PK, {
  namesAttacker: true,
  // The result arrives wrapped, so `value` is needed: the wrapper object itself would never be ===
  // to the enum's number, and each fight would count as lost.
  parseResult: ({ result }) => result.value === FightResult.WON,
  showWin: showResult,
  showDefeat: showResult,
  returnTo,
});

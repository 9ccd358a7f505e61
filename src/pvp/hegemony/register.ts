/*
 * Connects the feature to the rest of the client, by effects that happen when this module is
 * imported; it exports nothing. It registers the controller, the award rows and the windows, then
 * the entry among the PvP modes and the fight mode. The fight mode leads from a finished fight to
 * the result view and from there back to the main window.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { FightResult, FightType } from '#fight/data/enums';
import { FightManager } from '#fight/data/FightManager';
import { registerFightMode } from '#fight/data/fightModes';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { registerWindow } from '#ui/window/windows';
import { ArenaEntranceId, registerPvpMode } from '../entrance/pvpModes';
import { FightHegemonyResultView } from './FightHegemonyResultView';
import { HegemonyChallengePanel } from './HegemonyChallengePanel';
import { HegemonyController } from './HegemonyController';
import { HegemonyLogPanel } from './HegemonyLogPanel';
import { hegemony } from './HegemonyManager';
import { HegemonyPanel } from './HegemonyPanel';
import { HegemonyPlayerInfoPanel } from './HegemonyPlayerInfoPanel';
import { HegemonyRankRewardPanel } from './HegemonyRankRewardPanel';
import { HegemonyBattleListPanel, HegemonyDefenceTeamPanel } from './teamPanels';

/**
 * Ties each window's name to its class for the type checker. This has no effect at run time, so
 * each name also needs its `registerWindow` call below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'fight.FightHegemonyResultView': FightHegemonyResultView;
    'hegemony.HegemonyBattleListPanel': HegemonyBattleListPanel;
    'hegemony.HegemonyChallengePanel': HegemonyChallengePanel;
    'hegemony.HegemonyDefenceTeamPanel': HegemonyDefenceTeamPanel;
    'hegemony.HegemonyLogPanel': HegemonyLogPanel;
    'hegemony.HegemonyPanel': HegemonyPanel;
    'hegemony.HegemonyPlayerInfoPanel': HegemonyPlayerInfoPanel;
    'hegemony.HegemonyRankRewardPanel': HegemonyRankRewardPanel;
  }
}

const open = () => GameDispatcher.send(EventName.OPEN_HEGEMONY_PANEL);
/**
 * Serves victory and defeat alike. It gives null if the panel could not be created.
 */
const showResult = () => PopPanelManager.creatPanel('fight.FightHegemonyResultView')?.showPanel() ?? null;

registerController(HegemonyController);
registerRows('hegemonyRankReward', () => hegemony().awards);
registerWindow('fight.FightHegemonyResultView', FightHegemonyResultView);
registerWindow('hegemony.HegemonyBattleListPanel', HegemonyBattleListPanel);
registerWindow('hegemony.HegemonyChallengePanel', HegemonyChallengePanel);
registerWindow('hegemony.HegemonyDefenceTeamPanel', HegemonyDefenceTeamPanel);
registerWindow('hegemony.HegemonyLogPanel', HegemonyLogPanel);
registerWindow('hegemony.HegemonyPanel', HegemonyPanel);
registerWindow('hegemony.HegemonyPlayerInfoPanel', HegemonyPlayerInfoPanel);
registerWindow('hegemony.HegemonyRankRewardPanel', HegemonyRankRewardPanel);
// `checkBubble` is wrapped in a function so that the manager is looked up at each call and the
// method keeps its `this`.
registerPvpMode(ArenaEntranceId.HEGEMONY, { open, period: hegemony, checkBubble: () => hegemony().checkBubble() });
registerFightMode(FightType.FIGHT_HEGEMONY, {
  namesAttacker: true,
  // `result` is a wrapped wire number, so its `value` has to be compared, not the wrapper.
  parseResult: ({ result }) => result.value === FightResult.WON,
  showWin: showResult,
  showDefeat: showResult,
  // The main window is opened first, and the log follows only after a replay. If no fight is held
  // any more, the optional chain gives undefined and the main window opens alone.
  returnTo() {
    open();
    // Replays are started from the log, so the log opens again.
    if (FightManager.getInstance().fightVoArray[0]?.isFightReplay)
      GameDispatcher.send(EventName.OPEN_HEGEMONY_LOG_PANEL);
  },
});

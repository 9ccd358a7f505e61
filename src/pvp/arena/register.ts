/*
 * Ties the arena to the rest of the game by filling shared registries when the module is loaded:
 * the controller, config tables, windows, a theme tag, a guide stage, the entrance mode and the
 * fight mode. Most links to managers are functions, so a manager is looked up when a link is used
 * and not while modules load. After a fight, control comes back through the fight mode, which
 * shows the result and later reopens the arena.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { registerTag } from '#engine/theme/tags';
import { FightType } from '#fight/data/enums';
import type { FightVo } from '#fight/data/FightVo';
import { registerFightMode } from '#fight/data/fightModes';
import { registerGuideStage } from '#guide/tutorial/registerGuideStage';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { registerWindow } from '#ui/window/windows';
import { ArenaEntranceId, registerPvpMode } from '../entrance/pvpModes';
import { ArenaBattleListPanel } from './ArenaBattleListPanel';
import { ArenaController } from './ArenaController';
import { ArenaManager } from './ArenaManager';
import { ArenaPanel } from './ArenaPanel';
import { ArenaPlayerDetailPanel } from './ArenaPlayerDetailPanel';
import { ArenaRankPanel } from './ArenaRankPanel';
import { ArenaTopPlace } from './ArenaTabView';
import { FightArenaResultView } from './FightArenaResultView';
import { RankRewardManager, ReachRewardManager } from './rewards';

/**
 * Gives each window name its class, so that `creatPanel` can be typed by name. A name here must
 * match the one passed to `registerWindow` below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'arena.ArenaBattleListPanel': ArenaBattleListPanel;
    'arena.ArenaPanel': ArenaPanel;
    'arena.ArenaPlayerDetailPanel': ArenaPlayerDetailPanel;
    'arena.ArenaRankPanel': ArenaRankPanel;
    'fight.FightArenaResultView': FightArenaResultView;
  }
}

const arena = () => ArenaManager.getInstance();
/**
 * Serves wins and defeats alike. Gives null if no window could be created.
 */
const showResult = (fight: FightVo) =>
  PopPanelManager.creatPanel('fight.FightArenaResultView')?.showPanel(fight) ?? null;

registerController(ArenaController);
registerRows('arenaTalk', () => arena().talk);
// Daily and season awards share a row class but need separate tables, since rows are keyed by `id`
// and the two sets could overlap.
registerRows('arenaRankReward', () => RankRewardManager.getInstance().daily);
registerRows('arenaSeasonAward', () => RankRewardManager.getInstance().season);
registerRows('arenaReachReward', () => ReachRewardManager.getInstance().rewards);
registerWindow('arena.ArenaBattleListPanel', ArenaBattleListPanel);
registerWindow('arena.ArenaPanel', ArenaPanel);
registerWindow('arena.ArenaPlayerDetailPanel', ArenaPlayerDetailPanel);
registerWindow('arena.ArenaRankPanel', ArenaRankPanel);
registerWindow('fight.FightArenaResultView', FightArenaResultView);
registerTag('ArenaTopPlace', ArenaTopPlace);
registerGuideStage('ARENA');
// The start of 1 passes the entrance row's test `startTime > 0`. Until arena data arrives the end
// is 0, so `now < endTime` fails there and the row shows no time.
registerPvpMode(ArenaEntranceId.ARENA, {
  open: () => GameDispatcher.send(EventName.OPEN_ARENA_PANEL),
  // The next season follows at once, so there is always one that has begun.
  period: () => ({ startTime: 1, endTime: arena().arenaVo?.seasonEndTime ?? 0 }),
  checkBubble: () => arena().checkBubble(),
});
registerFightMode(FightType.FIGHT_ARENA, {
  namesAttacker: true,
  showWin: showResult,
  showDefeat: showResult,
  // The page is read when the player returns, so it can be set as late as the start of the fight.
  returnTo: () => GameDispatcher.send(EventName.OPEN_ARENA_PANEL, arena().returnPage),
});

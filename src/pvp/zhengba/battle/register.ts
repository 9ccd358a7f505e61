/*
 * Connects the city battle to the rest of the game when the module is loaded. It registers the
 * controller, the table of battle positions, three windows, the map's operation buttons and the
 * mode for replayed fights. The work is done by statements at the top level, so the module has to
 * be imported before any of these are needed.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerTable } from '#core/config/tables';
import { FightType } from '#fight/data/enums';
import { registerFightMode } from '#fight/data/fightModes';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { registerWindow } from '#ui/window/windows';
import type { BattlePosRow } from '../data/configs';
import { opItemMakers } from '../map/ZhengbaBuildingOpItem';
import { ZhengbaSeasonStage } from '../season/stages';
import { ZhengbaSeasonManager } from '../season/ZhengbaSeasonManager';
import { FightZhengbaPlaybackResultView } from './log/FightZhengbaPlaybackResultView';
import { ZhengbaBattleCityBattleLogPanel } from './log/ZhengbaBattleCityBattleLogPanel';
import { ZhengbaCityBattleInfoPanel } from './panel/ZhengbaCityBattleInfoPanel';
import { BATTLE_PRICES } from './prices';
import { ZhengbaBattleController } from './ZhengbaBattleController';
import { ZhengbaCityBattleBuildingOpItem } from './ZhengbaCityBattleBuildingOpItem';
import { ZhengbaCityBattleManager } from './ZhengbaCityBattleManager';

/**
 * Gives each window name its type. The names have to match those passed to registerWindow below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'fight.FightZhengbaPlaybackResultView': FightZhengbaPlaybackResultView;
    ZhengbaBattleCityBattleLogPanel: ZhengbaBattleCityBattleLogPanel;
    ZhengbaCityBattleInfoPanel: ZhengbaCityBattleInfoPanel;
  }
}

/**
 * Serves for victory and defeat alike, because the view reads the winner from the log itself. If
 * no panel can be created, the result is null.
 */
const showResult = () => PopPanelManager.creatPanel('fight.FightZhengbaPlaybackResultView')?.showPanel() ?? null;

registerController(ZhengbaBattleController);
// The manager is fetched only when the table is parsed, not when this module loads.
registerTable('zhengbaBattlePos', (table: Record<string, BattlePosRow>) =>
  ZhengbaCityBattleManager.getInstance().parseBattlePositions(table),
);
registerWindow('fight.FightZhengbaPlaybackResultView', FightZhengbaPlaybackResultView);
registerWindow('ZhengbaBattleCityBattleLogPanel', ZhengbaBattleCityBattleLogPanel);
registerWindow('ZhengbaCityBattleInfoPanel', ZhengbaCityBattleInfoPanel);
// The prices also decide which buttons get an item on the map, so a new entry there appears here
// by itself. Object keys are strings, and the plus turns them back into the numeric ids.
for (const id of Object.keys(BATTLE_PRICES)) opItemMakers.set(+id, () => new ZhengbaCityBattleBuildingOpItem());
registerFightMode(FightType.FIGHT_ZHENGBA, {
  namesAttacker: true,
  showWin: showResult,
  showDefeat: showResult,
  // If the competition has ended during the replay, its map can't be entered any more.
  returnTo: () =>
    GameDispatcher.send(
      ZhengbaSeasonManager.getInstance().stage === ZhengbaSeasonStage.COMPETITION
        ? EventName.SHOW_ZHENGBA
        : EventName.SHOW_MAINCITY_MAP,
    ),
});

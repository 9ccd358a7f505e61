/*
 * Hooks the goals into the rest of the program as a side effect of being imported: the controller,
 * the rows of the table, the windows, the fight mode and the part of the map's HUD each go into a
 * registry. Nothing is exported.
 */
import { registerController } from '#core/app/controllers';
import { registerRows } from '#core/config/tables';
import { FightType } from '#fight/data/enums';
import type { FightVo } from '#fight/data/FightVo';
import { registerFightMode } from '#fight/data/fightModes';
import { registerWindow } from '#ui/window/windows';
import { sceneParts } from '../scene/sceneParts';
import { FightWorldGoalResultWinView } from './FightWorldGoalResultWinView';
import { WorldGoalController } from './WorldGoalController';
import { WorldGoalDetailView } from './WorldGoalDetailView';
import { WorldGoalGoView } from './WorldGoalGoView';
import { WorldGoalManager } from './WorldGoalManager';
import { WorldGoalTipView } from './WorldGoalTipView';
import { WorldGoalView } from './WorldGoalView';

/**
 * Adds the windows' names to the registry's type. They have to match the strings registered below.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'fight.FightWorldGoalResultWinView': FightWorldGoalResultWinView;
    'worldGoal.WorldGoalDetailView': WorldGoalDetailView;
    'worldGoal.WorldGoalGoView': WorldGoalGoView;
    'worldGoal.WorldGoalTipView': WorldGoalTipView;
  }
}

const showResult = (fight: FightVo) => WorldGoalController.getInstance().showWorldGoalBossResult(fight);

registerController(WorldGoalController);
// Passed as a function, so the manager is fetched when the rows are asked for, not on import.
registerRows('worldGoal', () => WorldGoalManager.getInstance().goals);
registerWindow('fight.FightWorldGoalResultWinView', FightWorldGoalResultWinView);
registerWindow('worldGoal.WorldGoalDetailView', WorldGoalDetailView);
registerWindow('worldGoal.WorldGoalGoView', WorldGoalGoView);
registerWindow('worldGoal.WorldGoalTipView', WorldGoalTipView);
// Victory and defeat lead to the same result window.
registerFightMode(FightType.FIGHT_WORLDGOAL_BOSS, { keepsReplay: true, showWin: showResult, showDefeat: showResult });

sceneParts.makeHud.worldGoal = () => new WorldGoalView();

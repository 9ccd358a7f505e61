/*
 * Registers the window under its name and gives the main city's HUD two factories. Both are
 * functions, so the army view and the list of calls are made when they are called and not when
 * this module loads.
 */
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { registerWindow } from '#ui/window/windows';
import { ZhengbaCityBattleManager } from '../battle/ZhengbaCityBattleManager';
import { ZhengbaCityBattleCallUpItem } from './ZhengbaCityBattleCallUpItem';
import { ZhengbaMainUIArmyView } from './ZhengbaMainUIArmyView';
import { ZhengbaMyArmyPanel } from './ZhengbaMyArmyPanel';

declare module '#ui/window/windows' {
  interface Windows {
    ZhengbaMyArmyPanel: ZhengbaMyArmyPanel;
  }
}

registerWindow('ZhengbaMyArmyPanel', ZhengbaMyArmyPanel);

hudQuestions.makeView.contestArmy = () => new ZhengbaMainUIArmyView();
hudQuestions.callUps = () =>
  ZhengbaCityBattleManager.getInstance()
    .getAllCallInfo()
    .map((call) => ({
      // Each entry keeps its own call, so the popup shows that call.
      pop: () => ZhengbaCityBattleCallUpItem.pop().setData(call),
      push: ZhengbaCityBattleCallUpItem.push,
    }));

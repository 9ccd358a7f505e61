/*
 * Connects the daily dungeons to the client when the module loads: tables, window, jump, play hub
 * entry, guide stage, team and fight mode. The callbacks share the manager, which also carries
 * state across a fight. The controller stores the victory and the attacked type there, and the
 * fight mode reads them afterwards.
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
import { DailyDupController } from './DailyDupController';
import { DailyDupManger } from './DailyDupManger';
import { DailyDupPanel } from './DailyDupPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'dailyDup.DailyDupPanel': DailyDupPanel;
  }
}

const manager = () => DailyDupManger.getInstance();

registerController(DailyDupController);
registerRows('dailyDup', () => manager().dungeons);
registerRows('dailyDupCost', () => manager().dailyDupCostCfgDic);
registerWindow('dailyDup.DailyDupPanel', DailyDupPanel);
registerJump(HandlerType.OPEN_DAILY_DUP, () => GameDispatcher.send(EventName.OPEN_DAILY_DUP));
// Both events are named because the counts behind the bubble change with the full list as well as
// with a single update.
registerPlay(
  SystemIconID.DAILY_DUP,
  () => manager().isShowBubble(),
  EventName.DAILY_DUP_INFO_LIST_UPDATE,
  EventName.DAILY_DUP_INFO_UPDATE,
);
registerGuideStage('DAILY_COPY');
registerStageTeam(EmbattleId.DAILY_DUP);
registerFightMode(FightType.FIGHT_DAILY_DUP, {
  showWin: (fight) => showVictory(fight, manager().fightSuccessVo),
  // Opens the tab of the type that was last attacked, which is 1 until an attack has been sent.
  returnTo: () => GameDispatcher.send(EventName.OPEN_DAILY_DUP, manager().attackType),
});

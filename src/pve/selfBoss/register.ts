/*
 * Plugs the play of personal bosses into the game's shared registries: controller, config rows,
 * window, jump, hub entry, team and fight mode. The calls run once, as a side effect of importing
 * the module, and other code then reaches the play through those registries. The callbacks share
 * two helpers, one that fetches the manager and one that asks on the bus for the panel.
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
import { registerWindow } from '#ui/window/windows';
import { quietPlays, registerPlay } from '../playHub/plays';
import { guardFace } from '../stage/guardFace';
import { registerStageTeam } from '../stage/stages';
import { SelfBossController } from './SelfBossController';
import { SelfBossManager } from './SelfBossManager';
import { SelfBossView } from './SelfBossView';

declare module '#ui/window/windows' {
  interface Windows {
    'gamePlay.SelfBossView': SelfBossView;
  }
}

/**
 * Fetches the singleton at each use, so importing this module doesn't create it.
 */
const manager = () => SelfBossManager.getInstance();
const open = () => GameDispatcher.send(EventName.OPEN_SELF_BOSS_PANEL);

registerController(SelfBossController);
registerRows('selfBoss', () => manager().bosses);
registerWindow('gamePlay.SelfBossView', SelfBossView);
registerJump(HandlerType.OPEN_SELF_BOSS, open);
// `isShowBubbleStates` is only asked once `hasShowRedOnce` is truthy.
registerPlay(
  SystemIconID.SELF_BOSS,
  () => manager().hasShowRedOnce && manager().isShowBubbleStates(),
  EventName.UPDATE_SELF_BOSS_TIMES,
);
quietPlays.add(SystemIconID.SELF_BOSS);
registerStageTeam(EmbattleId.SELF_BOSS);
registerFightMode(FightType.FIGHT_SELFBOSS, {
  // In this mode `defHeadIcon` carries the id of a boss. An id without a boss gives an empty face
  // instead of an error.
  defender: ({ defHeadIcon }) => {
    const boss = manager().getSelfBossVoById(defHeadIcon);
    return boss ? guardFace(boss.heroId, boss.lv) : {};
  },
  showWin: (fight) => SelfBossController.getInstance().showFightSelfBossResult(fight),
  returnTo: open,
});

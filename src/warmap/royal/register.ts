/*
 * Connects the royal battle to the rest of the client, as a side effect of being imported. It
 * registers the controllers, the windows under their names, a jump, the rows of two award tables
 * and the entry among the plays. The windows' controller later finds the windows by these same
 * names.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerPlay } from '#pve/playHub/plays';
import { registerWindow } from '#ui/window/windows';
import { ReachAwardPanel } from './ReachAwardPanel';
import { RoyalBattleController } from './RoyalBattleController';
import { RoyalBattleMainView } from './RoyalBattleMainView';
import { RoyalBattleManager } from './RoyalBattleManager';
import { RoyalBattlePanel } from './RoyalBattlePanel';
import { RoyalBattleRankPanel } from './RoyalBattleRankPanel';
import { RoyalDayAwardPanel } from './RoyalDayAwardPanel';
import { RoyalStoreBuyView } from './RoyalStoreBuyView';
import { RoyalStorePanel } from './RoyalStorePanel';
import { RoyalWindowsController } from './RoyalWindowsController';

/**
 * Ties each name to its window's class, so a new window needs an entry here as well as a call of
 * `registerWindow`.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'warMap.ReachAwardPanel': ReachAwardPanel;
    'warMap.RoyalBattleMainView': RoyalBattleMainView;
    'warMap.RoyalBattlePanel': RoyalBattlePanel;
    'warMap.RoyalBattleRankPanel': RoyalBattleRankPanel;
    'warMap.RoyalDayAwardPanel': RoyalDayAwardPanel;
    'warMap.RoyalStoreBuyView': RoyalStoreBuyView;
    'warMap.RoyalStorePanel': RoyalStorePanel;
  }
}

/**
 * Callbacks fetch the manager when they run, instead of keeping an instance from the time of
 * loading.
 */
const royal = () => RoyalBattleManager.getInstance();

registerController(RoyalBattleController);
registerController(RoyalWindowsController);
registerWindow('warMap.ReachAwardPanel', ReachAwardPanel);
registerWindow('warMap.RoyalBattleMainView', RoyalBattleMainView);
registerWindow('warMap.RoyalBattlePanel', RoyalBattlePanel);
registerWindow('warMap.RoyalBattleRankPanel', RoyalBattleRankPanel);
registerWindow('warMap.RoyalDayAwardPanel', RoyalDayAwardPanel);
registerWindow('warMap.RoyalStoreBuyView', RoyalStoreBuyView);
registerWindow('warMap.RoyalStorePanel', RoyalStorePanel);
registerJump(HandlerType.OPEN_ROYAL_BATTLE, () => GameDispatcher.send(EventName.OPEN_ROYAL_BATTLE_PANEL));
// States from the server are dropped for ids without a row in this table, so the rows must be
// there before those messages are handled.
registerRows('royalCountryAward', () => royal().countryAwards.table);
registerRows('royalPersonAward', () => royal().personAwards.table);

// The dot is lit if a day award or a personal or national award can be claimed. The event carries
// no data, so the state has to be read through this function.
registerPlay(
  SystemIconID.ROYAL_BATTLE,
  () => royal().getDayAwardsBubbleState() || royal().getPersonOrCountryAwardBubbleState(),
  'UPDATE_ROYAL_AWARD_VIEW',
);

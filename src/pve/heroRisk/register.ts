/*
 * Connects the adventure to the rest of the game: its controller, config tables, windows, jump
 * target, entry in the play hub and fight mode. It exports nothing, and its registrations run as a
 * side effect of being imported. Other parts can then reach the adventure by a name, an id or an
 * event without importing its classes.
 */
import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { registerRows } from '#core/config/tables';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import { FightType } from '#fight/data/enums';
import { registerFightMode } from '#fight/data/fightModes';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { registerPlay } from '../playHub/plays';
import { showVictory } from '../stage/stages';
import { HeroRiskAccAwardPanel, HeroRiskBuffTips, HeroRiskRankPanel, HeroRiskStageAwardPanel } from './dialogs';
import { HeroRiskBattlePanel, HeroRiskQuickBattlePanel } from './fights';
import { HeroRiskController } from './HeroRiskController';
import { HeroRiskDispatchPanel } from './HeroRiskDispatchPanel';
import { HeroRiskManager } from './HeroRiskManager';
import { HeroRiskPanel } from './HeroRiskPanel';
import { HeroRiskKillGuardPanel, HeroRiskRecoveryPanel } from './items';
import { HeroRiskPeddlerPanel, HeroRiskShopPanel } from './shops';

/**
 * Adds the window names and their classes to the shared type map. This exists only for the type
 * checker, so a new window needs both an entry here and a registerWindow call below, under the
 * same name.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'heroRisk.HeroRiskPanel': HeroRiskPanel;
    'heroRisk.HeroRiskDispatchPanel': HeroRiskDispatchPanel;
    'heroRisk.HeroRiskBattlePanel': HeroRiskBattlePanel;
    'heroRisk.HeroRiskQuickBattlePanel': HeroRiskQuickBattlePanel;
    'heroRisk.HeroRiskRecoveryPanel': HeroRiskRecoveryPanel;
    'heroRisk.HeroRiskKillGuardPanel': HeroRiskKillGuardPanel;
    'heroRisk.HeroRiskPeddlerPanel': HeroRiskPeddlerPanel;
    'heroRisk.HeroRiskShopPanel': HeroRiskShopPanel;
    'heroRisk.HeroRiskRankPanel': HeroRiskRankPanel;
    'heroRisk.HeroRiskStageAwardPanel': HeroRiskStageAwardPanel;
    'heroRisk.HeroRiskBuffTips': HeroRiskBuffTips;
    'heroRisk.HeroRiskAccAwardPanel': HeroRiskAccAwardPanel;
  }
}

const manager = () => HeroRiskManager.getInstance();
/**
 * Opens the board through the bus, for the jump as well as for the return from a fight.
 */
const openAdventure = () => GameDispatcher.send(EventName.OPEN_HERO_RISK_PANEL);

registerController(HeroRiskController);
// The tables are handed over as functions, which leaves it to registerRows when the manager is
// asked for them. The order of the three calls doesn't matter to the code here.
registerRows('heroRiskGuard', () => manager().guards);
registerRows('heroRiskShop', () => manager().goods);
registerRows('heroRiskStageAward', () => manager().stageRewards);
registerWindow('heroRisk.HeroRiskPanel', HeroRiskPanel);
registerWindow('heroRisk.HeroRiskDispatchPanel', HeroRiskDispatchPanel);
registerWindow('heroRisk.HeroRiskBattlePanel', HeroRiskBattlePanel);
registerWindow('heroRisk.HeroRiskQuickBattlePanel', HeroRiskQuickBattlePanel);
registerWindow('heroRisk.HeroRiskRecoveryPanel', HeroRiskRecoveryPanel);
registerWindow('heroRisk.HeroRiskKillGuardPanel', HeroRiskKillGuardPanel);
registerWindow('heroRisk.HeroRiskPeddlerPanel', HeroRiskPeddlerPanel);
registerWindow('heroRisk.HeroRiskShopPanel', HeroRiskShopPanel);
registerWindow('heroRisk.HeroRiskRankPanel', HeroRiskRankPanel);
registerWindow('heroRisk.HeroRiskStageAwardPanel', HeroRiskStageAwardPanel);
registerWindow('heroRisk.HeroRiskBuffTips', HeroRiskBuffTips);
registerWindow('heroRisk.HeroRiskAccAwardPanel', HeroRiskAccAwardPanel);
registerJump(HandlerType.OPEN_HERO_RISK, openAdventure);
// The check decides whether the hub's entry shows its dot. The events name the changes that can
// alter the answer: new board data and new stage awards.
registerPlay(
  SystemIconID.HERO_RISK,
  () => manager().isShowBubble(),
  EventName.HERO_RISK_DATA_UPDATE,
  EventName.HERO_RISK_STAGE_AWARD_UPDATE,
);
registerFightMode(FightType.FIGHT_HERO_RISK, {
  // The manager's fightSuccessVo is read when the victory is shown, not at registration, so each
  // win gets the value held at that moment.
  showWin: (fight) => showVictory(fight, manager().fightSuccessVo),
  returnTo: openAdventure,
});

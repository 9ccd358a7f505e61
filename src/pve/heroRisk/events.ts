/*
 * Merges the adventure's events into the bus's BusData, tying each name to the payload that goes
 * with it. It consists of types only and leaves nothing at run time. Where the payload is
 * undefined, a receiver has to fetch the current state itself, as the battle window does from the
 * manager.
 */
import type { HeroRiskGridGuardVo, HeroRiskGridVo } from './records';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_HERO_RISK_PANEL: undefined;
    CLOSE_HERO_RISK_PANEL: undefined;
    OPEN_HERO_RISK_RANK_PANEL: undefined;
    OPEN_HERO_RISK_STAGE_AWARD_PANEL: undefined;
    CLOSE_HERO_RISK_STAGE_AWARD_PANEL: undefined;
    OPEN_HERO_RISK_RECOVERY_PANEL: undefined;
    OPEN_HERO_RISK_KILL_GUARD_PANEL: undefined;
    OPEN_HERO_RISK_SHOP_PANEL: undefined;
    /**
     * These are the arguments of HeroRiskBattlePanel.showPanel, which doesn't open without a
     * guardVo.
     */
    OPEN_HERO_RISK_BATTLE_PANEL: { grid: number; guardId: number; guardVo: HeroRiskGridGuardVo | undefined };
    OPEN_HERO_RISK_PEDDLER_PANEL: HeroRiskGridVo;
    OPEN_HERO_RISK_QUICK_BATTLE_PANEL: undefined;
    HERO_RISK_END: undefined;
    HERO_RISK_DATA_UPDATE: undefined;
    /** The grids that have changed. */
    HERO_RISK_GRID_UPDATE: readonly HeroRiskGridVo[];
    HERO_RISK_HERO_UPDATE: undefined;
    HERO_RISK_SELECT_HERO_CHANGE: undefined;
    HERO_RISK_STAGE_AWARD_UPDATE: undefined;
    HERO_RISK_SHOP_UPDATE: undefined;
    HERO_RISK_RANK_UPDATE: undefined;
    HERO_RISK_QUICK_BATTLE_FINISH: undefined;
    HERO_RISK_HERO_ITEM_SELECTED: { select: boolean; heroId: number };
  }
}

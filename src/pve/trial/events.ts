import type { HeroTrialBuffMsgVo } from './messages';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_HERO_TRIAL_PANEL: undefined;
    /** The floor's number. */
    SHOW_TRIAL_FLOOR_VIEW: number;
    /** The data may be a `TrialMode`. */
    OPEN_TRIAL_BATTLE_PANEL: number | undefined;
    OPEN_TRIAL_FLOOR_AWARD_PANEL: undefined;
    OPEN_TRIAL_SELECT_HERO_PANEL: { heroId: number; embattleId: number };
    OPEN_TRIAL_BUFF_SELECT_PANEL: readonly HeroTrialBuffMsgVo[];
    OPEN_TRIAL_SWEEP_PANEL: undefined;

    REQUEST_TRIAL_DATA: undefined;
    REQUEST_TRIAL_FLOOR_AWARD_DATA: undefined;
    REQUEST_TRIAL_BUFF_DATA: undefined;
    REQUEST_TRIAL_SWEEP: undefined;
    /** The floor's number. */
    TRIAL_ENTER_FIGHT: number;
    HERO_TRIAL_RESET: undefined;
    /** The id of the buff or of the award. */
    HERO_TRIAL_SELECT_BUFF: number;
    HERO_TRIAL_RECEIVE_FLOOR_AWARD: number;

    TRIAL_LIST_UPDATE: undefined;
    TRIAL_SWEEP_UPDATE: undefined;
    TRIAL_FLOOR_AWARD_UPDATE: undefined;
    TRIAL_BUFF_ATTRI_UPDATE: undefined;
  }
}

/*
 * Declares what the events of the beauty home carry, so that senders and listeners are checked
 * against the same types. It has no effect at run time.
 */
import type { Int64 } from '#core/wire/Int64';
import type { ArrestBeautyInfoVo, BeautyInfoVo } from './records';

export interface HeldBeauty {
  /** The beauty's owner. */
  readonly playerId: Int64;
  readonly beautyId: number;
}

/**
 * Merges with the interface in `EventName`, so a key must not be declared elsewhere with another
 * type.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_BEAUTY_HOME_PANEL: undefined;
    OPEN_BEAUTY_HOME_ONLY_PANEL: BeautyInfoVo;
    OPEN_BEAUTY_HOME_GRANT_AWARD_PANEL: BeautyInfoVo;
    OPEN_BEAUTY_HOME_SKILL_PANEL: BeautyInfoVo;
    OPEN_BEAUTY_CATCH_INFO_PANEL: BeautyInfoVo;
    OPEN_SUCC_QUESTION_PANEL: ArrestBeautyInfoVo;
    /**
     * Carries no data: listeners read the records again.
     */
    UPDATE_BEAUTY_HOME_MADE_VIEW: undefined;
    REQUEST_SUMMON_BEAUTY: undefined;
    ADD_BEAUTY_INTIMACY: { beautyId: number; tid: number; count: number };
    BEAUTY_HOME_SKILL_UPGRADE: { beautyId: number; skillId: number };
    BEAUTY_LOOK_HANDLER: { beautyId: number };
    REQUEST_RELEASE_BEAUTY: HeldBeauty;
    REQUEST_QUESTION_BEAUTY: HeldBeauty;
    OPERATE_INTERROGATE_LOVE_CMD: HeldBeauty;
  }
}

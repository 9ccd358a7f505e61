/*
 * Adds the collection's events to the bus by declaration merging, so that the compiler knows the
 * data of each one; undefined marks those that carry none.
 */
import type { HeroFormationGroupMsgVo } from './messages';
import type { HeroFormationAchieveVo } from './records';

declare module '#core/bus/EventName' {
  interface BusData {
    SHOW_FORMATION_ACHIEVE_PANEL: undefined;
    SHOW_FORMATION_PANEL: { vo: HeroFormationGroupMsgVo };
    /** The data is the achievement whose state has changed. */
    UPDATE_FORMATION_ACHIEVE_LIST: HeroFormationAchieveVo;
    UPDATE_FORMATION_RED: undefined;
    UPDATE_FORMATION_SELECT_TYPE: HeroFormationGroupMsgVo;
    UPDATE_FORMATION_TYPE_LIST: undefined;
  }
}

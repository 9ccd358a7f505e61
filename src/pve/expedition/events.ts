import type { HeroVo } from '#hero/own/HeroVo';
import type { PropVo } from '#items/prop/PropVo';
import type { ExpeditionVo } from './ExpeditionVo';

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_EXPEDITION_PANEL: undefined;
    OPEN_EXPEDITION_DISPATCH_PANEL: ExpeditionVo;
    /** `heroCardTidArr` has the ids of the cards' stacks in the bag. */
    REQUEST_EXPEDITION_DISPATCH: { id: number; heroIdArray: readonly number[]; heroCardTidArr: readonly number[] };
    REQUEST_EXPEDITION_SPEED_UP: number;
    REQUEST_EXPEDITION_RECEIVE: number;
    REQUEST_EXPEDITION_LOCK: { id: number; isLock: boolean };
    REQUEST_EXPEDITION_LIST_REFRESH: undefined;
    REQUEST_EXPEDITION_OPEN_BOX: undefined;
    UPDATE_EXPEDITION_LIST: undefined;
    /** The data is the index of an expedition that has just set out, if there is one. */
    UPDATE_EXPEDITION_DATA: number | undefined;
    UPDATE_EXPEDITION_BOX: undefined;
    UPDATE_EXPEDITION_REFRESH_COUNT: undefined;
    SHOW_EXPEDITION_SOCRE_ANIMATION: undefined;
    SHOW_EXPEDITION_REWARD: readonly PropVo[];
    EXPEDITION_HERO_ITEM_SELECTED: { select: boolean; heroVo: HeroVo };
    EXPEDITION_HERO_ITEM_AUTO_SELECTED: HeroVo;
    EXPEDITION_HERO_ITEM_DELETE: HeroVo;
  }
}

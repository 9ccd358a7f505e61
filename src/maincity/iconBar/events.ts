/*
 * Declares which data each icon bar event carries on the bus. It works for the type checker alone,
 * and undefined stands for an event without data.
 */
import type { IconBubble } from './BaseIconContainer';
import type { IconCountdown } from './SceneTopIconBarView';

/**
 * Merges into the bus's own BusData, so a name that is declared elsewhere too must have the same
 * type there.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    ACTIVITY_CLASSIFY_ICON_CLICK: number;
    ADD_BOTTOM_ICON: number;
    ADD_BOTTOM_ICON_BUBBLE: IconBubble;
    ADD_RIGHT_BOTTOM_ICON_BUBBLE: IconBubble;
    ADD_RIGHT_TOP_ICON: number;
    ADD_RIGHT_TOP_ICON_BUBBLE: IconBubble;
    ADD_RIGHT_TOP_ICON_COMPLETE: number;
    ADD_RIGHT_TOP_ICON_COUNTDOWN: IconCountdown;
    /**
     * Carries the new sum of the bar's dots, not an icon's id.
     */
    BOTTOM_ICON_BUBBLE_CHANGE: number;
    BOTTOM_ICON_CLICK: number;
    FIRST_PAY_STATE_CHANGE: undefined;
    OPEN_CAMPAIGN_TIME_RANk_PANEL: undefined;
    REMOVE_BOTTOM_ICON: number;
    REMOVE_BOTTOM_ICON_BUBBLE: number;
    REMOVE_BOTTOM_ICON_BUBBLE_ARR: number;
    REMOVE_RIGHT_TOP_ICON: number;
    REMOVE_RIGHT_TOP_ICON_BUBBLE: number;
    REMOVE_RIGHT_TOP_ICON_COUNTDOWN: number;
    RIGHT_BOTTOM_ICON_CLICK: number;
    RIGHT_TOP_ICON_CLICK: number;
    RIGHT_TOP_ICON_VISIBLE: { visible: boolean; isTween?: boolean };
    UPDATE_LIMITED_TIME_GIFT_LEFT_TIME: undefined;
  }
}

import type { PropVo } from '#items/prop/PropVo';

export interface ShowRequest {
  readonly id: number;
  /** The power to show. Without it, that of the player's own hero is shown. */
  readonly fight?: number;
  /** The items that the player gets instead of the hero. */
  readonly propArr?: readonly PropVo[] | null;
  /** Whether to show the hero in the quality with which he comes, even if the player's own is better. */
  readonly isDefaultQuality?: boolean;
}

export interface ShowEnd {
  /** The same array that the request had in `propArr`. By it the sender recognises the end of its own request. */
  readonly vo: readonly PropVo[] | null;
  readonly isDefaultQuality: boolean;
}

declare module '#core/bus/EventName' {
  interface BusData {
    HIDE_NEW_HERO_TIPS: ShowEnd;
    SHOW_GET_FAMOUS_HERO_GET_NEW_HERO_TIPS: ShowRequest;
    SHOW_GET_NEW_HERO_TIPS: ShowRequest;
  }
}

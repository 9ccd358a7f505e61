import type { PropVo } from '#items/prop/PropVo';

export interface ShowRequest {
  readonly id: number;
  /** Without it, that of the player's own hero. */
  readonly fight?: number;
  /** What he has turned into. */
  readonly propArr?: readonly PropVo[] | null;
  /** He is shown in the quality that he comes with, whatever the player has made of his own. */
  readonly isDefaultQuality?: boolean;
}

export interface ShowEnd {
  /** The very list that the show was given. */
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

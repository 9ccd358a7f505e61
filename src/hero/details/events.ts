export interface DetailsRequest {
  /** The hero's configuration. */
  readonly currentHeroVo: { readonly id: number };
  /** The ids of those to page through. */
  readonly heroArr?: readonly number[];
}

declare module '#core/bus/EventName' {
  interface BusData {
    /** Opens the hero's own window instead, if the player has him. */
    SHOW_HERODETAILS_PANEL: DetailsRequest;
    /** The details, whether he is owned or not. */
    SHOW_HERODETAILS_PANEL2: DetailsRequest;
  }
}

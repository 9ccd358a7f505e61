export interface DetailsRequest {
  /** The row of the hero. */
  readonly currentHeroVo: { readonly id: number };
  /** The ids of the heroes to whom the arrows turn. */
  readonly heroArr?: readonly number[];
}

declare module '#core/bus/EventName' {
  interface BusData {
    /** Opens the window of the player's own hero, if he has this one; else the details. */
    SHOW_HERODETAILS_PANEL: DetailsRequest;
    /** Opens the details, even if the player has this hero. */
    SHOW_HERODETAILS_PANEL2: DetailsRequest;
  }
}

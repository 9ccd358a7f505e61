/**
 * Adds the tower's events, which carry no data, to BusData. The empty export makes this a module,
 * so the block below extends EventName's types.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_THOUSAND_FLOORS_TOWER_PANEL: undefined;
    OPEN_THOUSAND_FLOORS_TOWER_RANK_PANEL: undefined;
    OPEN_THOUSAND_FLOORS_TOWER_AWARD_PANEL: undefined;
    CLOSE_THOUSAND_FLOORS_TOWER_AWARD_PANEL: undefined;
    THOUSAND_FLOORS_TOWER_MY_INFO_UPDATE: undefined;
    THOUSAND_FLOORS_TOWER_AWARD_UPDATE: undefined;
    THOUSAND_FLOORS_TOWER_RANK_UPDATE: undefined;
  }
}

/*
 * Adds the events of displacing and transfers to BusData by declaration merging, which ties each
 * event's name to the type of its data.
 */
import type { MaterialPick } from '../config/materials';

export interface TransferRequest {
  readonly fromId: number;
  readonly toHeroId: number;
  /**
   * These are picks with a kind and an id, unlike the bare numbers in the command's list of the
   * same name.
   */
  readonly itemIdList: readonly MaterialPick[];
}

declare module '#core/bus/EventName' {
  interface BusData {
    HERO_DISPLACE_INFO_UPDATE: undefined;
    /** One of `DisplaceOp`. */
    HERO_DISPLACE_OP: number;
    HERO_TRANSFER_COST_SOUL_UPDATE: undefined;
    HERO_TRANSFER_SUCC_RETURN: undefined;
    HERO_TRANSFER_UPDATE: undefined;
    /** The data is the id of the source. */
    OPEN_HERO_TRANSFER_SELECT_PANEL: number;
    REQUEST_HERO_TRANSFER: TransferRequest;
  }
}

/*
 * Collects what sets the two draw reward events apart: their page, bus events and messages. The
 * manager, controllers and views are given one of these objects and read what they need from it.
 */
import { EventName } from '#core/bus/EventName';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import * as wire from './messages';

/** Several events reward draws that are made elsewhere. They differ only in these values. */
export const TREASURE_SILVER = {
  activity: OPERATE_ACTIVITY_TYPE.TREASURE_SILVER,
  /** Opens the window in which the draws are made. */
  go: EventName.OPEN_LOTTERY_PANEL,
  claim: EventName.REQUEST_TREASURE_SILVER_DRAW,
  viewUpdate: EventName.UPDATE_TREASURE_SILVER_VIEW,
  dotUpdate: EventName.UPDATE_TREASURE_SILVER_BUBBLE,
  Config: wire.M_AA_TREASURE_SILVER_CFG,
  Info: wire.M_AA_TREASURE_SILVER_INFO,
  Claim: wire.C_AA_TREASURE_SILVER_STAGE_DRAW,
  Claimed: wire.M_AA_TREASURE_SILVER_STAGE_DRAW,
} as const;

/**
 * Needs the same keys as TREASURE_SILVER, since the shared code reads both through one type.
 */
export const WISDOM_GOLD = {
  activity: OPERATE_ACTIVITY_TYPE.WISDOM_GOLD,
  go: EventName.OPEN_HEROPARTY_PANEL,
  claim: EventName.REQUET_WISDOM_GOLD_DRAW,
  viewUpdate: EventName.UPDATE_WISDOM_GOLD_VIEW,
  dotUpdate: EventName.UPDATE_WISDOM_GOLD_BUBBLE,
  Config: wire.M_AA_WISDOM_GOLD_CFG,
  Info: wire.M_AA_WISDOM_GOLD_INFO,
  Claim: wire.C_AA_WISDOM_GOLD_STAGE_DRAW,
  Claimed: wire.M_AA_WISDOM_GOLD_STAGE_DRAW,
} as const;

/**
 * With a union, the shared code can read a key only if both objects have it.
 */
export type StageDrawKind = typeof TREASURE_SILVER | typeof WISDOM_GOLD;

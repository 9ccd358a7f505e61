/*
 * Holds the values that tell the two festival gift activities apart, so that controllers, managers
 * and pages can share their code. Each object ties an activity to its goods, its event and its two
 * messages.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { EventName } from '#core/bus/EventName';
import { rechargeType } from '../recharge/rechargeType';
import * as wire from './messages';

/** Two activities sell packs for a festival. They differ only in these values. */
export const FESTIVAL = {
  activity: OPERATE_ACTIVITY_TYPE.FESTIVAL_GIFT,
  goods: rechargeType.FESTIVAL_GIFT,
  updated: EventName.FESTIVAL_GIFT_UPDATE_VIEW,
  Info: wire.M_FESTIVAL_GIFT_INFO,
  Bought: wire.M_FESTIVAL_GIFT_BUY,
} as const;

export const PREFERENTIAL = {
  activity: OPERATE_ACTIVITY_TYPE.PREFERENTIAL_GIFT,
  goods: rechargeType.PREFERENTIAL_GIFT,
  updated: EventName.PREFERENTIAL_GIFT_GIFT_UPDATE_VIEW,
  Info: wire.M_PREFERENTIAL_GIFT_INFO,
  Bought: wire.M_PREFERENTIAL_GIFT_BUY,
} as const;

/**
 * Code that takes either kind can read a field only if both objects have it.
 */
export type GiftKind = typeof FESTIVAL | typeof PREFERENTIAL;

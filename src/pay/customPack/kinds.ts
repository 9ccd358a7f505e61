/*
 * Holds the values that differ between the two events, so that one set of classes can serve both.
 * `openPanel` and `save` are names of bus events, whereas `Config`, `Info`, `Select`, `Selected`
 * and `Award` are the message classes themselves, not instances. `as const` keeps the literal
 * types, so `panel` isn't widened to `string`.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { EventName } from '#core/bus/EventName';
import { rechargeType } from '../recharge/rechargeType';
import * as wire from './messages';

/** Two events sell packs whose contents the player chooses. They differ only in these values. */
export const GOD_HERO_BIG_GIFT = {
  activity: OPERATE_ACTIVITY_TYPE.GOD_HERO_BIG_GIFT,
  goods: rechargeType.GOD_HERO_BIG_GIFT,
  panel: 'GodHeroBigGiftSelectAwardPanel',
  openPanel: EventName.OPEN_GOD_HERO_BIG_GIFT_SELECT_PANEL,
  save: EventName.REQUEST_GOD_HERO_BIG_GIFT_SELECT_AWARD,
  Config: wire.M_AA_GODHERO_CUSTOM_CFG,
  Info: wire.M_AA_GODHERO_CUSTOM_INFO,
  Select: wire.C_AA_GODHERO_CUSTOM_SELECT,
  Selected: wire.M_AA_GODHERO_CUSTOM_SELECT,
  Award: wire.M_AA_GODHERO_CUSTOM_AWARD,
} as const;

export const SPECIAL_NEW_YEAR = {
  activity: OPERATE_ACTIVITY_TYPE.SPECIAL_NEW_YEAR,
  goods: rechargeType.NEW_YEAR_CUSTOM,
  panel: 'SpecialSelectAwardPanel',
  openPanel: EventName.OPEN_CUSTOM_SELECT_PANEL,
  save: EventName.REQUEST_NEWYEAR_CUSTOM_SELECT_AWARD,
  Config: wire.M_AA_NEWYEAR_CUSTOM_CFG,
  Info: wire.M_AA_NEWYEAR_CUSTOM_INFO,
  Select: wire.C_AA_NEWYEAR_CUSTOM_SELECT,
  Selected: wire.M_AA_NEWYEAR_CUSTOM_SELECT,
  Award: wire.M_AA_NEWYEAR_CUSTOM_AWARD,
} as const;

/**
 * Code that takes this union can read only keys that both objects have, so a key added to one has
 * to be added to the other.
 */
export type CustomPackKind = typeof GOD_HERO_BIG_GIFT | typeof SPECIAL_NEW_YEAR;

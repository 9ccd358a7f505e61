import { EventName, type Signal } from '#core/bus/EventName';
import { CampaignType } from '#core/const/CampaignType';
import type { CommandClass } from '#core/wire/BaseCmd';
import type { MessageClass } from '#core/wire/BaseMsg';
import { rechargeType } from '../recharge/rechargeType';
import * as wire from './messages';
import * as records from './records';

/** What differs between the discount offers. */
export interface Offer {
  /** The `CampaignType` of the offer. It identifies its entry in a hall, and its red dot. */
  readonly entry: number;
  /** The `rechargeType` of the packs' goods. */
  readonly goods: number;
  /** The class for a pack. */
  readonly Vo: new (
    record: wire.DiscountMsgVo,
  ) => records.DiscountVo;
  /** The class for the row that says how a pack is presented. */
  readonly ConfigVo?: new () => records.DiscountConfigVo;
  readonly List: MessageClass<wire.DiscountListMsg>;
  readonly Update: MessageClass<wire.DiscountUpdateMsg>;
  /**
   * The field by which `Update` identifies the pack. If it is the index, the update may also change the good that buys
   * the pack.
   */
  readonly key: 'index' | 'itemId';
  /** The event after the server has sent other packs. */
  readonly listChanged: Signal;
  /** The event after a pack was bought. */
  readonly packChanged: Signal;
  /** True if the client has to show the bought items, as the server doesn't. */
  readonly showsAwards?: boolean;
  /** The pack that the player can claim for free in each period. */
  readonly free?: FreePack;
}

interface FreePack {
  readonly request: Signal;
  readonly Claim: CommandClass;
  readonly Claimed: MessageClass<wire.FreePackMsg>;
  /** The id of the text that confirms the claim. */
  readonly textId: number;
}

export const NEW_PLAYER: Offer = {
  entry: CampaignType.NEW_PLAYER_DISCOUNT,
  goods: rechargeType.NEW_PLAYER_DISCOUNT,
  Vo: records.NewPlayerDiscountVo,
  ConfigVo: records.NewPlayerDiscountConfigVo,
  List: wire.M_NEW_PLAYER_DISCOUNT_LIST,
  Update: wire.M_NEW_PLAYER_DISCOUNT_UPDATE,
  key: 'itemId',
  listChanged: EventName.NEW_PLAYER_DISCOUNT_LIST_UPDATE,
  packChanged: EventName.NEW_PLAYER_DISCOUNT_UPDATE,
  showsAwards: true,
  free: {
    request: EventName.REQUEST_DAILY_FREE_AWARD,
    Claim: wire.C_NEWPLAYER_DISCOUNT_DRAW_FREE,
    Claimed: wire.M_NEWPLAYER_DISCOUNT_DRAW_FREE,
    textId: 1000721,
  },
};

export const WEEKLY: Offer = {
  entry: CampaignType.WEEK_DISCOUNT,
  goods: rechargeType.WEEKLY_DISCOUNT,
  Vo: records.WeeklyDiscountVo,
  ConfigVo: records.WeeklyDiscountConfigVo,
  List: wire.M_WEEKLY_DISCOUNT_LIST,
  Update: wire.M_WEEKLY_DISCOUNT_UPDATE,
  key: 'itemId',
  listChanged: EventName.WEEKLY_DISCOUNT_LIST_UPDATE,
  packChanged: EventName.WEEKLY_DISCOUNT_UPDATE,
  showsAwards: true,
  free: {
    request: EventName.REQUEST_WEEK_FREE_AWARD,
    Claim: wire.C_WEEKLY_DISCOUNT_DRAW_FREE,
    Claimed: wire.M_WEEKLY_DISCOUNT_DRAW_FREE,
    textId: 1000722,
  },
};

export const MONTHLY: Offer = {
  entry: CampaignType.MONTHLY_LIMIT,
  goods: rechargeType.MONTHLY_LIMIT,
  Vo: records.MonthlyLimitVo,
  List: wire.M_MONTHLY_DISCOUNT_LIST,
  Update: wire.M_MONTHLY_DISCOUNT_LIST_UPDATE,
  key: 'index',
  listChanged: EventName.MONTHLY_LIMIT_UPDATE,
  packChanged: EventName.MONTHLY_LIMIT_UPDATE,
  free: {
    request: EventName.REQUEST_MONTH_FREE_AWARD,
    Claim: wire.C_MONTHLY_DISCOUNT_DRAW_FREE,
    Claimed: wire.M_MONTHLY_DISCOUNT_DRAW_FREE,
    textId: 1000720,
  },
};

export const NEW_SERVER: Offer = {
  entry: CampaignType.NEW_SERVER_DISCOUNT,
  goods: rechargeType.NEW_SERVER_DISCOUNT,
  Vo: records.NewServerDiscountVo,
  List: wire.M_NEW_SERVER_DISCOUNT_LIST,
  Update: wire.M_NEW_SERVER_DISCOUNT_UPDATE,
  key: 'index',
  listChanged: EventName.UPDATE_NEW_SERVER_DISCOUNT_VIEW,
  packChanged: EventName.UPDATE_NEW_SERVER_DISCOUNT_VIEW,
};

export const DAILY: Offer = {
  entry: CampaignType.DAY_DISCOUNT,
  goods: rechargeType.DAY_DISCOUNT,
  Vo: records.DayDiscountVo,
  ConfigVo: records.DayDiscountConfigVo,
  List: wire.M_DAY_DISCOUNT_LIST,
  Update: wire.M_DAY_DISCOUNT_UPDATE,
  key: 'itemId',
  listChanged: EventName.DAY_DISCOUNT_LIST_UPDATE,
  packChanged: EventName.DAY_DISCOUNT_UPDATE,
  showsAwards: true,
};

import { EventName, type Signal } from '#core/bus/EventName';
import { CampaignType } from '#core/const/CampaignType';
import type { CommandClass } from '#core/wire/BaseCmd';
import type { MessageClass } from '#core/wire/BaseMsg';
import { rechargeType } from '../recharge/rechargeType';
import * as wire from './messages';
import * as records from './records';

/** What tells one discount offer from the others. */
export interface Offer {
  /** One of `CampaignType`: its place in a hall, and the key of its red dot. */
  readonly entry: number;
  /** One of `rechargeType`. */
  readonly goods: number;
  /** The record of a pack. */
  readonly Vo: new (
    record: wire.DiscountMsgVo,
  ) => records.DiscountVo;
  /** The record of how one is advertised. */
  readonly ConfigVo?: new () => records.DiscountConfigVo;
  readonly List: MessageClass<wire.DiscountListMsg>;
  readonly Update: MessageClass<wire.DiscountUpdateMsg>;
  /** What the news of a purchase names its pack by. With the index, another good may buy it from then on. */
  readonly key: 'index' | 'itemId';
  /** The packs are others than before. */
  readonly listChanged: Signal;
  /** One of them was bought. */
  readonly packChanged: Signal;
  /** The server leaves it to the client to show what was bought. */
  readonly showsAwards?: boolean;
  /** The pack that the player gets for nothing in each period. */
  readonly free?: FreePack;
}

interface FreePack {
  readonly request: Signal;
  readonly Claim: CommandClass;
  readonly Claimed: MessageClass<wire.FreePackMsg>;
  /** Says that it has been claimed. */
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

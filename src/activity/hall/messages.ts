import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

/** An activity that is running. */
export class CampaignHallMsgVo extends BaseMsg {
  /** The id of its row in the table `campaignHall`. */
  id = new Int16();
  /**
   * 0: the entry runs from `startOPenSeverDay` to `endOPenSeverDay`, counted from the server's opening. Other values:
   * it runs between the two times.
   */
  timeType = new Int16();
  /** For a contest, the `type` of its prizes in `M_CAMPAIGN_TIME_RANK_PRIZE_CFG`. */
  serverType = new Int16();
  /** One of `HallType`. */
  hallType = new Int16();
  startOPenSeverDay = new Int16();
  endOPenSeverDay = new Int16();
  startTime = 0;
  endTime = 0;
  isInHall = new Int8();
  /** The lowest is listed first. */
  sortID = new Int8();
  /** For a contest, the `subType` of its prizes. */
  subType = new Int16();
}

export class C_CAMPAIGN_HALL_INFO extends SteadyCmd {
  static readonly CMD = 44300;
}

export class M_CAMPAIGN_HALL_DATA extends BaseMsg {
  static readonly MSG = 44300;
  openServerTime = 0;
  mergeServerTime = 0;
  campaignArr = [new CampaignHallMsgVo()];
}

export class M_CAMPAIGN_HALL_UPDATE extends BaseMsg {
  static readonly MSG = 44301;
  campaignHallVo = new CampaignHallMsgVo();
  /** 2 if the activity has ended. */
  status = new Int8();
}

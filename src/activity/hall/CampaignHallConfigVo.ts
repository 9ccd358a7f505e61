/** A row of the table `campaignHall`. */
export class CampaignHallConfigVo {
  id = 0;
  /** The `CampaignType` of its page; 0 where that is its id. */
  skinType = 0;
  name = '';
  desc = '';
  icon = '';
  /** 1: its page shows no countdown. */
  openFlag = 0;
}

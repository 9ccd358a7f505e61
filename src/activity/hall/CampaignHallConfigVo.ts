/** A row of the table `campaignHall`. */
export class CampaignHallConfigVo {
  id = 0;
  /** The `CampaignType` of the entry's page; 0 if that equals the id. */
  skinType = 0;
  name = '';
  desc = '';
  icon = '';
  /** 1 if the page shows no countdown. */
  openFlag = 0;
}

import { HallType } from '#core/const/HallType';
import { CampaignHallManager } from './CampaignHallManager';
import { wholeSecond } from './CampaignHallVo';

/** What the halls ask of the events in them. */
export const hallQuestions = {
  /**
   * The seconds that finding the dragon has left; at 0 the celebration stays shut. Until it comes, whatever else is in
   * that hall keeps it open. @awaits event contests
   */
  findDragonLeft: (): number =>
    CampaignHallManager.getInstance().getCampaignHallVoTime(HallType.KINGDOM_CELEBRATION) - wholeSecond(),
  /** When each of the season's five activities ends, in the server's seconds. @awaits event contests */
  seasonEnds: (): readonly number[] => [],
};

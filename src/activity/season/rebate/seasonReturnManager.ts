import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type {
  M_SEASON_FEEDBACK_CFG,
  M_SEASON_FEEDBACK_INFO,
  M_SEASON_FEEDBACK_MY_INFO,
  SeasonReturnInfoVo,
} from '../messages';

/** The gold that comes back for the season's packs, up to an allowance. */
export class seasonReturnManager extends Manager {
  private maxGold = 0;
  private useGold = 0;
  private info: SeasonReturnInfoVo | null = null;

  onSeasonReturnCfgHandler({ maxGold }: M_SEASON_FEEDBACK_CFG): void {
    this.maxGold = maxGold;
    GameDispatcher.send(EventName.UPDATE_SEASON_RETURN_VIEW);
  }

  onBaseInfoHandler(info: M_SEASON_FEEDBACK_INFO): void {
    this.info = info;
  }

  onMyInfoHandler({ useGold }: M_SEASON_FEEDBACK_MY_INFO): void {
    this.useGold = useGold;
    GameDispatcher.send(EventName.UPDATE_SEASON_RETURN_VIEW);
  }

  /** A smaller allowance than before may lie below what has been used. */
  surplusReturn(): number {
    return Math.max(0, this.maxGold - this.useGold);
  }

  getEndTime(): number {
    return this.info?.endTime ?? 0;
  }
}

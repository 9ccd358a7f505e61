import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type {
  M_SEASON_FEEDBACK_CFG,
  M_SEASON_FEEDBACK_INFO,
  M_SEASON_FEEDBACK_MY_INFO,
  SeasonReturnInfoVo,
} from '../messages';

/** Pays back the gold that the player spends on the season's packs, up to a maximum. */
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

  /** The maximum may have been lowered below the gold that is already paid back. */
  surplusReturn(): number {
    return Math.max(0, this.maxGold - this.useGold);
  }

  getEndTime(): number {
    return this.info?.endTime ?? 0;
  }
}

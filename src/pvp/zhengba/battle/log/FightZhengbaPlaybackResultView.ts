/*
 * Fills the shared result view after a replay with both sides and the winner of the manager's
 * stored log entry, or passes null if there is none.
 */
import { PlaybackResultView } from '../../../shared/PlaybackResultView';
import { ZhengbaCityBattleManager } from '../ZhengbaCityBattleManager';
import { facesOf } from './faces';

const SERVER_NUMBERS = 10000;

export class FightZhengbaPlaybackResultView extends PlaybackResultView {
  showPanel(): this {
    const log = ZhengbaCityBattleManager.getInstance().fightZhengbaPlaybackResultVo?.battleLogInfo;
    return this.showDuel(log ? { ...facesOf(log, SERVER_NUMBERS), hasAttackerWon: log.winSide === 0 } : null);
  }
}

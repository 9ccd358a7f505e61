/*
 * Lists the player's past challenges in the shared log window. The window asks for the logs and
 * marks them as read through events to the controller, which stores the answer in TotalWarManager
 * and reports it with the update event. Each row offers a replay and a look at the other player.
 */
import { EventName } from '#core/bus/EventName';
import { isOwnId } from '../../shared/Combatant';
import { type LogLine, PvpLogRow } from '../../shared/PvpLogRow';
import { PvpLogWindow } from '../../shared/PvpLogWindow';
import { type TotalWarLogVo, TotalWarPlayerInfoShowType } from '../data/records';
import { totalWar } from '../data/TotalWarManager';

class TotalWarLogItem extends PvpLogRow<TotalWarLogVo> {
  protected describe({ time, isSuccess, attackPlayer, defencePlayer, logId }: TotalWarLogVo): LogLine {
    const isAttacker = isOwnId(attackPlayer.playerInfo.playerId);
    // Puts the player's own side first whether he attacked or defended. If he isn't the attacker,
    // he is taken for the defender.
    const [own, { playerInfo: other }] = isAttacker ? [attackPlayer, defencePlayer] : [defencePlayer, attackPlayer];
    // Has no `data` field, so the controller opens the card by id and asks the server for the
    // details.
    const card = { playerId: other.playerId, type: TotalWarPlayerInfoShowType.CHALLENGE_STAGE };
    return {
      time,
      isAttacker,
      isSuccess,
      own,
      other: other.face,
      replay: () => this.appDispatcher(EventName.SEND_TOTAL_WAR_PLAYBACK, logId),
      look: () => this.appDispatcher(EventName.OPEN_TOTAL_WAR_PLAYER_INFO_PANEL, card),
    };
  }
}

export class TotalWarLogPanel extends PvpLogWindow {
  constructor() {
    super(TotalWarLogItem, EventName.TOTAL_WAR_FIGHT_LOG_UPDATE);
  }

  protected askForLogs(): void {
    this.appDispatcher(EventName.SEND_TOTAL_WAR_LOG);
  }

  protected markRead(): void {
    this.appDispatcher(EventName.SEND_TOTAL_WAR_LOG_TIME);
  }

  protected logs(): readonly TotalWarLogVo[] {
    return totalWar().battleLogs;
  }
}

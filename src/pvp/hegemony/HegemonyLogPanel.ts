/*
 * Lists past battles as seen from the player's side, with callbacks for a replay, a look at the
 * opponent and a revenge. The panel supplies the shared log window with the request for entries,
 * the stored entries and the notice that they were read.
 */
import { EventName } from '#core/bus/EventName';
import { isOwnId } from '../shared/Combatant';
import { mayChallenge } from '../shared/challengePrice';
import { type LogLine, PvpLogRow } from '../shared/PvpLogRow';
import { PvpLogWindow } from '../shared/PvpLogWindow';
import { hegemony } from './HegemonyManager';
import { type HegemonyBattleLogVo, shown } from './records';

class HegemonyLogItemView extends PvpLogRow<HegemonyBattleLogVo> {
  protected describe({ time, isSuccess, attackPlayer, defencePlayer, canAttack, logId }: HegemonyBattleLogVo): LogLine {
    const isAttacker = isOwnId(attackPlayer.playerId);
    // The player's record comes first whichever side he was on. If he defended, `defencePlayer`
    // becomes `own` and `attackPlayer` becomes `other`.
    const [own, other] = isAttacker ? [attackPlayer, defencePlayer] : [defencePlayer, attackPlayer];
    const { playerId } = other;
    const { leftCount, costArenaCoin: coins } = hegemony();
    const fight = () => {
      if (!mayChallenge(hegemony().leftCount, coins)) return;
      // This only asks for the opponent's data. `isBattle` makes the controller remember the
      // revenge and open the battle window when the data arrives.
      this.appDispatcher(EventName.SEND_HEGEMONY_PLAYER_INFO_CMD, { playerId, logId, isBattle: true });
    };
    return {
      time,
      isAttacker,
      isSuccess,
      own,
      other: shown(other),
      replay: () => this.appDispatcher(EventName.REQUEST_HEGEMONY_FIGHT_REPLAY, logId),
      look: () => this.appDispatcher(EventName.OPEN_HEGEMONY_PLAYER_INFO_PANEL, playerId),
      revenge: canAttack ? { leftCount, coins, fight } : undefined,
    };
  }
}

export class HegemonyLogPanel extends PvpLogWindow {
  constructor() {
    super(HegemonyLogItemView, EventName.HEGEMONY_FIGHT_LOG_UPDATE);
  }

  protected askForLogs(): void {
    this.appDispatcher(EventName.SEND_HEGEMONY_LOG_CMD);
  }

  protected markRead(): void {
    this.appDispatcher(EventName.SEND_HEGEMONY_LOG_TIME_CMD);
  }

  protected logs(): readonly HegemonyBattleLogVo[] {
    return hegemony().battleLogs;
  }
}

/*
 * Fits a general log window to the team fights: it names the row class, the event that announces
 * new logs and the two requests to the server. The rows come from the manager's stored list.
 */
import { EventName } from '#core/bus/EventName';
import { type LogLine, PvpLogRow } from '../shared/PvpLogRow';
import { PvpLogWindow } from '../shared/PvpLogWindow';
import type { TeamPKLogVo } from './records';
import { teamPKServer } from './TeamPKController';
import { teamPK } from './TeamPKManager';

class TeamPKLogItem extends PvpLogRow<TeamPKLogVo> {
  protected describe({ time, isSuccess, attackPlayer, defencePlayer, logId }: TeamPKLogVo): LogLine {
    // A record whose attacker isn't the player's present team is shown as a defence, also while he
    // has no team.
    const isAttacker = attackPlayer.teamId === teamPK().myTeamInfo?.teamId;
    const [own, other] = isAttacker ? [attackPlayer, defencePlayer] : [defencePlayer, attackPlayer];
    return { time, isAttacker, isSuccess, own, other, replay: () => teamPKServer().sendPlaybackCmd(logId) };
  }
}

export class TeamPKLogPanel extends PvpLogWindow {
  constructor() {
    super(TeamPKLogItem, EventName.TEAM_PK_FIGHT_LOG_UPDATE);
  }

  protected askForLogs(): void {
    teamPKServer().sendLogCmd();
  }

  protected markRead(): void {
    teamPKServer().sendLogTimeCmd();
  }

  protected logs(): readonly TeamPKLogVo[] {
    return teamPK().battleLogs;
  }
}

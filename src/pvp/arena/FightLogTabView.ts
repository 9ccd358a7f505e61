/*
 * Lists the player's past arena battles and offers a replay, a look at the other player and, where
 * the entry permits it, a revenge. Each row turns its taps into events for ArenaController.
 * Opening the page draws the known log, then requests a new one, which arrives through
 * ARENA_FIGHT_LOG_UPDATE.
 */
import { pageList, ROW_WIDTH } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { isOwnId } from '../shared/Combatant';
import { mayChallenge } from '../shared/challengePrice';
import { type LogLine, PvpLogRow } from '../shared/PvpLogRow';
import { showLog } from '../shared/PvpLogWindow';
import { ArenaManager } from './ArenaManager';
import { ArenaPage } from './ArenaPage';
import { rankLine, scoreLine } from './lines';
import { type ArenaBattleLogVo, InfoPurpose } from './records';

const arena = () => ArenaManager.getInstance();

class ArenaFightLogItemView extends PvpLogRow<ArenaBattleLogVo> {
  constructor() {
    super(ROW_WIDTH);
  }

  protected describe({ time, isSuccess, attackPlayer, defencePlayer, canAttack, logId }: ArenaBattleLogVo): LogLine {
    const isAttacker = isOwnId(attackPlayer.playerId);
    // The player may be on either side of an entry. If he was attacked, the pair is swapped, so
    // that other is the one to look at or to challenge.
    const [own, other] = isAttacker ? [attackPlayer, defencePlayer] : [defencePlayer, attackPlayer];
    const ask = (type: number) =>
      this.appDispatcher(EventName.SEND_ARENA_PLAYER_INFO_CMD, { type, playerId: other.playerId, logId });
    // The price comes first, so nobody is asked for when no challenge is possible. The controller
    // then fetches the opponent's present record and opens the team panel with this logId.
    const fight = () => mayChallenge(arena().arenaVo?.leftCount) && ask(InfoPurpose.CHALLENGE);
    return {
      time,
      isAttacker,
      isSuccess,
      own,
      other,
      replay: () => this.appDispatcher(EventName.REQUEST_ARENA_FIGHT_REPLAY, logId),
      look: () => ask(InfoPurpose.LOOK),
      revenge: canAttack ? { leftCount: arena().arenaVo?.leftCount, fight } : undefined,
    };
  }
}

export class FightLogTabView extends ArenaPage {
  gTxtRank: Label;
  gTxtScore: Label;
  private gList: LumScroller;

  constructor() {
    super('skins.logTabView');
  }

  protected override configUI(): void {
    this.gList = this.addChild(pageList(ArenaFightLogItemView, 312, 1052));
  }

  override active(): void {
    super.active();
    this.listen(arena(), EventName.ARENA_FIGHT_LOG_UPDATE, this.updateView);
    // The same answer that changes rank and score also brings the number of challenges that the
    // revenge buttons show.
    this.listen(arena(), EventName.ARENA_MSG_VO_UPDATE, this.updateView);
    this.gList.scrollV = 0;
    this.updateView();
    this.appDispatcher(EventName.SEND_ARENA_LOG_CMD);
  }

  private updateView(): void {
    const { arenaVo, battleLogs } = arena();
    // Stays empty until the arena's data is there, so no rank of 0 appears.
    this.gTxtRank.htmlText = arenaVo ? rankLine(arenaVo.myRank) : '';
    this.gTxtScore.htmlText = arenaVo ? scoreLine(arenaVo.myScore) : '';
    showLog(this.gList, battleLogs);
  }
}

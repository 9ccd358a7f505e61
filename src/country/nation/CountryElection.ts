import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { CountryParam, VoteResult } from './constants';
import type * as wire from './messages';
import type { VotePlayerListVo } from './records';

const self = () => RoleManager.selfPlayerVo;

/** The election of the king. */
export class CountryElection {
  votePlayerlist: readonly VotePlayerListVo[] = [];
  /** The start of the current or last election; 0 if there was none. */
  voteStartTime = 0;
  /** By the candidates' ids. 1 means that the player has voted for him. */
  voteState = new Map<string, number>();

  recVoteInfoData({ startTime, votePlayerList }: wire.M_VOTE_INFO): void {
    this.voteStartTime = startTime;
    this.votePlayerlist = votePlayerList.map((candidate) => ({
      ...candidate,
      playerId: candidate.playerId.toString(),
    }));
    this.voteState = new Map(this.votePlayerlist.map(({ playerId }) => [playerId, 0]));
    this.tellVote();
  }

  tellVote(): void {
    GameDispatcher.send(EventName.UPDATE_VOTE_VIEW);
    GameDispatcher.send(EventName.MAINUI_COUNTRY_RED_ICON);
  }

  recVoteResultData({ msgCode, playerId }: wire.M_VOTE_RESULT): void {
    if (msgCode !== VoteResult.DONE) return;
    this.voteState.set(playerId.toString(), 1);
    GameDispatcher.send(EventName.UPDATE_VOTE_VIEW);
  }

  /** An election lasts one day. */
  get isVoteOpen(): boolean {
    const passed = GameManager.getInstance().clientTime - this.voteStartTime;
    return this.voteStartTime > 0 && passed >= 0 && passed < TimeUtil.DAY_SECOND;
  }

  /** Whether the player could vote now. */
  getHasInVote(): boolean {
    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    return this.isVoteOpen && self().campVoteCoin > 0 && mainCityLevel >= param(CountryParam.VOTE_LEVEL);
  }
}

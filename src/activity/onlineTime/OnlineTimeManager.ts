import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { ClaimState, claimStateOf } from '../shared/ClaimState';
import {
  type M_ACTIVITY_ONLINE_AWARD_INFO_NEW,
  type M_ONLINE_REWARD_LIST,
  OnlineAwardState,
  type OnlineRewardMsgVo,
} from './messages';

const TEXT_GOAL = 7608050;

/**
 * Awards for the time that the player is online: a single one that counts down on the campaign's map, and a list for
 * the whole day.
 */
export class OnlineTimeManager extends Manager {
  onlineAwardStates: number = OnlineAwardState.NONE_LEFT;
  onlineAwardPropId = 0;
  onlineAwardPropCount = 0;
  onlineAwardEndTime = 0;
  onlineRewardDic = new Map<number, OnlineRewardMsgVo>();
  /** The current time minus today's online time. A reward is due when its `cumulativeTime` has passed since then. */
  onlineSince = 0;

  parseAward({ state, propId, propCount, endTime }: M_ACTIVITY_ONLINE_AWARD_INFO_NEW): void {
    this.onlineAwardStates = state.value;
    this.onlineAwardPropId = propId;
    this.onlineAwardPropCount = propCount;
    this.onlineAwardEndTime = endTime;
    GameDispatcher.send(EventName.UPDATE_ONLINE_AWARD_INFO);
  }

  parseList({ onlineTime, list }: M_ONLINE_REWARD_LIST): void {
    this.onlineSince = GameManager.getInstance().clientTime - onlineTime;
    this.onlineRewardDic = new Map(list.map((reward) => [reward.receiveId.value, reward]));
    GameDispatcher.send(EventName.UPDATE_ONLINETIMETIP_ITEM);
    const countOf = (state: ClaimState) => list.filter(({ receiveState }) => receiveState.value === state).length;
    // The hall moves on after the last claim, but not when midnight takes back what the player hasn't claimed.
    const hasClaimed = countOf(ClaimState.TAKEN) > 0;
    CampaignHallManager.getInstance().setHallIconRedVisible(
      CampaignType.ONLINETIMEREWARD,
      countOf(ClaimState.READY),
      hasClaimed,
    );
  }

  stateOf(receiveId: number): ClaimState {
    return claimStateOf(this.onlineRewardDic.get(receiveId)?.receiveState.value ?? 0, [1, 2, 3]);
  }

  getRewardTipByReceiveId(receiveId: number): string {
    const seconds = this.onlineRewardDic.get(receiveId)?.cumulativeTime ?? 0;
    return LanguageUtil.getLanguage(TEXT_GOAL, Math.ceil(seconds / 60));
  }
}

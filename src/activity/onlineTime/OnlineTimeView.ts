/*
 * Lists the day's online rewards, each with its goal, its claim button and the time left. The
 * manager holds the states, and its update event makes the view hand all rewards to the list
 * again. A claim goes out as a bus event to the controller, and the list that the server sends
 * back closes the circle.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { LumScroller } from '#ui/list/LumScroller';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { ClaimState } from '../shared/ClaimState';
import type { OnlineRewardMsgVo } from './messages';
import { OnlineTimeManager } from './OnlineTimeManager';

const TEXT_CLAIM = 65301;
const TEXT_LEFT = 1000371;

const online = () => OnlineTimeManager.getInstance();

export class OnlineTimeTipItem extends ClaimRow<OnlineRewardMsgVo> {
  protected override configUI(): void {
    super.configUI();
    this.gBtnGet.textId = TEXT_CLAIM;
  }

  protected override drawRow(reward: OnlineRewardMsgVo): void {
    super.drawRow(reward);
    this.updateTime();
  }

  override active(): void {
    super.active();
    // A row can become active before it has a reward, and `updateTime` needs one.
    if (this.gItemData) this.updateTime();
  }

  protected describe({ receiveId: { value: id }, props }: OnlineRewardMsgVo): Claim {
    return {
      title: online().getRewardTipByReceiveId(id),
      awards: props,
      state: online().stateOf(id),
      // The update event comes with every new list, so the attempt also checks that this very
      // reward is taken. `id` and `props` are held from the time of drawing, so the right award is
      // announced even if the row has moved on to another reward.
      claim: () =>
        attempt(EventName.SEND_ONLINETIMEREWARD_REQ, id)
          .until(EventName.UPDATE_ONLINETIMETIP_ITEM, () => online().stateOf(id) === ClaimState.TAKEN)
          .done(() => this.tellWon(props)),
    };
  }

  /**
   * Counts down to the moment the reward falls due. If the list came at 10000 with 600 seconds
   * online, `onlineSince` is 9400, so a reward for 1800 seconds is due at 11200, 1200 seconds
   * later.
   */
  private updateTime(): void {
    const { receiveId, cumulativeTime } = this.data;
    const write = (left: number) => (left ? LanguageUtil.getLanguage(TEXT_LEFT, TimeUtil.getFormatTime(left, 2)) : '');
    // Also needed for rewards that aren't locked, as the row may still be counting down for what
    // it showed before.
    stopCountDown(this.gTxtProgress);
    if (online().stateOf(receiveId.value) === ClaimState.LOCKED)
      countDown(this.gTxtProgress, online().onlineSince + cumulativeTime, write);
  }
}

export class OnlineTimeView extends BaseHallTabView {
  private gList: LumScroller;

  constructor() {
    super(undefined, true);
    this.gList = this.addList(OnlineTimeTipItem);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_ONLINETIMETIP_ITEM, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // The map keeps the order in which the server listed the rewards.
    this.gList.updateData([...online().onlineRewardDic.values()]);
  }
}

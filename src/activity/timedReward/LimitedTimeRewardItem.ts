/*
 * Translates a goal into the `Claim` that the shared `ClaimRow` draws and acts on. The row changes
 * nothing itself when a claim is sent: the server's update passes through the manager, and the
 * page then gives the row its data again.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { followJump } from '#guide/functionOpen/followJump';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import {
  C_LIMITED_TIME_REWARD_RECEIVE,
  type LimitedTimeRewardEntryMsgVo,
  M_LIMITED_TIME_REWARD_UPDATE,
} from './messages';

const TEXT_PROGRESS = 66120;
const NO_JUMP = '0';

export class LimitedTimeRewardItem extends ClaimRow<LimitedTimeRewardEntryMsgVo> {
  protected describe(entry: LimitedTimeRewardEntryMsgVo): Claim {
    const { actId, entryId, handlerId } = entry;
    // An update can concern other goals, so only one that names this goal's `entryId` counts as
    // the answer to the claim.
    const isAnswer = ({ activityMsgVoArray }: M_LIMITED_TIME_REWARD_UPDATE) =>
      activityMsgVoArray.some(({ entryMsgVoArray }) => entryMsgVoArray.some((update) => update.entryId === entryId));
    // Handed to `followJump` so that a jump can close this window.
    const leave = () => this.appDispatcher(EventName.CLOSE_LIMITED_TIME_REWARD_PANEL);
    return {
      title: entry.desc,
      awards: entry.awardList,
      state: entry.claimState,
      progress: [entry.curValue, entry.totalValue],
      claim: () =>
        attempt(C_LIMITED_TIME_REWARD_RECEIVE, { actId: actId.value, entryId }).until(
          M_LIMITED_TIME_REWARD_UPDATE,
          isAnswer,
        ),
      go: handlerId === NO_JUMP ? undefined : () => followJump(handlerId, leave),
    };
  }

  protected override progressText(have: number, need: number): string {
    return `${LanguageUtil.getLanguage(TEXT_PROGRESS)}${MoneyUtil.formatMoney(have)}/${MoneyUtil.formatMoney(need)}`;
  }
}

/*
 * Turns one day of a payment track into a row with its title, awards, state and claim. The data
 * comes from `FirstPayManager` when the row is described. A claim goes out as an event, and the
 * row waits for the server's reply before it shows the awards.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { claimStateOf } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { FirstPayManager } from './FirstPayManager';
import { M_FIRST_PAY_GET, PayState } from './messages';

/**
 * The ids must stay consecutive, as only the first is read: day 3 gives 1020217 + 3 - 1 = 1020219.
 */
const DAY_TEXTS = [1020217, 1020218, 1020219];
const TEXT_TOMORROW = 65108;
const TEXT_LATER = 65109;
const TEXT_PAY_FIRST = 7602401;
const { activity_process: LOCKED, activity_success: READY, activity_getted: TAKEN } = PayState;

const text = LanguageUtil.getLanguage;

interface PayDay {
  /** The `AwardType`. */
  readonly type: number;
  readonly day: number;
}

/** The row for one day of a track. */
export class FirstPayItem extends ClaimRow<PayDay> {
  protected describe({ type, day }: PayDay): Claim {
    const manager = FirstPayManager.getInstance();
    const states = manager.getAwardStateListByType(type);
    const given = manager.getAwardPropListByType(type).get(day) ?? [];
    const awards = given.map(({ propid, propnum }) => ({ tid: propid, count: propnum }));
    // A day opens tomorrow only if the day before it is no longer locked. With day 1 taken and
    // days 2 and 3 locked, day 2 gets the text for tomorrow and day 3 the one for later.
    const when = states.get(day - 1) === LOCKED ? TEXT_LATER : TEXT_TOMORROW;
    return {
      title: text(DAY_TEXTS[0] + day - 1),
      awards,
      state: claimStateOf(states.get(day) ?? LOCKED, [LOCKED, READY, TAKEN]),
      lockedHint: text(manager.isReached(type) ? when : TEXT_PAY_FIRST),
      // Both the type and the day must match, so the reply to another row's claim doesn't end this
      // one.
      claim: () =>
        attempt(EventName.ACT_FRIST_OR_TOTOAL_PAY_GET_AWARD, { type, day })
          .until(M_FIRST_PAY_GET, (reply) => reply.type.value === type && reply.cusDay.value === day)
          .done(({ state }) => state.value === TAKEN && GetRewardTipsPanel.show(awards)),
    };
  }
}

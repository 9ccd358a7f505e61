import { param } from '#core/config/param';
import { attempt } from '#core/wire/Attempt';
import { offerGold } from '#hero/party/paying';
import { Message } from '#ui/message/Message';
import { LimitedTimeSummonManager } from './LimitedTimeSummonManager';
import { C_LIMITED_TIME_SUMMON_HERO, M_LMITED_TIME_SUMMON_HERO_RETURN, TimedSummonParam } from './messages';

const TEXT_BUY_TICKETS = 50120;
const TEXT_LIMIT_REACHED = 1000813;

export function sendSummon(times: number): void {
  attempt(C_LIMITED_TIME_SUMMON_HERO, { times }).until(M_LMITED_TIME_SUMMON_HERO_RETURN);
}

/**
 * Summons for tickets. If some are missing, the player can pay gold instead. `kind` is the `NoAlertType` of that
 * question.
 */
export function summonForTickets(times: number, kind: number): void {
  const { tickets, leftTimes } = LimitedTimeSummonManager.getInstance();
  const missing = times - tickets;
  if (missing <= 0) {
    sendSummon(times);
    return;
  }
  const each = param(times === 1 ? TimedSummonParam.GOLD_FOR_ONE : TimedSummonParam.GOLD_FOR_EACH_OF_TEN);
  offerGold({ tid: param(TimedSummonParam.TICKET), missing, each }, kind, TEXT_BUY_TICKETS, () => {
    if (missing <= leftTimes) sendSummon(times);
    else Message.say(TEXT_LIMIT_REACHED);
  });
}

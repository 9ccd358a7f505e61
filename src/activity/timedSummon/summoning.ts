/*
 * Sends summons to the server, with or without a check of the tickets. sendSummon goes out at once
 * and also serves the free summon, while summonForTickets first makes sure that the tickets
 * suffice or that the player agrees to pay gold.
 */
import { param } from '#core/config/param';
import { NoAlertType } from '#core/const/NoAlertType';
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

/** Summons for tickets. If some are missing, the player is asked whether he wants to pay gold instead. */
export function summonForTickets(times: number): void {
  const { tickets, leftTimes } = LimitedTimeSummonManager.getInstance();
  // Gold has to cover just this gap: with 7 tickets, ten summons lack 3.
  const missing = times - tickets;
  if (missing <= 0) {
    sendSummon(times);
    return;
  }
  const isSingle = times === 1;
  const kind = isSingle ? NoAlertType.SUMMON_WISDOM_1_TIMES : NoAlertType.SUMMON_WISDOM_10_TIMES;
  const each = param(isSingle ? TimedSummonParam.GOLD_FOR_ONE : TimedSummonParam.GOLD_FOR_EACH_OF_TEN);
  offerGold({ tid: param(TimedSummonParam.TICKET), missing, each }, kind, TEXT_BUY_TICKETS, () => {
    // The limit matters once the player accepts the offer. A gap equal to leftTimes still passes,
    // but 10 missing tickets with 9 left bring up the notice and send nothing.
    if (missing <= leftTimes) sendSummon(times);
    else Message.say(TEXT_LIMIT_REACHED);
  });
}

/*
 * Lets the player issue a call to arms and look one up, and marks running calls on the map.
 * Countrymen among the rivals issue calls as well, by way of the same `issueCall`, so both kinds
 * are stored and shown alike.
 */
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_NO_CALLS } from '#country/call/texts';
import { CountryParam } from '#country/nation/constants';
import {
  C_COUNTRY_OFFICE_CALL,
  C_COUNTRY_OFFICE_CALL_BACK,
  M_COUNTRY_OFFICE_CALL_BACK_UPDATE,
} from '#country/nation/messages';
import { charge } from '../bag/items';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { onRivalAct } from '../rivals';
import { HOUR } from '../time';
import { addToTiles, homeOf, isUnlocked, playersCities } from '../warmap/tiles';
import { ANSWERS, Calls, callById, issueCall } from './calls';
import { membersOf, playerAsMember } from './Nation';
import { hasRight, useRight } from './offices';

const LEVEL_FOR_ALLIES = 5;

export default function calls(game: Game): void {
  function allyCalls(): void {
    const cities = playersCities(game).filter((city) => isUnlocked(game, city));
    // Goes through the members in their order and takes the first who has a city in an unlocked
    // area. Without one, no call is issued.
    const [city] = membersOf(game).flatMap(({ id }) => cities.filter(({ owner }) => owner?.id === id));
    if (city?.owner) issueCall(game, city.owner, city, LEVEL_FOR_ALLIES);
  }

  onRivalAct(game, 'call', HOUR / 4, allyCalls);
  game.onGm(
    { module: '国家', desc: '同袍发起召唤（位置见国家日志）', cmd: 'ally call', example: 'ally call' },
    allyCalls,
  );

  addToTiles(game, ({ x, y, owner }) => {
    // One caller can have called several times from the same place, so the latest call counts. The
    // owner is compared too, in case the city there now belongs to somebody else.
    const call = owner && game.state(Calls).all.findLast((at) => at.x === x && at.y === y && at.caller.id === owner.id);
    return call && call.endTime > game.now() ? { campCallId: call.id, campCallEndTime: call.endTime } : undefined;
  });

  game.on(C_COUNTRY_OFFICE_CALL, ({ needPlayerLv }) => {
    // The right to call is only tested here and used after the payment, so a call that cannot be
    // paid for does not use it up. Gold is charged only if no free call is available.
    need(hasRight(game, 'call'), TEXT_NO_CALLS);
    if (!useRight(game, 'free_call'))
      charge(game, [{ tid: MoneyId.GOLD_COIN, count: parameter(CountryParam.CALL_GOLD) }]);
    useRight(game, 'call');
    issueCall(game, playerAsMember(game), homeOf(game), needPlayerLv.value);
  });

  game.on(C_COUNTRY_OFFICE_CALL_BACK, ({ callId }) => {
    // A call that is over can still be found; the client sees that from `endTime` and `leftTimes`.
    const { id, caller, x, y, leftTimes, endTime, needPlayerLv } = need(callById(game, callId.value), Refused.GONE);
    game.send(M_COUNTRY_OFFICE_CALL_BACK_UPDATE, {
      callId: id,
      playerId: caller.id,
      playerName: caller.name,
      posX: x,
      posY: y,
      leftTimes,
      totalTimes: ANSWERS,
      endTime,
      needPlayerLv,
    });
  });
}

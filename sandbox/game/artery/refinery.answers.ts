/*
 * Turns hero experience into elite items over time. The player loads experience once, `refineNext`
 * schedules one conversion after another until none is left, and the finished items wait in
 * `refinery` until they are drawn or the work is broken off. A `nextTime` other than 0 marks work
 * in progress.
 */
import { MoneyId } from '#core/money/MoneyId';
import {
  C_DRAGON_ARTERY_ELITE_ADD_HERO_EXP,
  C_DRAGON_ARTERY_ELITE_BREAK,
  C_DRAGON_ARTERY_ELITE_DRAW,
  M_DRAGON_ARTERY_ELITE_INFO,
  M_DRAGON_ARTERY_PROTO_RETURN,
} from '#hero/artery/messages';
import { ELITE } from '#hero/artery/records';
import { addItems, charge } from '../bag/items';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { Artery, STEPUPS } from './Artery';

export default function refinery(game: Game): void {
  const state = () => game.state(Artery);
  const terms = () => need(STEPUPS[state().increaseLvl]);
  const tell = () => game.send(M_DRAGON_ARTERY_ELITE_INFO, state().refinery);

  const refineNext = () => {
    const { refinery } = state();
    // The terms are read anew for each round, so an increase of the artery counts from the next
    // round on.
    refinery.nextTime = refinery.heroExp ? game.now() + terms().convert_speed : 0;
    tell();
    if (!refinery.nextTime) return;
    state().stopRefining = game.at(refinery.nextTime, () => {
      // The cost may have grown since the loading: with 100 left and a cost of 150, the rest
      // becomes 0 and still makes an item.
      refinery.heroExp = Math.max(0, refinery.heroExp - terms().convert_cost);
      refinery.eliteNum++;
      refineNext();
    });
  };
  const handOut = (protoId: number, heroExp: number) => {
    const { refinery } = state();
    addItems(game, [
      { tid: MoneyId.GENERALS_EXP, count: heroExp },
      { tid: ELITE, count: refinery.eliteNum },
    ]);
    game.send(M_DRAGON_ARTERY_PROTO_RETURN, { protoId });
    refinery.eliteNum = 0;
    refinery.heroExp -= heroExp;
    tell();
  };

  game.onEnter(tell);

  game.on(C_DRAGON_ARTERY_ELITE_ADD_HERO_EXP, ({ exp }) => {
    const count = exp / terms().convert_cost;
    need(!state().refinery.nextTime, Refused.BUSY);
    need(Number.isInteger(count) && count > 0 && count <= terms().convert_max_num);
    charge(game, [{ tid: MoneyId.GENERALS_EXP, count: exp }]);
    state().refinery.heroExp = exp;
    refineNext();
  });

  game.on(C_DRAGON_ARTERY_ELITE_DRAW, () => {
    need(state().refinery.eliteNum, Refused.TOO_EARLY);
    handOut(C_DRAGON_ARTERY_ELITE_DRAW.CMD, 0);
  });

  game.on(C_DRAGON_ARTERY_ELITE_BREAK, () => {
    const { refinery, stopRefining } = state();
    need(refinery.nextTime);
    stopRefining();
    // This has to be 0 before `handOut` tells the client, and the next loading is refused as busy
    // otherwise.
    refinery.nextTime = 0;
    handOut(C_DRAGON_ARTERY_ELITE_BREAK.CMD, refinery.heroExp);
  });
}

/*
 * Runs a recurring event that rewards the player for the number of his camp summons. The count
 * isn't stored here: calls reads it from the recorded deeds, Tiers compares it with STAGES, and
 * state joins both for the client. The client gets the stages and the state through tell, then a
 * new state after a camp summon during the event and after a claim.
 */
import {
  C_CALL_GIFT_GET,
  M_CALL_GIFT_CFG,
  M_CALL_GIFT_GET,
  M_CALL_GIFT_INFO,
  M_CALL_GIFT_UPDATE,
} from '#activity/callGift/messages';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { campToken } from '#content/features/heroParty/tokens';
import { MoneyId } from '#core/money/MoneyId';
import { HeroCamp } from '#hero/config/configs';
import { campOfSummon, SUMMON_CAMPS } from '#hero/party/summons';
import { countDeeds, onDeed } from '../deeds';
import { operateEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { sum } from '../sum';

const PER_CYCLE = 4;
/**
 * The fifth stage, with i = 4, needs 20 summons and opens cycle 2. It gives 250 gold coins, 3
 * tokens of the first camp, as i % 4 is 0 again, and 100 jade.
 */
const STAGES = [1, 3, 6, 10, 20, 30, 40, 50].map((need, i) => ({
  id: i + 1,
  need,
  cycle: Math.floor(i / PER_CYCLE) + 1,
  awards: [
    { tid: MoneyId.GOLD_COIN, count: 50 * (i + 1) },
    {
      tid: campToken([HeroCamp.WEI, HeroCamp.SHU, HeroCamp.WU, HeroCamp.QUN][i % PER_CYCLE]),
      count: 1 + Math.floor(i / 2),
    },
    { tid: MoneyId.EXCHANGE_JADE, count: 20 * (i + 1) },
  ],
}));

export default function callGift(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.CALL_GIFT,
    days: [1, 7],
    every: 14,
    tell() {
      const cfgList = STAGES.map(({ id, need, cycle, awards }) => {
        const desc = `累计阵营招募<font color='#ffd94a'>${need}</font>次`;
        return { id, needNum: need, desc, awardList: awards, cycle };
      });
      game.send(M_CALL_GIFT_CFG, { cfgList });
      // The constant state is declared further down, so tell mustn't run before callGift has got
      // past that line.
      game.send(M_CALL_GIFT_INFO, state());
    },
  });
  // Deeds from before the start of the current run don't count, so a new run begins at 0.
  const calls = (): number =>
    sum(SUMMON_CAMPS, ({ type }) => countDeeds(game, 'summon', { of: type, since: event.run?.start }));
  const tiers = new Tiers(game, event, { rows: STAGES, progress: calls });
  const state = () => ({
    totalCount: calls(),
    stageList: tiers.list().map(({ id, state }) => ({ id, status: state })),
  });

  onDeed(game, ({ kind, of = 0 }) => {
    if (kind === 'summon' && campOfSummon(of) && event.isRunning) game.send(M_CALL_GIFT_UPDATE, state());
  });
  event.on(C_CALL_GIFT_GET, ({ id }) => {
    tiers.claim(id.value);
    game.send(M_CALL_GIFT_UPDATE, state());
    game.send(M_CALL_GIFT_GET, { id });
  });
}

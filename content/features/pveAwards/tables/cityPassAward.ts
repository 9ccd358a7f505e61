import { MoneyId } from '#core/money/MoneyId';
import { SWEEP_POWER_ITEM } from '#pve/campaign/data/constants';
import type { PassAwardRow } from '#pve/campaign/data/rows';
import { ROAD } from '../../campaign/road';
import { GOLD_TOKEN } from '../../heroParty/tokens';

const SUMMONS_ORDER = 110401;
const COUNTS = [1, 3, 5, 8, 11, 14, ROAD.length];

export default Object.fromEntries(
  COUNTS.map((count, at): [number, PassAwardRow] => [
    at + 1,
    {
      pass_id: ROAD[count - 1].id,
      pass_seq: count,
      award: [
        { tid: MoneyId.GOLD_COIN, num: 50 * (at + 1) },
        { tid: MoneyId.COPPER_COIN, num: 2000 * count },
        { tid: SWEEP_POWER_ITEM, num: 1 + Math.floor(at / 2) },
        // The tutorial has the player summon ten times with the first award.
        ...(at === 0 ? [{ tid: GOLD_TOKEN, num: 10 }] : []),
        ...(at % 2 ? [{ tid: SUMMONS_ORDER, num: at }] : []),
        // The client sends players who lack reputation to the campaign, so they must get some there.
        ...(at && at % 2 === 0 ? [{ tid: MoneyId.REPUTATION, num: 50 * at }] : []),
      ],
    },
  ]),
);

/*
 * Runs the war token, an event in which points open a ladder of stages, each with plain and senior
 * awards. The event decides when a run is on, `points` derives the score for that run, and
 * `ladder` handles claims and the advanced purchase. `tell` gathers all three into the messages
 * for the client.
 */
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { rechargeType } from '#pay/recharge/rechargeType';
import * as wire from '#pay/warToken/messages';
import { itemsOf } from '../bag/items';
import { onDeed } from '../deeds';
import { hallEvent } from '../events/schedule';
import { deedsOf } from '../events/tiers';
import { CELEBRATION_DAYS } from '../findDragon/celebration';
import type { Game } from '../Game';
import { Ladder } from '../pass/ladder';
import { GOLD_FOR_MONEY } from '../recharge/payments';

const ID = CampaignType.KINGDON_WAR_TOKEN;
const POINTS_OF_A_FIGHT = 20;
const PRICE = 68;
const EXTRA = itemsOf({ 110401: 10 });
const CHESTS = [110052, 110053, 110054, 110055, 110057];
/**
 * The fourth stage (`i` = 3) needs 400 points. It gives 80,000 of 100004 and 2 of 111103, and to
 * seniors 80 of 100002, 8 of 110001 and one chest 110053, as the chest changes every three stages.
 */
const STAGES = Array.from({ length: 12 }, (_, i) => ({
  id: i + 1,
  need: 100 * (i + 1),
  awards: itemsOf({ 100004: 20_000 * (i + 1), 111103: 1 + Math.floor(i / 3) }),
  seniorAwards: itemsOf({ 100002: 50 + 10 * i, 110001: 5 + i, [CHESTS[Math.floor(i / 3)]]: 1 }),
}));

export default function warToken(game: Game): void {
  const event = hallEvent(game, {
    id: ID,
    hall: HallType.KINGDOM_CELEBRATION,
    sort: 3,
    ...CELEBRATION_DAYS,
    // It reads `points` and `ladder`, which are constants declared further down, so it must not be
    // called before both exist.
    tell() {
      const { start, end } = event.run ?? {};
      game.send(wire.M_COUNTRY_ORDER_INFO, { rankId: ID, beginTime: start, endTime: end, extraAwardList: EXTRA });
      game.send(wire.M_COUNTRY_ORDER_CFG, {
        stageList: STAGES.map(({ id, need, awards, seniorAwards }) => ({
          id,
          cycle: 1,
          gradeNum: need,
          awardList: awards,
          seniorAwardList: seniorAwards,
        })),
      });
      game.send(wire.M_COUNTRY_ORDER_MY_INFO, {
        isBuy: Number(ladder.isAdvanced),
        score: points(),
        claimList: STAGES.map(({ id }) => ({ stageId: id, claimed: ladder.claimedOf(id) })),
      });
    },
  });
  const granted = event.perRun(() => ({ points: 0 }));
  // Fights are counted afresh from the deeds of the run; only granted points are stored. Three
  // fights and 250 granted points make 310, which meets the need of the first three stages.
  // Outside a run the score is 0.
  const points = (): number =>
    event.run ? granted().points + POINTS_OF_A_FIGHT * deedsOf(game, 'nationWar', event.run) : 0;
  const ladder = new Ladder(game, event, {
    rows: STAGES,
    points,
    type: rechargeType.KINGDOM_WAR_TOKEN,
    good: { innerId: 1, name: '进阶战令', price: PRICE, gold: PRICE * GOLD_FOR_MONEY },
    extra: EXTRA,
  });

  // Nothing is added here, because `points` reads the deeds itself; the client only needs the new
  // score.
  onDeed(game, ({ kind }) => kind === 'nationWar' && event.tell());
  event.on(wire.C_COUNTRY_ORDER_DRAW, ({ stageId }) => {
    const awardList = ladder.claim(stageId);
    game.send(wire.M_COUNTRY_ORDER_DRAW, { stageId, claimed: ladder.claimedOf(stageId), awardList });
  });
  game.onGm(
    { module: '国家', desc: '增加国战令的战功', cmd: 'add war points 数量', example: 'add war points 250' },
    (count) => {
      granted().points += Number(count);
      event.tell();
    },
  );
}

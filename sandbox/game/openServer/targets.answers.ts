/*
 * Offers three ladders of targets, for the level of the main city, the fight value and the number
 * of heroes. Each ladder is a list of tiers bound to a hall event, which tells the client the
 * tiers with their awards and then their claim states. Any change in the game leads to a
 * comparison of those states, and a claim command goes straight to the tiers.
 */
import {
  C_ACTIVITY_HERONUM_TARGET_GET,
  C_ACTIVITY_QM_FIGHT_AWARD,
  C_OP_ACT_LEVELING_AWARD,
  FIGHT_TARGET_CODES,
  M_ACTIVITY_HERONUM_TARGET_CFG,
  M_ACTIVITY_HERONUM_TARGET_GET,
  M_ACTIVITY_HERONUM_TARGET_INFO,
  M_ACTIVITY_QM_FIGHT_CFG,
  M_ACTIVITY_QM_FIGHT_INFO,
  M_OP_ACT_LEVELING_CFG,
  M_OP_ACT_LEVELING_INFO,
} from '#activity/openServer/target/messages';
import { CampaignType } from '#core/const/CampaignType';
import { MoneyId } from '#core/money/MoneyId';
import { hallEvent } from '../events/schedule';
import { type Tier, type TierRules, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { Told } from '../task/goals';
import { asAwards, asLevelAwards, OPENING } from './opening';

const CHESTS = [110051, 110052, 110053, 110054];

/**
 * Builds one tier per threshold, with awards that grow by position. The third of eight (at = 2)
 * gets id 3, 20 * 3 = 60 gold, 1 + floor(2 / 2) = 2 of the prize, the chest at floor(2 * 4 / 8) =
 * 1, which is 110052, and 9000 copper. The chest index stays in range because at is below
 * needs.length.
 */
const ladder = (needs: readonly number[], prize: number): Tier[] =>
  needs.map((need, at) => ({
    id: at + 1,
    need,
    awards: [
      { tid: MoneyId.GOLD_COIN, count: 20 * (at + 1) },
      { tid: prize, count: 1 + Math.floor(at / 2) },
      { tid: CHESTS[Math.floor((at * CHESTS.length) / needs.length)], count: 1 },
      { tid: MoneyId.COPPER_COIN, count: 3000 * (at + 1) },
    ],
  }));

/**
 * These tiers are known by their level instead of their position, because the claim command names
 * a level. The third row has id 12, not 3.
 */
const LEVELS = ladder([5, 10, 12, 15, 18, 20, 25, 30], 111103).map((row) => ({ ...row, id: row.need }));
const POWERS = ladder(
  [1, 2, 3, 5, 8, 12, 20, 30].map((myriads) => myriads * 10000),
  111025,
);
const HERO_COUNTS = ladder([3, 5, 8, 12, 16, 20, 25, 30], 110401);

/**
 * Serves the hero ladder too, where the field fight carries a number of heroes.
 */
const targetRecord = ({ id, need, awards }: Tier) => ({ awardId: id, fight: need, awardList: asAwards(awards) });

/**
 * A class of its own gives these targets a state of their own in the game, apart from other users
 * of Told.
 */
class ToldTargets extends Told {}

interface Race extends TierRules<Tier> {
  readonly id: number;
  readonly sort: number;
  readonly tell: (states: { id: number; idGetted: number; state: number }[]) => void;
}

function race(game: Game, { id, sort, tell, ...rules }: Race) {
  // Must stay a function. The tiers need the event and the event needs this list, so it is first
  // read when the event tells, after both exist.
  const states = () => tiers.list().map(({ id, state }) => ({ id, idGetted: id, state }));
  const event = hallEvent(game, { ...OPENING, id, sort, tell: (): void => tell(states()) });
  const tiers = new Tiers(game, event, rules);
  // Compares claim states, not progress, so a step that reaches no threshold sends nothing. A city
  // going from level 10 to 11 changes no state, while level 12 makes a tier ready. The event's id
  // keeps the three ladders apart in the shared record.
  game.onChange(() => {
    const now = rules.rows.map((row) => tiers.stateOf(row)).join();
    if (game.state(ToldTargets).isNews(id, now)) event.tell();
  });
  return { event, tiers };
}

export default function targets(game: Game): void {
  const level = race(game, {
    id: CampaignType.RECHARGE,
    sort: 1,
    rows: LEVELS,
    progress: () => game.player.mainCityLv.value,
    tell: (idGetted) => {
      const cfg = LEVELS.map(({ need, awards }) => ({ lv: need, opActLevelAward: asLevelAwards(awards) }));
      game.send(M_OP_ACT_LEVELING_CFG, { cfg });
      game.send(M_OP_ACT_LEVELING_INFO, { idGetted });
    },
  });
  level.event.on(C_OP_ACT_LEVELING_AWARD, ({ Lv }) => level.tiers.claim(Lv.value));

  const power = race(game, {
    id: CampaignType.TARGET,
    sort: 2,
    rows: POWERS,
    codes: FIGHT_TARGET_CODES,
    progress: () => Number(game.player.fight),
    tell: (idGetted) => {
      game.send(M_ACTIVITY_QM_FIGHT_CFG, { fightAward: POWERS.map(targetRecord) });
      game.send(M_ACTIVITY_QM_FIGHT_INFO, { idGetted });
    },
  });
  power.event.on(C_ACTIVITY_QM_FIGHT_AWARD, ({ awardId }) => power.tiers.claim(awardId.value));

  const heroes = race(game, {
    id: CampaignType.HERONUM,
    sort: 3,
    rows: HERO_COUNTS,
    progress: () => game.state(Heroes).owned.size,
    tell: (idGetted) => {
      game.send(M_ACTIVITY_HERONUM_TARGET_CFG, { numAward: HERO_COUNTS.map(targetRecord) });
      game.send(M_ACTIVITY_HERONUM_TARGET_INFO, { idGetted });
    },
  });
  heroes.event.on(C_ACTIVITY_HERONUM_TARGET_GET, ({ awardId }) => {
    const row = heroes.tiers.claim(awardId.value);
    // The state is read after the claim, so the reply shows what the claim has made of it.
    game.send(M_ACTIVITY_HERONUM_TARGET_GET, { id: row.id, state: heroes.tiers.stateOf(row) });
  });
}

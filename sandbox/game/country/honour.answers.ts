/*
 * Pays the rewards for honour and keeps the client informed of them. Honour itself is not stored
 * here but derived from counted deeds, so the only state is the set of steps already claimed.
 * Steps are claimed by command, while the ranking pays by itself at the start of each new day.
 */
import { rowsOf } from '#content/tables';
import { type HonourRankAwardCfgVo, type HonourReachGloryAwardCfgVo, itemsOf } from '#country/nation/configs';
import { CountryAwardState, HonourType } from '#country/nation/constants';
import * as wire from '#country/nation/messages';
import type { Amount } from '../bag/Bag';
import { addItems, giveItems } from '../bag/items';
import { countDeeds, onDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { DAY } from '../time';
import { FIELDS, honourOf, honourRanking, ownHonourEntry } from './honour';
import { onNationInfo } from './Nation';

const STEPS = rowsOf('countryHonourStep') as Record<number, HonourReachGloryAwardCfgVo>;
const RANK_AWARDS = Object.values(rowsOf('countryHonourRank')) as HonourRankAwardCfgVo[];
const BOX = Object.values(rowsOf('countryHonourBox')) as Amount[];

class ClaimedSteps {
  readonly ids = new Set<number>();
}

export default function honour(game: Game): void {
  // Claimed is tested first, since the honour that met the step still meets it afterwards.
  function stateOf(id: number): number {
    if (game.state(ClaimedSteps).ids.has(id)) return CountryAwardState.CLAIMED;
    return honourOf(game, STEPS[id].type) >= STEPS[id].need ? CountryAwardState.CLAIMABLE : CountryAwardState.RUNNING;
  }

  // cityWarTimes and prestige rest on the same deed: three attacks on cities give 3 for the one
  // and 30 for the other.
  const record = () => ({
    buildTimes: honourOf(game, HonourType.BUILD),
    cityWarTimes: countDeeds(game, 'attackCity'),
    countryWarTimes: honourOf(game, HonourType.COUNTRY_WAR),
    prestige: honourOf(game, HonourType.PRESTIGE),
    statesList: Object.keys(STEPS).map((id) => ({ id: Number(id), states: stateOf(Number(id)) })),
  });

  // Pays the award for the player's rank plus the boxes earned in this field. With a boxNum of 2,
  // each amount in BOX is doubled.
  function payRank(type: number): void {
    const own = ownHonourEntry(game, type);
    // The ranking counts deeds of all time, so without a deed in the past day an old rank would go
    // on paying daily.
    if (!own || !countDeeds(game, FIELDS[type].deed, { since: game.now() - DAY })) return;
    // Both ends of a row's range count: a row from 4 to 10 pays ranks 4 and 10 too.
    const rows = RANK_AWARDS.filter((row) => row.type === type && row.first <= own.rank && own.rank <= row.last);
    const boxes = own.boxNum ? BOX.map(({ tid, count }) => ({ tid, count: count * own.boxNum })) : [];
    addItems(game, [...rows.map(({ award }) => award), ...boxes]);
  }

  onNationInfo(game, () => game.send(wire.M_COUNTRY_HONOR_STEP_AWARD, record()));
  onDeed(game, ({ kind }) => {
    if (Object.values(FIELDS).some(({ deed }) => deed === kind))
      game.send(wire.M_COUNTRY_HONOR_STEP_AWARD_UPDATE, record());
  });
  game.onNewDay(() => Object.values(HonourType).forEach(payRank));

  game.on(wire.C_COUNTRY_HONOR_RANK, ({ type }) => {
    need(FIELDS[type]);
    game.send(wire.M_COUNTRY_HONOR_RANK, { type, list: honourRanking(game, type) });
  });

  game.on(wire.C_COUNTRY_HONOR_STEP_AWARD, ({ id }) => {
    const { award } = need(STEPS[id], Refused.GONE);
    // The two checks are separate so that the player learns whether the step was claimed or is not
    // yet met.
    need(stateOf(id) !== CountryAwardState.CLAIMED, Refused.CLAIMED);
    need(stateOf(id) === CountryAwardState.CLAIMABLE, Refused.NOT_MET);
    game.state(ClaimedSteps).ids.add(id);
    giveItems(game, itemsOf(award));
    game.send(wire.M_COUNTRY_HONOR_STEP_AWARD_UPDATE, record());
  });
}

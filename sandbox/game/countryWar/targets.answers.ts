/*
 * Rewards the player's part in wars over cities: targets with an award each, one preview award,
 * and a mail for a place in the ranking of a conquered city. Progress isn't stored here but
 * counted from the deeds whenever a record is built, while `WarAwards` remembers what has been
 * paid. `payFirstRank` is called from outside when a war ends, and the rest answers commands or
 * follows deeds. The two rankings set the player's own figure against figures made up for his
 * rivals by `shareOf`.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { itemsOf } from '#country/nation/configs';
import { CountryAwardState } from '#country/nation/constants';
import {
  C_NATION_FIRST_RANK,
  C_NATION_PREVIEW_AWARD,
  C_NATION_QUN_RANK,
  C_NATION_TASK_AWARD,
  M_NATION_FIRST_RANK,
  M_NATION_PREVIEW,
  M_NATION_QUN_RANK,
  M_NATION_TASK_LIST,
  M_NATION_TASK_UPDATE,
} from '#country/war/messages';
import type { CountryWarTaskRow } from '#country/war/records';
import { addItems, giveItems } from '../bag/items';
import { playerAsRival, rankAmongRivals, shareOf } from '../chart/ranking';
import { onNationInfo } from '../country/Nation';
import { cityNamed, guardOf, type NationCity, nameOfCity, troopsOfSide, weakened } from '../countryCity/cities';
import { countDeeds, type Deed, onDeed } from '../deeds';
import type { Game } from '../Game';
import { sendMail } from '../mail/sendMail';
import { need, Refused } from '../refusal';
import type { Rival } from '../rivals';

type Target = CountryWarTaskRow & { readonly deed: Deed['kind']; readonly need: number };

const { RUNNING, CLAIMABLE, CLAIMED } = CountryAwardState;
const TARGETS = rowsOf('countryWarTask') as Record<number, Target>;
const IDS = Object.keys(TARGETS).map(Number);
const PREVIEW_AWARDS = [
  { tid: MoneyId.GOLD_COIN, count: 100 },
  { tid: MoneyId.REPUTATION, count: 500 },
  { tid: MoneyId.FOOD, count: 20_000 },
];
/**
 * Rivals' damage in the ranking of a group is a share of this times the group's level, so for
 * level 3 it is a share of 120,000.
 */
const DAMAGE_A_GROUP = 40_000;
const FIRST_RANKS = 10;

class WarAwards {
  readonly claimed = new Set<number>();
  /**
   * Holds the city objects themselves, so a city counts as paid only while the game keeps using
   * the same object for it.
   */
  readonly conquered = new Set<NationCity>();
  hasPreviewAward = false;
}

const rankRecord = ({ id, name, headPic, level, vipLevel, camp }: Rival, rank_id: number, hurt: number) => ({
  rank_id,
  hurt,
  player_id: id,
  player_name: name,
  player_avatar: headPic,
  player_lvl: level,
  player_vip: vipLevel,
  player_camp: camp,
});

/**
 * Only the first two preview awards are used, divided by the place and rounded up. Third place
 * gets 34 gold coins and 167 reputation. The place has to be 1 or more, as 0 would divide by zero.
 */
const firstAwardsAt = (place: number) =>
  PREVIEW_AWARDS.slice(0, 2).map(({ tid, count }) => ({ tid, count: Math.ceil(count / place) }));

function firstRanking(game: Game, city: NationCity) {
  const halfOfGuard = troopsOfSide(weakened(guardOf(game, city), 0.5));
  // Rivals count only if they belong to the camp that holds the city now. After a conquest the
  // city therefore has to be handed over before this ranking is made, or the losers would be
  // ranked.
  const of = (rival: Rival) => (rival.camp === city.tile.camp ? shareOf(game, rival, halfOfGuard) : 0);
  return rankAmongRivals(game, { own: city.kills, of, size: FIRST_RANKS });
}

/** Pays the player for his part in a conquest. Each city pays that only once. */
export function payFirstRank(game: Game, city: NationCity): void {
  const { conquered } = game.state(WarAwards);
  const { ownPlace } = firstRanking(game, city);
  if (conquered.has(city)) return;
  // The city is marked before the place is checked, so a conquest in which the player got no place
  // uses up its one payment too.
  conquered.add(city);
  if (!ownPlace || ownPlace > FIRST_RANKS) return;
  const text = '我军攻克{0}，主公战功位列第{1}名，特此嘉奖。';
  sendMail(game, { title: '首占奖励', text, values: [nameOfCity(city), ownPlace], gifts: firstAwardsAt(ownPlace) });
}

export default function warTargets(game: Game): void {
  const awards = () => game.state(WarAwards);
  // A claim outweighs the count, so a claimed award never goes back to claimable.
  const stateBy = (isClaimed: boolean, isReached: boolean) => {
    if (isClaimed) return CLAIMED;
    return isReached ? CLAIMABLE : RUNNING;
  };
  // A single fight in a nation war is enough for the preview award.
  const previewState = () => stateBy(awards().hasPreviewAward, countDeeds(game, 'nationWar') > 0);
  const tellPreview = () =>
    game.send(M_NATION_PREVIEW, { list: [{ id: 1, state: previewState(), awardList: PREVIEW_AWARDS }] });

  function targetRecord(id: number) {
    const { deed, city, need: need_count } = TARGETS[id];
    const count = countDeeds(game, deed, { of: city });
    return { id, count, need_count, status: stateBy(awards().claimed.has(id), count >= need_count) };
  }

  onNationInfo(game, () => {
    game.send(M_NATION_TASK_LIST, { task_list: IDS.map(targetRecord) });
    tellPreview();
  });
  // Sends just the targets that count this kind of deed, and the preview as well if the deed was a
  // fight, since that can make its award claimable.
  onDeed(game, ({ kind }) => {
    const moved = IDS.filter((id) => TARGETS[id].deed === kind);
    if (moved.length) game.send(M_NATION_TASK_UPDATE, { update_list: moved.map(targetRecord) });
    if (kind === 'nationWar') tellPreview();
  });
  game.on(C_NATION_TASK_AWARD, ({ taskId }) => {
    // Refuses an id that isn't in the table before anything reads its row.
    const { award } = need(TARGETS[taskId]);
    need(!awards().claimed.has(taskId), Refused.CLAIMED);
    need(targetRecord(taskId).status === CLAIMABLE, Refused.NOT_MET);
    // The claim is recorded before the items are added and the update is sent, so `targetRecord`
    // below already reports the target as claimed.
    awards().claimed.add(taskId);
    addItems(game, itemsOf(award));
    game.send(M_NATION_TASK_UPDATE, { update_list: [targetRecord(taskId)] });
  });
  game.on(C_NATION_PREVIEW_AWARD, () => {
    need(!awards().hasPreviewAward, Refused.CLAIMED);
    need(previewState() === CLAIMABLE, Refused.NOT_MET);
    awards().hasPreviewAward = true;
    giveItems(game, PREVIEW_AWARDS);
    tellPreview();
  });
  game.on(C_NATION_QUN_RANK, ({ lvl: { value: lvl } }) => {
    const own = countDeeds(game, 'nationWarDamage', { of: lvl });
    const { rows, ownPlace } = rankAmongRivals(game, {
      own,
      of: (rival) => shareOf(game, rival, lvl * DAMAGE_A_GROUP),
    });
    const rank_list = rows.map((row) => rankRecord(row, row.place, row.value));
    // The player's own record is sent apart from the rows, with the place that the ranking gave
    // him.
    game.send(M_NATION_QUN_RANK, { lvl, rank_list, myRank: rankRecord(playerAsRival(game), ownPlace, own) });
  });
  game.on(C_NATION_FIRST_RANK, (command) => {
    const { rows } = firstRanking(game, cityNamed(game, command));
    game.send(M_NATION_FIRST_RANK, {
      rank_list: rows.map((row) => ({
        ...rankRecord(row, row.place, row.value),
        award_list: firstAwardsAt(row.place),
      })),
    });
  });
}

/*
 * Hands out two kinds of campaign awards: those for the number of cities passed in all, and those
 * for the cities passed within one chapter. What is due is worked out from the campaign's state at
 * each request, and only the claimed ids are stored, in `Claimed`. Both requests look up the row,
 * check that its goal is met and then go through `claim`.
 */
import { rowsOf } from '#content/tables';
import { amountsOf } from '#items/prop/amounts';
import {
  C_CHAPTER_AWARD_GET,
  C_DUP_STAGE_AWARD_DRAW,
  M_CHAPTER_AWARD_GET,
  M_CHAPTER_AWARD_INFO,
  M_CHAPTER_AWARD_UPDATE,
  M_DUP_STAGE_AWARD_DRAW,
  M_DUP_STAGE_AWARD_LIST,
} from '#pve/awards/messages';
import { ChapterAwardState } from '#pve/campaign/data/awards';
import type { ChapterAwardRow, PassAwardRow } from '#pve/campaign/data/rows';
import { addItems } from '../bag/items';
import { Campaign, CITIES } from '../campaign/Campaign';
import { onDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

const PASS_AWARDS = rowsOf<PassAwardRow>('cityPassAward');
const CHAPTER_AWARDS = rowsOf<ChapterAwardRow>('cityChapterAward');

/**
 * Each table of awards has its own set, so equal ids in the two tables don't block each other.
 */
export class Claimed {
  readonly passAwards = new Set<number>();
  readonly chapterAwards = new Set<number>();
}

export default function campaignAwards(game: Game): void {
  const passed = () => [...game.state(Campaign).taken.keys()];
  // Counts the passed cities of the row's own chapter. With a `cityNum` of 3, two cities there
  // aren't enough, however many are passed elsewhere.
  const isReached = ({ chapterId, cityNum }: ChapterAwardRow) =>
    passed().filter((id) => CITIES[id]!.region_id === chapterId).length >= cityNum;

  const chapters = () => ({
    list: Object.entries(CHAPTER_AWARDS).map(([key, row]) => {
      const id = Number(key);
      const unclaimed = isReached(row!) ? ChapterAwardState.CLAIMABLE : ChapterAwardState.LOCKED;
      // A claimed award is shown as taken, whatever `isReached` says.
      return { id, state: game.state(Claimed).chapterAwards.has(id) ? ChapterAwardState.TAKEN : unclaimed };
    }),
  });

  // Doesn't check the goal itself; the caller must have done so.
  const claim = (claimed: Set<number>, id: number, { award }: PassAwardRow | ChapterAwardRow) => {
    need(!claimed.has(id), Refused.CLAIMED);
    claimed.add(id);
    addItems(game, amountsOf(award));
  };

  game.onEnter(() => {
    game.send(M_DUP_STAGE_AWARD_LIST, { list: [...game.state(Claimed).passAwards] });
    game.send(M_CHAPTER_AWARD_INFO, chapters());
  });
  onDeed(game, ({ kind }) => kind === 'cityPass' && game.send(M_CHAPTER_AWARD_UPDATE, chapters()));

  game.on(C_DUP_STAGE_AWARD_DRAW, ({ id }) => {
    const row = need(PASS_AWARDS[id], Refused.GONE);
    // `pass_seq` is compared with a count, so a row with 10 needs ten passed cities, no matter
    // which.
    need(passed().length >= row.pass_seq, Refused.NOT_MET);
    claim(game.state(Claimed).passAwards, id, row);
    game.send(M_DUP_STAGE_AWARD_DRAW, { succ: 0, id });
  });

  game.on(C_CHAPTER_AWARD_GET, ({ id }) => {
    const row = need(CHAPTER_AWARDS[id], Refused.GONE);
    need(isReached(row), Refused.NOT_MET);
    claim(game.state(Claimed).chapterAwards, id, row);
    game.send(M_CHAPTER_AWARD_UPDATE, chapters());
    game.send(M_CHAPTER_AWARD_GET, { id });
  });
}

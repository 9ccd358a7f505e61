/*
 * Keeps the chapters of a manual, each with an award that can be drawn once. A chapter's state is
 * worked out anew whenever it is needed, from the claims, the clock and the current world goal;
 * what is stored is the claims and what the client was last told. The full list goes out on
 * entering, and later messages hold just the chapters whose state is news.
 */
import * as wire from '#activity/overlordManual/messages';
import { type OverlordManualRow, TIMED_CHAPTER, unlockTimeOf } from '#activity/overlordManual/OverlordManualConfigVo';
import { ClaimState } from '#activity/shared/ClaimState';
import { rowsOf } from '#content/tables';
import { amountsOf } from '#items/prop/amounts';
import { addItems } from '../bag/items';
import { openServerTime } from '../events/Event';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { Told } from '../task/goals';
import { WorldGoals } from '../warmapGoal/goal.answers';

const CHAPTERS = Object.entries(rowsOf<OverlordManualRow>('overlordManual')).flatMap(([id, row]) =>
  row ? { id: Number(id), ...row } : [],
);

class OverlordManual {
  readonly claimed = new Set<number>();
  readonly told = new Told();
}

/** Each chapter opens when its world goal has been completed, or when its time has come. */
export default function overlordManual(game: Game): void {
  const own = () => game.state(OverlordManual);

  function stateOf(chapter: (typeof CHAPTERS)[number]): ClaimState {
    // Comes first, because the condition that opened a chapter still holds after its award is
    // taken.
    if (own().claimed.has(chapter.id)) return ClaimState.TAKEN;
    const isOpen =
      chapter.type === TIMED_CHAPTER
        ? game.now() >= unlockTimeOf(chapter, openServerTime(game))
        : game.state(WorldGoals).id > chapter.world_goal_id;
    return isOpen ? ClaimState.READY : ClaimState.LOCKED;
  }

  const states = () => CHAPTERS.map((chapter) => ({ key: chapter.id, value: stateOf(chapter) }));
  function tellNews(): void {
    const list = states().filter(({ key, value }) => own().told.isNews(key, value));
    if (list.length) game.send(wire.M_KING_MANUAL_UPDATE, { list });
  }

  game.onEnter(() => {
    game.send(wire.M_KING_MANUAL_INFO, { list: states() });
    for (const chapter of CHAPTERS) {
      // A timer tells the client when a timed chapter opens while the player is in the game. Other
      // chapters get 0, which is never ahead of the clock, and so no timer.
      const time = chapter.type === TIMED_CHAPTER ? unlockTimeOf(chapter, openServerTime(game)) : 0;
      if (time > game.now()) game.at(time, tellNews);
    }
  });
  game.onChange(tellNews);
  game.on(wire.C_KING_MANUAL_DRAW, ({ id }) => {
    const chapter = need(CHAPTERS.find((chapter) => chapter.id === id));
    // Asked before the check for READY, so that a second draw is refused as claimed and not as
    // unmet.
    need(stateOf(chapter) !== ClaimState.TAKEN, Refused.CLAIMED);
    need(stateOf(chapter) === ClaimState.READY, Refused.NOT_MET);
    own().claimed.add(id);
    addItems(game, amountsOf(chapter.award));
    game.send(wire.M_KING_MANUAL_DRAW, { succ: 0, id });
  });
}

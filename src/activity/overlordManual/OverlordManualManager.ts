/*
 * Holds the chapters of the handbook, joining their fixed texts and awards from the config table
 * with the states that the server sends. The table has to be parsed before states arrive, because
 * a state is stored on its chapter and an unknown id is skipped. After each batch of states one
 * event makes the panel read the list again.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { ClaimState } from '../shared/ClaimState';
import type { M_KING_MANUAL_DRAW, M_KING_MANUAL_INFO, M_KING_MANUAL_UPDATE } from './messages';
import { OverlordManualConfigVo, type OverlordManualRow } from './OverlordManualConfigVo';

/** A handbook whose chapters follow the world goals. */
export class OverlordManualManager extends Manager {
  /** True once the server has sent the chapters' states. */
  addIcon = false;
  private readonly chapters = this.kept([] as OverlordManualConfigVo[]);

  parseConfig(table: Readonly<Record<string, OverlordManualRow>>): void {
    const chapters = Object.entries(table).map(([id, row]) => new OverlordManualConfigVo().parseData(Number(id), row));
    // The array is refilled in place, so a list handed out earlier shows the new chapters too.
    this.chapters.splice(0, this.chapters.length, ...chapters);
  }

  /** Sorted by page. */
  get overlordManualConfigVoList(): readonly OverlordManualConfigVo[] {
    return this.chapters;
  }

  get maxCount(): number {
    return this.chapters.length;
  }

  checkOverlordManualBubble(): boolean {
    return this.chapters.some(({ state }) => state === ClaimState.READY);
  }

  onManualInfoHandler(message: M_KING_MANUAL_INFO): void {
    // Set before the states are passed on, since that call sends the event and its listeners may
    // look at the flag.
    this.addIcon = true;
    this.onManualInfoUpdateHandler(message);
  }

  onManualInfoUpdateHandler({ list }: M_KING_MANUAL_UPDATE): void {
    for (const { key, value } of list) {
      const chapter = this.chapterOf(key);
      if (chapter) chapter.state = value.value as ClaimState;
    }
    // Sent once after the whole list, so that the panel picks its page from complete states.
    GameDispatcher.send(EventName.UPDATE_OVERLORD_MANUAL_PANEL);
  }

  onManualDrawHandler({ succ, id }: M_KING_MANUAL_DRAW): void {
    const chapter = this.chapterOf(id);
    // `succ` is 0 on success, hence the negation. Only the reward is shown here; the state is left
    // to `M_KING_MANUAL_UPDATE`.
    if (!succ && chapter) rewardQuestions.show(chapter.awardList);
  }

  /** A logout keeps the chapters, which are the same for every player, but has to reset their states. */
  lockAll(): void {
    for (const chapter of this.chapters) chapter.state = ClaimState.LOCKED;
  }

  private chapterOf(id: number): OverlordManualConfigVo | undefined {
    return this.chapters.find(({ tempId }) => tempId === id);
  }
}

import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { sumAwards } from '#items/prop/sumAwards';
import { PassTrack } from '../overlordPass/PassTrack';
import { Claimed, LadderManager } from './LadderManager';
import type { LadderTask } from './ladderTables';
import type { TaskLadder } from './TaskLadder';

/** The base for passes whose points are earned with two lists of tasks. */
export abstract class TaskLadderManager extends LadderManager {
  readonly tasks = [new PassTrack<LadderTask>(), new PassTrack<LadderTask>()] as const;

  constructor(readonly ladder: TaskLadder) {
    super(ladder.goods);
  }

  /** Updates the red dot of the pass's icon. */
  abstract checkRightTopBubble(): void;

  /** When a list of tasks is renewed, in the server's seconds; 0 if it never is. */
  abstract renewalOf(list: number): number;

  /** How many levels the player has reached. */
  get level(): number {
    return this.levels.filter(({ need }) => need <= this.points).length;
  }

  /** Whether each tab needs a red dot: the levels, and the two lists of tasks. */
  get dots(): readonly boolean[] {
    return [this.claimable > 0, ...this.tasks.map(({ hasReward }) => hasReward)];
  }

  isShowBubble(): boolean {
    return this.dots.includes(true);
  }

  /** What the player would get now for claiming this level. */
  waitingOf(id: number): ComPropNumVo[] {
    const level = this.levels.find((each) => each.id === id);
    if (!level) return [];
    const isFreeLeft = this.claimedOf(level) === Claimed.NOTHING;
    return [...(isFreeLeft ? level.awardList : []), ...(this.isAdvanced ? level.seniorAwardList : [])];
  }

  /** The rewards of the next `count` levels that the player hasn't reached yet. */
  awardsAhead(count: number): ComPropNumVo[] {
    const levels = this.levels.slice(this.level, this.level + count);
    return [
      ...sumAwards(levels.flatMap(({ awardList }) => awardList)),
      ...sumAwards(this.isAdvanced ? levels.flatMap(({ seniorAwardList }) => seniorAwardList) : []),
    ];
  }

  protected tell(): void {
    this.checkRightTopBubble();
    GameDispatcher.send(this.ladder.changed);
  }
}

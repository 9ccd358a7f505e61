import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { sumAwards } from '#items/prop/sumAwards';
import { PassTrack } from '../overlordPass/PassTrack';
import { Claimed, LadderManager } from './LadderManager';
import type { LadderTask } from './ladderTables';
import type { TaskLadder } from './TaskLadder';

/** A pass whose points are earned by the tasks of two lists. */
export abstract class TaskLadderManager extends LadderManager {
  readonly tasks = [new PassTrack<LadderTask>(), new PassTrack<LadderTask>()] as const;

  constructor(readonly ladder: TaskLadder) {
    super(ladder.goods);
  }

  /** Brings the red dot of its icon up to date. */
  abstract checkRightTopBubble(): void;

  /** When a list of tasks begins anew, in the server's seconds; 0 if it never does. */
  abstract renewalOf(list: number): number;

  /** How many levels have been reached. */
  get level(): number {
    return this.levels.filter(({ need }) => need <= this.points).length;
  }

  /** By tab: the levels, and the two lists of tasks. */
  get dots(): readonly boolean[] {
    return [this.claimable > 0, ...this.tasks.map(({ hasReward }) => hasReward)];
  }

  isShowBubble(): boolean {
    return this.dots.includes(true);
  }

  /** What a claim of the level brings now. */
  waitingOf(id: number): ComPropNumVo[] {
    const level = this.levels.find((each) => each.id === id);
    if (!level) return [];
    const isFreeLeft = this.claimedOf(level) === Claimed.NOTHING;
    return [...(isFreeLeft ? level.awardList : []), ...(this.isAdvanced ? level.seniorAwardList : [])];
  }

  /** What so many levels hold for the player, above those that he has reached. */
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

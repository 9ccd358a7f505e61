import { LanguageUtil } from '#core/text/LanguageUtil';
import { QueueType } from './QueueType';

const TITLES: Readonly<Record<number, number>> = {
  [QueueType.MARCH]: 68315,
  [QueueType.RESEARCH]: 68316,
  [QueueType.BUILD]: 68317,
  [QueueType.CAMP]: 44042,
  [QueueType.INFANTRY_CAMP]: 44040,
  [QueueType.CAVALRY_CAMP]: 44041,
};

export class QueueConst {
  /** Represents the row that finishes a job for gold. */
  static readonly GOLD_COMPLETE_TID = 100002;
  /** Represents the row that finishes a job for free. */
  static readonly FREE_SPEED_TID = 111106;
  /** If two items have the same effect, the one that comes first is offered. */
  static readonly BUILD_SPEED_UP_ITEM: readonly number[] = [111105, 111101, 111102, 111103, 111104];
  static readonly RESEARCH_SPEED_UP_ITEM: readonly number[] = [111051, 111007, 111008, 111009, 111010];
  static readonly CAMP_SPEED_UP_ITEM: readonly number[] = [111027, 111023, 111024, 111025, 111026];

  static getSpeedUpTitle(kind: number): string {
    return LanguageUtil.getLanguage(TITLES[kind]);
  }
}

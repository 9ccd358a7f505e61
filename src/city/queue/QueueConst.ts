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
  /** Stands for the row that finishes a queue for gold. */
  static readonly GOLD_COMPLETE_TID = 100002;
  /** Stands for the row that finishes it for nothing. */
  static readonly FREE_SPEED_TID = 111106;
  /** Of items that are as good as each other, the earlier one is offered. */
  static readonly BUILD_SPEED_UP_ITEM: readonly number[] = [111105, 111101, 111102, 111103, 111104];
  static readonly RESEARCH_SPEED_UP_ITEM: readonly number[] = [111051, 111007, 111008, 111009, 111010];
  static readonly CAMP_SPEED_UP_ITEM: readonly number[] = [111027, 111023, 111024, 111025, 111026];

  static getSpeedUpTitle(kind: number): string {
    return LanguageUtil.getLanguage(TITLES[kind]);
  }
}

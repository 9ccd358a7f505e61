import type { DisplayObject } from '#engine/display/DisplayObject';

export type BossRecordList = DisplayObject & { hide(): void };

export const warBarQuestions = {
  /** Whether a hunt runs in which the player has attacked a boss. @awaits famous bosses */
  hasBossRecords: (): boolean => false,
  /** The list of those attacks. @awaits famous bosses */
  makeBossRecordList: (): BossRecordList | null => null,
};

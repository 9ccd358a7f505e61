import type { PropVo } from '#items/prop/PropVo';

/** `EQUIPPED_TREASURE_UPDATE` says that an answer has changed. */
export const treasuresOfPlayer = {
  /** @awaits treasures */
  checkTreasureSuitOpen: (_suit: number): boolean => true,
  /** @awaits treasures */
  getSuitOpenLevel: (_suit: number): number => 0,
  /** @awaits treasures */
  isSuitAddBubble: (_suit: number): boolean => false,
  /** @awaits treasures */
  getEquippedTreasureByCellId: (_cellId: number): PropVo | null => null,
};

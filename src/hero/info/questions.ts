// What a hero's window asks of features that build on it.
import type { PropVo } from '#items/prop/PropVo';

export const heroWindowQuestions = {
  /** In steps, for the first slot (0) and the second. @awaits dragon souls */
  dragonSoulUnlockStar: (_index: number): number => 0,
  /** @awaits dragon souls */
  checkDragonSoulQuench: (_soul: PropVo): boolean => false,
  /** @awaits god equipment */
  checkGodEquipCanUpgradeStar: (_piece: PropVo): boolean => false,
  /** Whether a prayer for god equipment is waiting. @awaits god equipment */
  isGodEquipShowBubble: (): boolean => false,
};

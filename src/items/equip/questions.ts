import type { PropVo } from '../prop/PropVo';

export const highGradeQuestions = {
  /** Whether a worn horse or treasure can gain a level or a star step. @awaits horses */
  getHighGradeEquipBubbleState: (_piece: PropVo): boolean => false,
  /** @awaits horses */
  getIsHighGradeEquipPanelOpen: (): boolean => false,
};

import type { MapVo } from '../tile/MapVo';

export const embattleQuestions = {
  /** The war against the boss of this tile; null when there is none. @awaits field bosses */
  bossWarIdAt: (_posX: number, _posY: number): string | null => null,
  /** Tells the player itself when he has outgrown the boss. @awaits famous bosses */
  checkExpeditionCondition: (_boss: MapVo): boolean => true,
};

// How a battle went, from the point of view of the report's owner.
import { RoleManager } from '#player/role/RoleManager';
import { NOBODY } from '../tile/MapBaseVo';
import type { MapFightReportVo } from './MapFightReportVo';

/** The result for the attacker. With any other number, there was no fight. */
export const ReportResult = { WON: 0, LOST: 1 } as const;

export const isDecided = ({ result }: MapFightReportVo): boolean => result <= ReportResult.LOST;

/** The player from whose point of view the report is told: for a shared report, the one who shared it. */
export function viewerOf({ belongPlayerId, belongCampId }: MapFightReportVo): { id: string; camp: number } {
  const { userId, campid } = RoleManager.getInstance().selfPlayerVo;
  return belongPlayerId === NOBODY ? { id: userId, camp: campid } : { id: belongPlayerId, camp: belongCampId };
}

export function isOnAttack(log: MapFightReportVo): boolean {
  const { id, camp } = viewerOf(log);
  if (log.defendKDA.some(({ playerId }) => playerId === id)) return false;
  return log.attackerId === id || log.campId === camp;
}

export const hasWon = (log: MapFightReportVo, onAttack = isOnAttack(log)): boolean =>
  log.result === (onAttack ? ReportResult.WON : ReportResult.LOST);

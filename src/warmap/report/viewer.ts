// How a battle went for the one whose report it is.
import { RoleManager } from '#player/role/RoleManager';
import { NOBODY } from '../tile/MapBaseVo';
import type { MapFightReportVo } from './MapFightReportVo';

/** As the attacker sees it. With any other, it never came to a fight. */
export const ReportResult = { WON: 0, LOST: 1 } as const;

export const isDecided = ({ result }: MapFightReportVo): boolean => result <= ReportResult.LOST;

/** A shared report is read with the eyes of him who shared it. */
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

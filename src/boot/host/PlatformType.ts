import { Int64 } from '#core/wire/Int64';

/** Which server a player is from: his id has its number in the upper half. */
export class PlatformType {
  /** 0 when the id names no server. */
  static getServerIdByUserId(playerId: string | number): number {
    return Math.max(0, Int64.parseInt64(String(playerId))?.high ?? 0);
  }

  /** The number under which the list of merged servers has the player's. */
  static getServerIdByUserId2(playerId: string | number): number {
    return PlatformType.getServerIdByUserId(playerId);
  }

  /** What stands before a name to say where it belongs. */
  static getServerIdStr(serverId: number): string {
    return serverId ? `[s${serverId}]` : '';
  }
}

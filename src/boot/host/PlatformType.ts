import { Int64 } from '#core/wire/Int64';

/** Finds out which server a player is from. The upper half of his id is the server's number. */
export class PlatformType {
  /** The server's number; 0 if the id has none. */
  static getServerIdByUserId(playerId: string | number): number {
    return Math.max(0, Int64.parseInt64(String(playerId))?.high ?? 0);
  }

  /** The number of the player's server in the list of merged servers. */
  static getServerIdByUserId2(playerId: string | number): number {
    return PlatformType.getServerIdByUserId(playerId);
  }

  /** The server's mark in front of a player's name. */
  static getServerIdStr(serverId: number): string {
    return serverId ? `[s${serverId}]` : '';
  }
}

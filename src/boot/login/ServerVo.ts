/** The account's role on a server, as the list of servers shows it. */
interface ServerPlayer {
  level: number;
  name: string;
}

/** One server of the player's channel. */
export class ServerVo {
  serverId = 0;
  serverName = '';
  /** 0 while nobody can enter; the other values differ in their icon. */
  status = 0;
  isRecommend = false;
  /** Absent when the account has no role there. */
  playerInfo?: ServerPlayer;
  /** What players are told while the server is closed. */
  notice = '';

  /** Takes over a record of the web service, whose numbers may be texts. */
  static from(data: ServerData): ServerVo {
    const server = new ServerVo();
    server.serverId = Number(data.serverId) || 0;
    server.serverName = data.serverName ?? '';
    server.status = Number(data.status) || 0;
    server.isRecommend = Boolean(Number(data.isRecommend));
    server.notice = data.notice ?? '';
    const { playerInfo } = data;
    if (playerInfo) server.playerInfo = { level: Number(playerInfo.level) || 0, name: playerInfo.name };
    return server;
  }
}

/** A server in the reply of the server list. */
export interface ServerData {
  serverId?: number | string;
  serverName?: string;
  status?: number | string;
  isRecommend?: number | string | boolean;
  playerInfo?: { level: number | string; name: string } | null;
  notice?: string;
}

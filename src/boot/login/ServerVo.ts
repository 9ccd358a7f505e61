/** The account's role on a server, as the list of servers shows it. */
interface ServerPlayer {
  level: number;
  name: string;
}

/** One server of the player's channel. */
export class ServerVo {
  serverId = 0;
  serverName = '';
  /** 0 if the server is closed. The other values only change the icon. */
  status = 0;
  isRecommend = false;
  /** The account's role on this server; undefined if it has none. */
  playerInfo?: ServerPlayer;
  /** The text for players while the server is closed. */
  notice = '';

  /** Makes a record from that of the web service, whose numbers may be texts. */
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

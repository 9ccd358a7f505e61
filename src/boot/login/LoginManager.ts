import { LumEvent } from '#core/bus/LumEvent';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { getLocalData, saveLocalData } from '#core/util/localData';
import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { ConfigManager } from './ConfigManager';
import { type ServerData, ServerVo } from './ServerVo';

/** The beginning of the key under which an account's last server is stored. */
const LOCAL_SERVER = 'local_server_';
const READ_NOTICE = 'read_notice';
const TEXT_MAINTENANCE = 11;

/** The states of a bulletin: it opens by itself, or waits until the player opens it. */
export const BULLETIN_POPS = 1;
export const BULLETIN_WAITS = 2;

export interface Notice {
  title: string;
  content: string;
}

export interface ServerListReply {
  status?: number;
  data?: readonly ServerData[];
}

/** The servers that the player can choose from, and the other data of the login's screens. */
export class LoginManager extends EventDispatcher {
  /** Sent when the list of servers has changed. */
  static readonly GET_SERVER_LIST_DATA = 'GET_SERVER_LIST_DATA';

  channelList: ServerVo[] = [];
  /** Whether a role was created during this login and hasn't been reported to the platform yet. */
  isCreatRole = false;
  /** Whether the login view has logged in by itself, which it does for a new account. */
  loginByAuto = false;
  /** The player's id; empty until his data has come. */
  gameUserId = '';
  gGetNoticeTitle = '';
  gGetNoticeText = '';
  gGetNoticeStatus = 0;
  /** Whether a bulletin has come that opens by itself. */
  isShowPanel = false;
  private lastNotice: Notice | null = null;
  /** The last server of each account, by its name. */
  private readonly lastServers = new Map<string, ServerVo>();

  static getInstance(): LoginManager {
    return single(LoginManager);
  }

  set setNoticeStatus(status: number) {
    this.gGetNoticeStatus = status;
  }

  setNoticeData(title: string, content: string, status: number): void {
    this.gGetNoticeTitle = title;
    this.gGetNoticeText = content;
    this.gGetNoticeStatus = status;
  }

  /**
   * Call this when the player has closed the bulletin. From then on it no longer opens by itself, not even after the
   * next start.
   */
  readNotice(): void {
    this.lastNotice = { title: this.gGetNoticeTitle, content: this.gGetNoticeText };
    saveLocalData(READ_NOTICE, this.lastNotice);
  }

  hasReadNotice(notice: Notice | undefined): boolean {
    const last = this.lastNotice ?? getLocalData<Notice>(READ_NOTICE);
    return last?.title === notice?.title && last?.content === notice?.content;
  }

  /** Takes the list of servers. */
  updateChannelServerList(reply: ServerListReply): void {
    this.channelList = (reply.data ?? []).map(ServerVo.from);
    this.dispatchEvent(new LumEvent(LoginManager.GET_SERVER_LIST_DATA));
  }

  /**
   * The server that is proposed to the player: that of his highest role, or else a recommended one, or else the newest.
   */
  getChannelServerVo(): ServerVo | null {
    const played = this.channelList.filter(({ playerInfo }) => playerInfo);
    if (played.length) return played.reduce((best, server) => (level(server) > level(best) ? server : best));
    const open = this.channelList.filter(({ status }) => status !== 0);
    const servers = open.length ? open : this.channelList;
    return servers.find(({ isRecommend }) => isRecommend) ?? servers[servers.length - 1] ?? null;
  }

  getChannelServerVoById(id: number): ServerVo | null {
    return this.channelList.find(({ serverId }) => serverId === id) ?? null;
  }

  /** Stores the account's last server, also for the next start. */
  saveLocalServerVo(server: ServerVo): void {
    this.lastServers.set(ConfigManager.accname, server);
    saveLocalData(LOCAL_SERVER + ConfigManager.accname, server);
  }

  getLocalServerVo(): ServerVo | null {
    const { accname } = ConfigManager;
    // The servers are also kept in memory, since some browsers don't store anything, and the player may come back to
    // the login in the same run.
    const data = this.lastServers.get(accname) ?? getLocalData<ServerData>(LOCAL_SERVER + accname);
    return data && ServerVo.from(data);
  }

  /** 1 if the account has a role on any server, else 0. */
  checkHasCreatRole(): number {
    return this.channelList.some(({ playerInfo }) => playerInfo) ? 1 : 0;
  }

  /** The text that says why the server is closed. */
  getCurServerNotice(id: number): string {
    return this.getChannelServerVoById(id)?.notice || LanguageUtil.getStaticLanguage(TEXT_MAINTENANCE);
  }
}

const level = ({ playerInfo }: ServerVo) => playerInfo?.level ?? 0;

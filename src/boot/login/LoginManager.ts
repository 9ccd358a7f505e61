import { LumEvent } from '#core/bus/LumEvent';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { getLocalData, saveLocalData } from '#core/util/localData';
import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { ConfigManager } from './ConfigManager';
import { type ServerData, ServerVo } from './ServerVo';

/** Begins the key of an account's last server. */
const LOCAL_SERVER = 'local_server_';
const READ_NOTICE = 'read_notice';
const TEXT_MAINTENANCE = 11;

/** What becomes of a bulletin, by its status. */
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

/** The servers that the player may choose from, and what else the login's screens show. */
export class LoginManager extends EventDispatcher {
  /** The list of servers has changed. */
  static readonly GET_SERVER_LIST_DATA = 'GET_SERVER_LIST_DATA';

  channelList: ServerVo[] = [];
  /** A role was created in this login, and the platform hasn't been told yet. */
  isCreatRole = false;
  /** The login view has started by itself, for a new account. */
  loginByAuto = false;
  /** The player's id; empty until his data has come. */
  gameUserId = '';
  gGetNoticeTitle = '';
  gGetNoticeText = '';
  gGetNoticeStatus = 0;
  /** A bulletin that pops up by itself has come. */
  isShowPanel = false;
  private lastNotice: Notice | null = null;
  /** By the account's name. */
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

  /** The player has put the bulletin aside. It waits to be opened from now on, also after the next start. */
  readNotice(): void {
    this.lastNotice = { title: this.gGetNoticeTitle, content: this.gGetNoticeText };
    saveLocalData(READ_NOTICE, this.lastNotice);
  }

  hasReadNotice(notice: Notice | undefined): boolean {
    const last = this.lastNotice ?? getLocalData<Notice>(READ_NOTICE);
    return last?.title === notice?.title && last?.content === notice?.content;
  }

  /** Takes over the reply of the server list. */
  updateChannelServerList(reply: ServerListReply): void {
    this.channelList = (reply.data ?? []).map(ServerVo.from);
    this.dispatchEvent(new LumEvent(LoginManager.GET_SERVER_LIST_DATA));
  }

  /** Where the player most likely wants to go: to his highest role, else to a recommended server, else the newest. */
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

  /** Remembers where the account entered last, also for the next start. */
  saveLocalServerVo(server: ServerVo): void {
    this.lastServers.set(ConfigManager.accname, server);
    saveLocalData(LOCAL_SERVER + ConfigManager.accname, server);
  }

  getLocalServerVo(): ServerVo | null {
    const { accname } = ConfigManager;
    // Some browsers keep nothing, but a player comes back to the login in the same run too.
    const data = this.lastServers.get(accname) ?? getLocalData<ServerData>(LOCAL_SERVER + accname);
    return data && ServerVo.from(data);
  }

  /** 0 when the account has no role on any server. */
  checkHasCreatRole(): number {
    return this.channelList.some(({ playerInfo }) => playerInfo) ? 1 : 0;
  }

  /** Why nobody can enter the server. */
  getCurServerNotice(id: number): string {
    return this.getChannelServerVoById(id)?.notice || LanguageUtil.getStaticLanguage(TEXT_MAINTENANCE);
  }
}

const level = ({ playerInfo }: ServerVo) => playerInfo?.level ?? 0;

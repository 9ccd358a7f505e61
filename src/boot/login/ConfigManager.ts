import { shared } from '#engine/base/single';
import { platform_Id } from '../host/platform_Id';
import type { StartParameters } from '../page/StartParameters';
import { pairsText, signedUrl, unixTime } from '../report/signedUrl';

/** The answer of the service that has the account's data. */
export interface LoginReply {
  result?: string;
  accid?: string | number;
  /** 0: the account has no role yet, 2: it is a visitor's. Any other value means that it has a role. */
  zc?: number | string;
  ip?: string;
  port?: number | string;
  /** The address of a proxy, if the game server is reached through one. */
  proxyUrl?: string;
}

const MINI_GAMES: readonly number[] = [platform_Id.QQ, platform_Id.WEIXIN, platform_Id.OTHER_WEIXIN];

class LoginParameters {
  /** The publishing platform, one of `platform_Id` or another number. */
  pf_id = 0;
  site = '';
  /** The name of the platform's account. */
  accname = '';
  /** The account's id at the login service. */
  accid = '';
  /** The server that the player has chosen. */
  serverID = 0;
  serverName = '';
  /** The address of the game server. */
  ip = '';
  port = 0;
  /** The beginning of the game server's address, if it is reached through a proxy. */
  getServerProxyUrl = '';
  /** When the login token was created. The game server needs this together with the token. */
  tstamp = 0;
  /** The login token. */
  ticket = '';
  adult = 0;
  /** 0: the account has no role yet, 2: it is a visitor's. Any other value means that it has a role. */
  zc = 0;
  /** 1 for Android, 2 for iOS. */
  devOS = 1;
  pay_dev_id = '';
  /** The beginning of the address of every resource. */
  cdn_url = '';
  main_ver = '';
  /** The address of the service that has the account's data. */
  getLoginUrl = '';
  /** The address of the service that creates roles. */
  careateUrl = '';
  private recharOrderUrl = '';
  private rechar_order_sing_key = '';

  /** Takes the parameters that the boot page has found out. */
  decodeUserParameters(parameters: StartParameters): void {
    // The parameters are texts, but platforms are compared as numbers.
    this.pf_id = Number(parameters.pf_id) || 0;
    this.site = String(this.pf_id);
    this.accname = parameters.user_name ?? '';
    this.devOS = parameters.devOS ?? 1;
    this.pay_dev_id = parameters.pay_dev_id ?? '';
    this.cdn_url = parameters.cdn_url ?? '';
    this.main_ver = parameters.main_ver ?? '';
    this.getLoginUrl = parameters.getLoginUrl ?? '';
    this.careateUrl = parameters.careateUrl ?? '';
    this.recharOrderUrl = parameters.recharOrderUrl ?? '';
    this.rechar_order_sing_key = parameters.rechar_order_sing_key ?? '';
  }

  /** Takes the account's data. */
  decodeLoginParameters(reply: LoginReply): void {
    this.accid = String(reply.accid ?? '');
    this.zc = Number(reply.zc) || 0;
    this.ip = reply.ip ?? '';
    this.port = Number(reply.port) || 0;
    this.getServerProxyUrl = reply.proxyUrl ?? '';
  }

  /** Whether the client runs as a mini game in QQ or WeChat. */
  isQQOrWXPf(): boolean {
    return MINI_GAMES.includes(this.pf_id);
  }

  /**
   * Whether a new account gets its role without choosing a name. That is so in mini games, which start with a single
   * tap.
   */
  isAutoCreatRole(): boolean {
    return this.isQQOrWXPf();
  }

  /** The address for ordering something that costs money. */
  getRechargeOrderUrl(
    id: number | string,
    money: number,
    name: string,
    userId: string,
    userName: string,
    mainCityLevel: number,
  ): string {
    const data = pairsText({
      pf_id: this.pf_id,
      account_id: this.accname,
      server_id: this.serverID,
      player_id: userId,
      player_name: encodeURIComponent(userName),
      level: mainCityLevel,
      product_id: id,
      product_name: encodeURIComponent(name),
      money,
    });
    return signedUrl(this.recharOrderUrl, data, unixTime(), this.rechar_order_sing_key);
  }
}

/** What the login has found out. The whole client reads these values. */
export const ConfigManager = shared(LoginParameters);

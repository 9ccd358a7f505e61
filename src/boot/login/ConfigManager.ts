import { shared } from '#engine/base/single';
import { platform_Id } from '../host/platform_Id';
import type { StartParameters } from '../page/StartParameters';
import { pairsText, signedUrl, unixTime } from '../report/signedUrl';

/** What the service that knows the account's data answers. */
export interface LoginReply {
  result?: string;
  accid?: string | number;
  /** 0 no role yet, 2 a visitor, everything else a role. */
  zc?: number | string;
  ip?: string;
  port?: number | string;
  /** Set where the game server is reached through a proxy. */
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
  /** Where the game server listens. */
  ip = '';
  port = 0;
  /** Begins the game server's address where it is reached through a proxy. */
  getServerProxyUrl = '';
  /** When the login token was made; the game server wants it back. */
  tstamp = 0;
  /** The login token. */
  ticket = '';
  adult = 0;
  /** 0 the account has no role yet, 2 it is a visitor's, everything else it has one. */
  zc = 0;
  /** 1 Android, 2 iOS. */
  devOS = 1;
  pay_dev_id = '';
  /** Begins the address of every resource. */
  cdn_url = '';
  main_ver = '';
  /** Knows the account's data. */
  getLoginUrl = '';
  /** Creates roles. */
  careateUrl = '';
  private recharOrderUrl = '';
  private rechar_order_sing_key = '';

  /** Takes over what the boot page has found out. */
  decodeUserParameters(parameters: StartParameters): void {
    // All of these come as texts, and platforms are compared as numbers.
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

  /** Takes over the account's data. */
  decodeLoginParameters(reply: LoginReply): void {
    this.accid = String(reply.accid ?? '');
    this.zc = Number(reply.zc) || 0;
    this.ip = reply.ip ?? '';
    this.port = Number(reply.port) || 0;
    this.getServerProxyUrl = reply.proxyUrl ?? '';
  }

  /** Whether this is a mini game inside of QQ or WeChat. */
  isQQOrWXPf(): boolean {
    return MINI_GAMES.includes(this.pf_id);
  }

  /** Whether a new account gets its role without being asked for a name: mini games are entered at one touch. */
  isAutoCreatRole(): boolean {
    return this.isQQOrWXPf();
  }

  /** Where to order something that costs money. */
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

/** What the login has learned and the whole client reads. */
export const ConfigManager = shared(LoginParameters);

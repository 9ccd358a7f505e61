/*
 * Builds the addresses of the login's web requests from the current account, the chosen server and
 * the page's parameters. The list of servers, the bulletin and the token share one signed form;
 * the account's data has a signature of its own, and the creation of a role has none. Addresses
 * are built at each call, because the account, the server and the time change between the steps.
 */
import { Clock } from '#engine/time/Clock';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import type { ServiceParameters, StartParameters } from '../page/StartParameters';
import { md5 } from '../report/md5';
import { pairsText, signedUrl, unixTime } from '../report/signedUrl';
import { ConfigManager } from './ConfigManager';
import type { NewRole } from './CreateRoleView';

type Values = Readonly<Record<string, string | number>>;

/** The address for each step of the login, with all its parameters. */
export const serviceAddress = {
  servers: () => signed('getPfSrvListUrl', 'srv_list_sing_key'),
  bulletin: () => signed('getBulletinUrl', 'bulletin_sing_key'),
  token: () =>
    signed('getTokenUrl', 'token_sing_key', { login_code: encodeURIComponent(parameters().login_code ?? '') }),

  /** The address for the account's data on the chosen server. */
  userData(): string {
    const { getLoginUrl, site, pf_id, accname, serverID, devOS } = ConfigManager;
    // This text is both sent and signed, so it is built once. The time is likewise read once, or
    // the signature could belong to another second.
    const data = `${accname}${serverID}${Math.floor(Clock.getInstance().now)}`;
    const time = unixTime();
    return query(getLoginUrl, {
      site,
      pf_id,
      infant: 1,
      username: accname,
      channel_id: WebInterfaceUtil.getChannelId(),
      serverid: serverID,
      devid: devOS,
      data,
      time,
      sign: md5(`${data}${time}${parameters().login_sing_key ?? ''}`),
    });
  },

  /** The address for creating a role. With null, the service chooses its name. */
  createRole(role: NewRole | null): string {
    const { careateUrl, accid, accname, ip, port } = ConfigManager;
    // Without a role, the name and the sex are left out altogether rather than sent empty.
    const chosen: Values = role ? { playername: role.name, sex: role.sex } : {};
    return query(careateUrl, { aid: accid, aname: accname, ...chosen, ip: `${ip}:${port}`, office: 1 });
  },
};

function parameters(): Partial<StartParameters> {
  return WebInterfaceUtil.getLoginParameters() ?? {};
}

function signed(address: keyof ServiceParameters, key: keyof ServiceParameters, more = {}): string {
  const { pf_id, accname } = ConfigManager;
  // Encoded before it joins the pairs, or an & in the name would begin a new pair: a&1 becomes
  // a%261.
  const account = encodeURIComponent(accname);
  const data = pairsText({ pf_id, account_id: account, channel_id: WebInterfaceUtil.getChannelId(), ...more });
  return signedUrl(parameters()[address] ?? '', data, unixTime(), parameters()[key] ?? '');
}

/**
 * Encodes the values but not the names, which are fixed words here. The colon between ip and port
 * becomes %3A.
 */
function query(address: string, values: Values): string {
  const pairs = Object.entries(values).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `${address}?${pairs.join('&')}`;
}

/*
 * Builds the services that lead a client from the server list to a role. Their answers come from
 * the shared `World`, and each request may first switch the account there, so what one service
 * changes shows in the answers of the others.
 */
import { randomBytes } from 'node:crypto';
import type { Settings } from '../../tools/settings';
import type { World } from '../World';
import type { Service } from './services';

const BULLETIN = [
  '这里是试玩服务器，其他主公都由电脑扮演。',
  '',
  '<font color="#ffd27a">一、</font>角色、城池和物品只留到服务器重启为止，之后一切从头开始。',
  '<font color="#ffd27a">二、</font>充值都是演示，不会产生任何费用。',
  '<font color="#ffd27a">三、</font>新主公先随军师练兵建城，城池越兴旺，能做的事越多。',
  '',
  '祝您旗开得胜！',
];

/** What the client asks between its first screen and the connection to the game server. */
export function loginServices({ services }: Settings, world: World): Service[] {
  const all: Service[] = [
    {
      address: services.server_list,
      key: services.srv_list_sing_key,
      // Built anew for each request, so a closed server or a new role shows without a restart.
      answer: () => ({
        status: 1,
        data: [
          {
            serverId: world.serverId,
            serverName: '洛阳',
            isRecommend: 1,
            status: world.serverOpen ? 1 : 0,
            notice: world.serverOpen ? '' : '服务器维护中，请稍后再来。',
            playerInfo: world.player ? { level: world.player.mainCityLv.value, name: world.player.name } : undefined,
          },
        ],
      }),
    },
    {
      address: services.bulletinUrl,
      key: services.bulletin_sing_key,
      answer: () => ({
        status: 1,
        errorcode: 0,
        data: { title: '欢迎来到洛阳', content: BULLETIN.join('\n') },
      }),
    },
    {
      address: services.loginUrl,
      key: services.login_sing_key,
      answer(_, port) {
        return {
          result: 'ok',
          accid: world.accountId,
          zc: world.player ? 1 : 0,
          ip: '127.0.0.1',
          port,
        };
      },
    },
    {
      address: services.getTokenUrl,
      key: services.token_sing_key,
      answer() {
        // Each request replaces the token, so the world holds only the latest one.
        world.token = randomBytes(16).toString('hex');
        // Whole seconds, not milliseconds.
        const time = Math.floor(Date.now() / 1000);
        return { status: 1, errorCode: 0, data: { time, token: world.token, adult: 1, account_id: world.account } };
      },
    },
    {
      address: services.createRoleUrl,
      answer(query) {
        // While a refusal is set, no role is created and its value goes back as the result.
        if (!world.roleRefusal) {
          // A missing or empty name gets the default, and a missing, zero or unreadable `sex`
          // becomes 1.
          world.createRole(query.get('playername') || '主公', Number(query.get('sex')) || 1);
        }
        return { result: world.roleRefusal };
      },
    },
  ];
  return all.map((service) => ({
    ...service,
    answer(query, port) {
      // The account is switched before the service answers, since the answer may depend on it. A
      // request that names none, or an empty one, keeps the current account.
      world.account = accountIn(query) || world.account;
      return service.answer(query, port);
    },
  }));
}

/** The name of the account, which each service calls differently. */
function accountIn(query: URLSearchParams): string | null {
  // `data` is itself a query string: `data=account_id%3Dbob` decodes to `account_id=bob`, which
  // gives `bob`.
  return query.get('username') ?? query.get('aname') ?? new URLSearchParams(query.get('data') ?? '').get('account_id');
}

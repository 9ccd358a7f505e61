/*
 * Checks the rules by which the login picks a server, remembers it for an account, and signs an
 * order. The managers are called directly, without a game or a screen. For the order, the finished
 * address goes to the sandbox's own web services, which use the same settings as the client.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { World } from '#sandbox/World';
import { webServices } from '#sandbox/web/webServices';
import { readSettings } from '../../../tools/settings';
import { servicesIn } from '../page/files';
import { ConfigManager } from './ConfigManager';
import { LoginManager } from './LoginManager';
import type { ServerData } from './ServerVo';

beforeEach(forgetSingles);

const role = (level: number) => ({ playerInfo: { level, name: '曹操' } });
const closed = { status: 0, notice: '维护中' };

test.each<[string, ServerData[], number | undefined]>([
  ['the only one, though it is closed', [closed], 1],
  ['the newest', [{}, {}], 2],
  ['a recommended one', [{}, { isRecommend: '1' }, {}], 2],
  ['an open one before a recommended one', [{}, { ...closed, isRecommend: 1 }], 1],
  ['that of the highest role, also a closed one', [role(3), { ...role(12), ...closed }, { isRecommend: 1 }], 2],
  ['none', [], undefined],
])('the server that a player is offered: %s', (_, servers, expected) => {
  // The ids are texts counted from 1, so the expected number is the place in the list. The case's
  // own fields come last and can override the status: [{}, closed] gives the ids 1 and 2 with the
  // statuses 1 and 0.
  const data = servers.map((server, i) => ({ serverId: String(i + 1), status: 1, ...server }));
  LoginManager.getInstance().updateChannelServerList({ status: 1, data });
  expect(LoginManager.getInstance().getChannelServerVo()?.serverId).toBe(expected);
});

test('each account comes back to its own server', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const manager = LoginManager.getInstance();
  manager.updateChannelServerList({
    status: 1,
    data: [
      { serverId: 1, ...closed },
      { serverId: 2, status: 3 },
    ],
  });
  ConfigManager.accname = 'a';
  manager.saveLocalServerVo(manager.getChannelServerVoById(2)!);
  // A reply without a list comes in between, and the saved server must still be found with its
  // status of 3.
  manager.updateChannelServerList({ status: 1 });
  expect(manager.getLocalServerVo()).toMatchObject({ serverId: 2, status: 3 });
  ConfigManager.accname = 'b';
  expect(manager.getLocalServerVo()).toBeNull();
  vi.restoreAllMocks();
});

test('an order is signed as the service wants it', async () => {
  const settings = readSettings();
  const services = servicesIn(JSON.stringify(settings.services));
  ConfigManager.decodeUserParameters({
    isDebug: 0,
    isUpdatePackage: 0,
    isLoadSubPackage: 0,
    ...services,
    pf_id: '51',
    user_name: '主公&1',
  });
  // The id came as a text and must be a number by now, since the platforms are compared by number.
  expect([ConfigManager.pf_id, ConfigManager.accname]).toEqual([51, '主公&1']);
  const address = ConfigManager.getRechargeOrderUrl(8, 6, '60元宝', '77', '曹&操', 12);
  const world = new World();
  // Builds the order's id from what the service read out of the address: player 77 and product 8
  // give 77/8.
  world.till = { order: (player, product) => `${player}/${product}`, pay: () => false };
  const answer = await webServices(settings, world)(address, 0)?.json();
  expect(answer).toMatchObject({ status: 1, data: { order_id: '77/8' } });
  // Reading the parameter decodes it once, and the name is still encoded then. Its & thus stays
  // %26 and can't split the pairs within the data. The base is there for addresses without a host.
  expect(new URL(address, 'http://page').searchParams.get('data')).toContain(
    '&player_name=%E6%9B%B9%26%E6%93%8D&level=12',
  );
});

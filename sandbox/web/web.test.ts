/*
 * Checks the sandbox's HTTP side from outside, with real requests to one server that all tests
 * here share. The addresses and keys of the services come from the configuration file that the
 * server itself hands out, so the tests hold no copy of them. What a test changes in the world
 * stays for the next one, which is why switches such as `gone` are set back.
 */
import { inflateSync } from 'node:zlib';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { openSandbox, type Sandbox } from '../openSandbox';
import { sign } from './services';

let sandbox: Sandbox;
let services: Record<string, string>;

beforeAll(async () => {
  sandbox = await openSandbox({ built: true });
  const file = inflateSync(await bytes('config_any.sg?v=1'));
  // The first two bytes, little-endian, give the length of the JSON text after them: a file of 102
  // bytes starts with 100.
  expect(file.readUInt16LE(0)).toBe(file.length - 2);
  services = JSON.parse(file.toString('utf8', 2));
});
afterAll(() => sandbox.close());

async function bytes(path: string): Promise<Buffer> {
  return Buffer.from(await (await fetch(`${sandbox.address}/${path}`)).arrayBuffer());
}

function ask(address: string, key = '', more = ''): Promise<Response> {
  // The `&` and the space have to survive the query. The signature covers the raw text, and the
  // server checks it after decoding.
  const data = 'step=280&device=a b';
  const query = `?data=${encodeURIComponent(data)}&time=17&sign=${sign(data, '17', key)}${more}`;
  return fetch(`${sandbox.address}/${address}${query}`);
}

test('a signed report is kept, one with a wrong signature is refused and logged', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  expect(await (await ask(services.reportUrl, services.report_sing_key)).text()).toBe('ok');
  const refused = await ask(services.reportUrl, 'another key');
  expect([refused.status, await refused.text()]).toEqual([403, 'error']);
  expect(sandbox.world.reports).toEqual([{ kind: 'step', data: 'step=280&device=a b' }]);
  expect(warn.mock.calls.join()).toContain(services.reportUrl);
  warn.mockRestore();
});

test('a player gets a role unless tests refuse it, and nothing once the services are gone', async () => {
  const { world } = sandbox;
  const login = async () => (await ask(services.loginUrl, services.login_sing_key, '&username=abc')).json();
  const { result, zc } = await login();
  expect([result, zc, world.account]).toEqual(['ok', 0, 'abc']);
  const create = async () => (await ask(services.createRoleUrl, '', '&playername=曹操&sex=2')).json();
  world.roleRefusal = 3;
  expect([await create(), world.player]).toEqual([{ result: 3 }, null]);
  world.roleRefusal = 0;
  expect([await create(), world.player?.name, (await login()).zc]).toEqual([{ result: 0 }, '曹操', 1]);
  // The service now throws, and the server answers by cutting the connection, so `fetch` rejects
  // instead of returning an error status.
  world.gone = true;
  await expect(login()).rejects.toThrow();
  world.gone = false;
});

test('the list of file versions begins with the main version', async () => {
  const list = inflateSync(await bytes('resource/fileTime.xx'));
  const length = list.readUInt16LE(0);
  expect(list.toString('utf8', 2, 2 + length)).toMatch(/^1\.0\.\d+$/);
  // For version `1.0.12` that is 2 + 6 + 2 + 7 + 8 = 25 bytes. The exact total leaves no room for
  // a second file.
  expect(list.length).toBe(2 + length + 2 + 'main.js'.length + 8);
});

test('what nobody could have meant is refused or not found, and no fault of the server', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  // The first two can't be decoded. The third can, but `constructor` is a name that plain objects
  // inherit, so a careless lookup would find something.
  const statuses = ['%', 'resource/%', 'resource/constructor/x.y'].map(
    async (path) => (await fetch(`${sandbox.address}/${path}`)).status,
  );
  expect(await Promise.all(statuses)).toEqual([400, 400, 404]);
  warn.mockRestore();
});

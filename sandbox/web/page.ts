import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { transformWithOxc } from 'vite';
import { platform_Id } from '#boot/host/platform_Id';
import { LEVELS } from '#boot/page/levels';
import { hasOwnSettings, type Settings, withSettings } from '../../tools/settings';
import { STARTS } from '../Account';
import type { Handler } from '../serve';
import type { World } from '../World';

/** The hosts in which the page can be tried. A file in `sandbox/hosts` plays each. */
const HOSTS = ['web', 'app', 'wechat'];
/** The platforms that publish the game in these hosts. The example's settings name another one. */
const PUBLISHERS = new Map<string, number>([
  ['web', platform_Id.KV_PORTAL],
  ['wechat', platform_Id.WEIXIN],
]);

/**
 * Serves the page in the host that its address names: `/?shell=app`, `/?shell=wechat`, or a portal's page. The
 * address may also say `level=debug` and, for players, `account=NAME`, `start=late`, `unguided` and `gm`.
 */
export function answerPage(
  { pages }: Settings,
  world: World,
  pageOf: (url: string) => Promise<string>,
  built = false,
): Handler {
  return async ({ url = '', headers }, response) => {
    const { pathname, searchParams } = new URL(url, 'http://page/');
    if (pathname !== '/' && pathname !== '/index.html') return false;
    chooseStart(world, searchParams);
    const host = HOSTS.find((name) => name === searchParams.get('shell')) ?? HOSTS[0];
    const level = LEVELS.find(({ name }) => name === searchParams.get('level'))?.name ?? 'release';
    const settings = { level, ...pages[level] };
    if (level === 'release' && host !== 'app') {
      // Without an app, the portal that serves the page knows the account.
      settings.query += `&account_id=${encodeURIComponent(searchParams.get('account') ?? 'player')}`;
    }
    // The client knows a mini game by its publisher.
    const publisher = hasOwnSettings() && host !== 'wechat' ? undefined : PUBLISHERS.get(host);
    if (publisher) settings.query = settings.query.replace(/\bpf_id=\d+/, `pf_id=${publisher}`);
    const html = withSettings(await pageOf(url), settings);
    const script = await scriptOf(`sandbox/hosts/${host}.ts`);
    // Scripts run in their order, so the host is there before the page.
    const hosted = html.replace('<head>', () => `<head><script type="module">${script}</script>`);
    response.writeHead(200, {
      'Content-Type': 'text/html; charset=utf-8',
      'Cache-Control': 'no-store',
      ...(built && { 'Content-Security-Policy': policyFor(hosted, headers.host ?? '') }),
    });
    response.end(hosted);
    return true;
  };
}

/**
 * The policy that operators are told to use, so that the end-to-end run plays under it. Here it names this game server,
 * and allows the scripts that were put before the page's own.
 */
function policyFor(html: string, host: string): string {
  const [, policy = ''] = /"(default-src .+)"/.exec(readFileSync('docs/nginx.conf', 'utf8')) ?? [];
  const [added] = html.split('<meta', 1);
  const hashes = [...added.matchAll(/<script[^>]*>([\s\S]*?)<\/script>/g)].map(
    ([, script]) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`,
  );
  return policy.replace(/wss:\S+?(?=;|$)/, `ws://${host}`).replace('script-src', `script-src ${hashes.join(' ')}`);
}

function chooseStart(world: World, query: URLSearchParams): void {
  const start = STARTS.find((name) => name === query.get('start'));
  if (!start && !query.has('gm')) return;
  world.account = query.get('account') ?? 'player';
  world.choose({ start, gm: query.has('gm'), guided: !query.has('unguided') });
  if (!world.player && start) world.createRole('刘备', 1);
}

async function scriptOf(file: string): Promise<string> {
  return (await transformWithOxc(readFileSync(file, 'utf8'), file)).code;
}

/*
 * Plays the login against canned answers instead of a server. It prepares the stage and the
 * controllers, fills the page's parameters, replaces the network's fetch and marks the preload and
 * the theme as loaded. Only then does it start the login controller, so that this one finds
 * everything in place.
 */
import { AgreementController } from '#boot/login/AgreementController';
import { LoginContoller } from '#boot/login/LoginContoller';
import { NoticeController } from '#boot/login/NoticeController';
import { network } from '#boot/page/http';
import { page } from '#boot/page/page';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';

const NAMES = ['洛阳', '长安', '邺城', '建业', '成都', '襄阳', '许昌', '宛城', '徐州', '官渡', '赤壁', '街亭', '汉中'];

/**
 * The key is the last part of a request's path. Among the servers, the status runs through 0 to 3
 * again and again, only the last one is recommended, and only the third and the sixth carry a
 * player.
 */
const ANSWERS: Record<string, unknown> = {
  servers: {
    status: 1,
    data: NAMES.map((serverName, i) => ({
      serverId: i + 1,
      serverName: `${i + 1}服 ${serverName}`,
      status: i % 4,
      isRecommend: i === NAMES.length - 1 ? 1 : 0,
      playerInfo: i === 2 ? { level: 23, name: '诸葛明远' } : i === 5 ? { level: 7, name: '赵子衿' } : undefined,
    })),
  },
  bulletin: { status: 2, data: { title: '新赛季', content: '各路诸侯齐聚洛阳，胜者得天下。' } },
  login: { result: '服务器已满，请换一个服务器' },
};

/**
 * The login as a returning player sees it. The buttons open the bulletin, the age notice and the list of servers, but
 * the game doesn't start.
 */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  GameUtil.init();
  NoticeController.getInstance().init();
  AgreementController.getInstance().init();
  page.parameters = { isDebug: 0, isUpdatePackage: 0, isLoadSubPackage: 0 };
  // The values have to match the keys of ANSWERS, since the replaced fetch picks its reply by
  // them.
  Object.assign(page.parameters, { getPfSrvListUrl: 'servers', getBulletinUrl: 'bulletin', getLoginUrl: 'login' });
  network.fetch = async (url, options) => {
    // The URL constructor throws on a relative address, so an absolute one has to arrive here.
    const service = new URL(url).pathname.split('/').at(-1) ?? '';
    return service in ANSWERS ? Response.json(ANSWERS[service]) : fetch(url, options);
  };
  GameManager.getInstance().isLoadedPreload = true;
  GameManager.getInstance().isLoadedThemeConfig = true;
  LoginContoller.getInstance().init();
}

import { AgreementController } from '#boot/login/AgreementController';
import { LoginManager } from '#boot/login/LoginManager';
import { LoginView } from '#boot/login/LoginView';
import { NoticeController } from '#boot/login/NoticeController';
import { LayerManager } from '#core/app/LayerManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';

const NAMES = ['洛阳', '长安', '邺城', '建业', '成都', '襄阳', '许昌', '宛城', '徐州', '官渡', '赤壁', '街亭', '汉中'];

/** What a returning player sees. The buttons open the bulletin, the age notice and the servers. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  GameUtil.init();
  NoticeController.getInstance().init();
  AgreementController.getInstance().init();
  const manager = LoginManager.getInstance();
  manager.setNoticeData('公告', '新的赛季开始了！\n各路诸侯齐聚洛阳，胜者得天下。', 2);
  manager.updateChannelServerList({
    status: 1,
    data: NAMES.map((serverName, i) => ({
      serverId: i + 1,
      serverName: `${i + 1}服 ${serverName}`,
      status: i % 4,
      isRecommend: i === NAMES.length - 1 ? 1 : 0,
      playerInfo: i === 2 ? { level: 23, name: '诸葛明远' } : i === 5 ? { level: 7, name: '赵子衿' } : undefined,
    })),
  });
  LayerManager.popLayer.addChild(new LoginView());
}

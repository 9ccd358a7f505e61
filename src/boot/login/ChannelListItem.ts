import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { LoginConst } from './LoginConst';
import type { ServerVo } from './ServerVo';

/** The sizes of the two names, and the width that they share. */
const NAMES = { server: 22, player: 20, room: 374 };

/** One server in the list. */
export class ChannelListItem extends BaseContainer {
  gImgTab: Image;
  gImgStatus: Image;
  gTxtName: Label;
  gTxtPlayer: Label;
  private gVo: ServerVo;

  constructor() {
    super('login.ChannelListItem');
  }

  get vo(): ServerVo {
    return this.gVo;
  }

  /** The list sets its rows through this property. */
  set data(server: ServerVo) {
    this.setData(server);
  }

  setData(server: ServerVo): void {
    const { serverName, isRecommend, playerInfo } = server;
    this.gVo = server;
    this.gImgTab.source = isRecommend ? 'login_json.xinTab_png' : null;
    this.gImgStatus.source = LoginConst.getServerStatusIcon(server);
    this.gTxtName.text = serverName;
    this.gTxtPlayer.visible = playerInfo !== undefined;
    this.gTxtPlayer.text = playerInfo ? `Lv.${playerInfo.level} ${playerInfo.name}` : '';
    this.fitNames();
  }

  private fitNames(): void {
    const { gTxtName, gTxtPlayer } = this;
    gTxtName.size = NAMES.server;
    gTxtPlayer.size = NAMES.player;
    const share = Math.min(1, NAMES.room / (gTxtName.textWidth + gTxtPlayer.textWidth));
    gTxtName.size = Math.floor(NAMES.server * share);
    gTxtPlayer.size = Math.floor(NAMES.player * share);
  }

  override dispose(): void {
    super.dispose();
    this.gImgTab.dispose();
    this.gImgStatus.dispose();
    this.removeFromParent();
  }
}

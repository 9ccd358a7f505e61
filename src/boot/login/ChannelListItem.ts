import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { LoginConst } from './LoginConst';
import type { ServerVo } from './ServerVo';

/** The width that the names of the server and of the player share. */
const NAMES_WIDTH = 374;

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
    this.gTxtName.width = NAMES_WIDTH - this.gTxtPlayer.textWidth;
  }

  override dispose(): void {
    super.dispose();
    this.gImgTab.dispose();
    this.gImgStatus.dispose();
    this.removeFromParent();
  }
}

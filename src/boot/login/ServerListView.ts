import { LumEvent } from '#core/bus/LumEvent';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { List } from '#engine/list/List';
import { ChannelListItem } from './ChannelListItem';
import { FramedView } from './FramedView';
import type { ServerVo } from './ServerVo';

const ITEM_WIDTH = 492;

/** The list of all servers of the player's channel, in which he chooses one. */
export class ServerListView extends FramedView {
  /** Sent when a server was tapped. The data is its record. */
  static readonly SELECT = 'SELECT';

  private gList: List;

  protected override configUI(): void {
    super.configUI();
    this.gImgTitle.source = 'login_json.server_title_png';
    this.gList = this.gFrame.addChild(new List(ChannelListItem, { gapY: 10 }));
    this.gList.position.set((this.gFrame.width - ITEM_WIDTH) / 2, 90);
    this.gList.width = ITEM_WIDTH;
    this.gList.height = 720;
    this.gList.addEventListener(List.ITEM_TAP, this.onItemTap, this);
  }

  set servers(servers: readonly ServerVo[]) {
    this.gList.updateData(servers);
  }

  private onItemTap({ data: index }: EngineEvent): void {
    this.dispatchEvent(new LumEvent(ServerListView.SELECT, this.gList.dataProvider[index as number]));
    this.closeView();
  }
}

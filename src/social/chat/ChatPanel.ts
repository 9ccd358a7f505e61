/*
 * Sets up the chat window with a tab for each entry of ChannelType.ALL_TYPE. Page classes and
 * labels come from that same list, so a tab's index is also the index of its channel, which
 * WorldChatTabView relies on.
 */
import { ChannelType } from '#core/const/ChannelType';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { WorldChatTabView } from './WorldChatTabView';

export class ChatPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(7607001);
  }

  protected override initClasss(): void {
    this.gClass = ChannelType.ALL_TYPE.map(() => WorldChatTabView);
  }

  protected override initTabDatas(): void {
    this.makeTabs(ChannelType.ALL_TYPE.map(ChannelType.getChannelTabName));
  }
}

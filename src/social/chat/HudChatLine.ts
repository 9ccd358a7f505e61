import { EventName } from '#core/bus/EventName';
import { ChannelType } from '#core/const/ChannelType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import type { TextRun } from '#engine/text/TextRun';
import { Clock } from '#engine/time/Clock';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { ChatItemVo } from './ChatItemVo';
import { type ChatLine, ChatManager } from './ChatManager';

const TEXT_INVITATION = 7607003;
/** The shortest time for which a line is visible, so that the player can read it. */
const READING_TIME = 1000;
const CHANNEL_COLOUR = '#ffc94d';
const SPEAKER_COLOUR = '#8fd8ff';

/** The HUD's line with the newest message. A tap opens the chat on its channel. */
export class HudChatLine extends BaseContainer {
  gTxtLine: Label;
  private line?: ChatLine | null;
  /** The timer for the current line; 0 if the next line may replace it. */
  private reading?: number;

  constructor() {
    super('skins.HudChatLine');
  }

  protected override configUI(): void {
    // The text changes often. As a render group, this line doesn't cause the rest of the HUD to be drawn again.
    this.isRenderGroup = true;
    this.touchChildren = false;
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_CHAT_PANEL, this.line?.channel));
  }

  override active(): void {
    super.active();
    this.listenPerFrame(ChatManager.getInstance(), EventName.ADD_CHAT_MSG, this.refresh);
    this.listenPerFrame(EventName.CHAT_HISTORY_UPDATE, this.refresh);
    this.listenPerFrame(EventName.UPDATE_BLACKLIST_VIEW, this.refresh);
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    Clock.getInstance().clearTimeout(this.reading ?? 0);
    this.reading = 0;
  }

  private refresh(): void {
    if (this.reading) return;
    const line = ChatManager.getInstance().getLastestChatVo(ChannelType.SYSTEM);
    if (line === this.line) return;
    this.line = line;
    if (line) this.reading = Clock.getInstance().setTimeout(this.showNext, this, READING_TIME);
    const markup = line ? markupOf(line) : LanguageUtil.getLanguage(TEXT_INVITATION);
    this.gTxtLine.runs = HtmlUtil.parser(markup).map((run) => fitted(run, this.gTxtLine.size));
  }

  private showNext(): void {
    this.reading = 0;
    this.refresh();
  }
}

function markupOf(line: ChatLine): string {
  const speaker = line instanceof ChatItemVo ? HtmlUtil.color(`${escapeMarkup(line.userName)}：`, SPEAKER_COLOUR) : '';
  return HtmlUtil.color(ChannelType.getChannelName(line.channel), CHANNEL_COLOUR) + speaker + line.content;
}

/** Makes expressions as small as the text, and removes links. */
function fitted(run: TextRun, size: number): TextRun {
  const picture = run.picture && { ...run.picture, width: size, height: size };
  return { ...run, picture, link: undefined, underline: false };
}

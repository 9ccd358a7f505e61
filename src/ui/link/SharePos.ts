import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { TEXT_CHOOSE_NATION, TEXT_LEVEL } from '#core/text/words';
import { escapeMarkup } from '#engine/text/markup';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { AlertMultiple } from '../alert/AlertMultiple';
import { BaseContainer } from '../base/BaseContainer';
import { Message } from '../message/Message';
import { Label } from '../text/Label';

const TEXT_SHARE = 1000257;
const TEXT_LEVEL_NEEDED = 61015;

interface Channel {
  readonly id: number;
  /** The id of the channel's name, and the system parameter with the city level that the channel needs. */
  readonly text: number;
  readonly level: number;
}

const NATION: Channel = { id: 3, text: 32305, level: 236 };
const CHANNELS: readonly Channel[] = [{ id: 1, text: 61002, level: 237 }, { id: 5, text: 61007, level: 239 }, NATION];

/** A button that shares a place on the world map. The player chooses a chat channel, and the place is sent there. */
export class SharePos extends BaseContainer {
  private place: string;
  private gLabel: Label;

  /** Some callers pass their layer. It isn't used. */
  constructor(_layer?: unknown) {
    super();
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onTapHandler, this);
  }

  protected override configUI(): void {
    this.place = '';
    this.addChild(new Image('skin_button_json.skin_button_share_png'));
    this.gLabel = this.addChild(new Label(LanguageUtil.getLanguage(TEXT_SHARE)));
    this.gLabel.size = 18;
    this.gLabel.stroke = 2;
    this.gLabel.anchors = { horizontalCenter: 0, top: 44 };
  }

  /** Sets the place: the name of what is there, its level (0 if it has none), and the coordinates. */
  setData(name: string, level: number, x: number, y: number): void {
    const levelText = level > 0 ? LanguageUtil.getLanguage(TEXT_LEVEL, level) : '';
    this.place = `${name}${levelText}${StringUtil.getPosStr(x, y)}`;
  }

  /** Shows or hides the button's text. */
  showShareLab(shown: boolean): void {
    this.gLabel.visible = shown;
  }

  private onTapHandler(): void {
    AlertMultiple.show(
      { text: escapeMarkup(this.place) },
      CHANNELS.map((channel) => ({
        label: LanguageUtil.getLanguage(channel.text),
        onChosen: () => this.share(channel),
      })),
    );
  }

  private share(channel: Channel): void {
    const level = param(channel.level);
    if (cityLevel() < level) {
      Message.say(TEXT_LEVEL_NEEDED, level);
    } else if (channel === NATION && !RoleManager.getInstance().selfPlayerVo.campid) {
      Message.say(TEXT_CHOOSE_NATION);
    } else {
      const data = { channel: channel.id, content: this.place };
      GameDispatcher.send(EventName.SEND_CHAT_MSG, data);
    }
  }
}

/*
 * Lets a game master pick a command, edit it and send it. Each activation lists the modules that
 * GmManager holds; a tap on a module lists its commands, and a tap on a command copies its example
 * into the input. Sending offers the text to tryLocally first and otherwise dispatches SEND_CMD,
 * which GmController passes on to the server.
 */
import { LumEvent } from '#core/bus/LumEvent';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { TextInput } from '#engine/text/TextInput';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HeroManager } from '#hero/own/HeroManager';
import { Alert } from '#ui/alert/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import type { GmCommandVo } from './GmCommandVo';
import { GmManager } from './GmManager';
import { tryLocally } from './tryLocally';

const TEXT_SEND = 60018;
const TEXT_HEROES = 1000135;
const TEXT_ALL_HEROES = 1000574;
const ROW = 68;

/**
 * The buttons keep their picture and width between uses, while label, position and listener are
 * set anew each time. The function below is hoisted, so it can be used here already.
 */
const commandButtons = new Pool(makeCommandButton);

/** The game master's console. The player chooses a command by its module, can change it, and sends it. */
export class GmView extends BaseContainer {
  /** Carries the text to send. */
  static readonly SEND_CMD = 'SEND_CMD';

  gTxtTitle: Label;
  gBtnClose: SimpleButton;
  gBtnSend: SimpleButton;
  gBtnHero: SimpleButton;
  gBtnFps: SimpleButton;
  gGroupModule: Group;
  gGroupCommand: Group;
  gSCCommand: Scroller;
  gTxtCmd: Label;
  gInput: Group;
  private gTxtInput: TextInput;
  /**
   * Matches the children of gGroupCommand index by index, which choose relies on.
   */
  private gCommands: readonly GmCommandVo[];

  constructor() {
    super('skins.GmView');
  }

  protected override configUI(): void {
    this.gCommands = [];
    this.gTxtTitle.text = 'GM';
    this.gBtnSend.label = LanguageUtil.getLanguage(TEXT_SEND);
    this.gBtnHero.label = LanguageUtil.getLanguage(TEXT_HEROES);
    this.gBtnFps.label = 'Fps';
    this.gTxtInput = this.gInput.addChild(new TextInput());
    this.gTxtInput.size = 24;
    this.gTxtInput.verticalAlign = 'middle';
    this.gTxtInput.anchors = { left: 0, right: 0, top: 0, bottom: 0 };
    this.position.set((GameUtil.stageWidth - this.width) / 2, (GameUtil.stageHeight - this.height) / 2);
    // Closing only detaches the view. GmController keeps it and adds the same one again at the
    // next tap, so listeners belong here and not in active.
    this.gBtnClose.addEventListener(EngineTouchEvent.TOUCH_TAP, this.removeFromParent, this);
    this.gBtnSend.addEventListener(EngineTouchEvent.TOUCH_TAP, this.send, this);
    this.gBtnHero.addEventListener(EngineTouchEvent.TOUCH_TAP, this.askForHeroes, this);
  }

  /** The server may have sent the commands since the window was last open. */
  override active(): void {
    super.active();
    // Without this, each opening would add another set of buttons below the old ones.
    this.gGroupModule.removeChildren();
    for (const [module, commands] of GmManager.getInstance().cmdDic) {
      const button = makeButton('skin_button_json.skin_button_17_png', 168);
      button.label = module;
      button.labelSize = 22;
      // The count is read before the button is added, so the buttons get 0, 68, 136 and so on.
      button.y = ROW * this.gGroupModule.numChildren;
      // These buttons are made afresh and not pooled, so a closure that is never removed can hold
      // the module's commands.
      button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.showCommands(commands));
      this.gGroupModule.addChild(button);
    }
  }

  private showCommands(commands: readonly GmCommandVo[]): void {
    const { gGroupCommand, gSCCommand } = this;
    // Loops over a copy, since removing a button changes the list of children.
    for (const button of [...gGroupCommand.children] as SimpleButton[]) {
      // A button must go back without its listener and its parent, as its next use adds both
      // again.
      button.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.choose, this);
      button.removeFromParent();
      commandButtons.giveBack(button);
    }
    this.gCommands = commands;
    commands.forEach(({ desc }, i) => {
      const button = gGroupCommand.addChild(commandButtons.take());
      button.label = desc;
      button.labelSize = 18;
      button.y = ROW * i;
      button.addEventListener(EngineTouchEvent.TOUCH_TAP, this.choose, this);
    });
    // The animation has to stop first, or it could move the new list away from its top after the
    // reset.
    gSCCommand.stopAnimation();
    gGroupCommand.scrollH = 0;
    gGroupCommand.scrollV = 0;
  }

  /**
   * The button's place in the group is the command's index: the third button leads to
   * gCommands[2].
   */
  private choose({ currentTarget }: EngineTouchEvent): void {
    const { cmd, example } = this.gCommands[this.gGroupCommand.getChildIndex(currentTarget)];
    this.gTxtCmd.text = cmd;
    this.gTxtInput.text = example;
  }

  /**
   * If tryLocally returns true, the text has been dealt with on this client and nothing goes to
   * the server.
   */
  private send(): void {
    const { text } = this.gTxtInput;
    if (!tryLocally(text)) this.sendCommand(text);
  }

  private sendCommand(text: string): void {
    this.dispatchEvent(new LumEvent(GmView.SEND_CMD, text));
  }

  private askForHeroes(): void {
    Alert.show({ text: LanguageUtil.getLanguage(TEXT_ALL_HEROES), yes: 'Go', onYes: () => this.addHeroes(), no: 'No' });
  }

  /**
   * Sends one command for each configured hero, such as "add hero 1003" for id 1003. The input
   * keeps its text, and tryLocally isn't asked.
   */
  private addHeroes(): void {
    for (const { id } of HeroManager.getInstance().heroWholeConfigList) this.sendCommand(`add hero ${id}`);
  }
}

function makeButton(picture: string, width: number): SimpleButton {
  const button = new SimpleButton();
  button.source = picture;
  // Only the area of 20 by 10 pixels at (50, 20) stretches in both directions, so the corners keep
  // their shape at widths as different as 168 and 337.
  button.scale9Grid = { x: 50, y: 20, width: 20, height: 10 };
  button.width = width;
  return button;
}

function makeCommandButton(): SimpleButton {
  const button = makeButton('skin_button_json.skin_button_15_png', 337);
  // Long descriptions take two lines.
  button.txtLabel.width = 305;
  button.txtLabel.textAlign = 'center';
  return button;
}

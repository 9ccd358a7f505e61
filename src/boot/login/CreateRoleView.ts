/*
 * Lets a new player pick one of two figures and a name, and sends both as a `NewRole` with
 * `CREATE`. `configUI` builds the name field and chooses a figure at random; each change of figure
 * goes through `selectSex`, which moves the blinking highlight, proposes a name and updates the
 * `RoleStage`. An edited name is kept when the figure changes, until the player rolls a new one.
 * After sending, the create button rests for a few ticks, and `LoginContoller` passes the request
 * to the service.
 */
import { LumEvent } from '#core/bus/LumEvent';
import { StringRegFilterUtil } from '#core/filter/StringRegFilterUtil';
import type { Image } from '#core/picture/Image';
import { RESProxy } from '#core/res/RESProxy';
import { GameManager } from '#core/state/GameManager';
import { FontManager } from '#core/text/FontManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { GameUtil } from '#core/util/GameUtil';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { TextInput } from '#engine/text/TextInput';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { ConfigManager } from './ConfigManager';
import { RandomName } from './RandomName';
import { RoleStage } from './RoleStage';

const TEXT_BAD_NAME = 26;
const TEXT_PROMPT = 27;
const TEXT_NAME = 28;
const TEXT_TIP = 66;
const NAME_LENGTH = 6;
/**
 * Limits the search for an acceptable proposal, so that a run of refused names can't block the
 * client.
 */
const TRIES = 10;
/** Ticks until another request may be sent. */
const REST = 4;
const BLINK_TIME = 700;
const RESOURCES = ['createRole_json', 'role_1_png', 'role_2_png', 'createRole_bg_jpg'];

/** The data of `CREATE`. */
export interface NewRole {
  /**
   * Has passed `checkName`, since `create` sends no other name.
   */
  name: string;
  /** 1 male, 2 female. */
  sex: number;
}

/** The view in which a new player chooses his figure and name. A name is proposed, so that one tap is enough. */
export class CreateRoleView extends BaseContainer {
  static readonly CREATE = 'CREATE';

  gBg: Image;
  gStage: Group;
  gImgTitle: Image;
  gSex_1: Image;
  gSex_2: Image;
  gTxtName: Label;
  gTxtTip: Label;
  gBtnRoll: SimpleButton;
  gBtnCreate: SimpleButton;
  private gInput: TextInput;
  private gRoles: RoleStage;
  /**
   * 1 or 2 as in `NewRole`; 0 only until `configUI` makes the first choice.
   */
  private gSex: number;
  /** Whether the player has changed the name since the last proposal. */
  private gHasEditName: boolean;
  /** Whether a request was sent a moment ago. */
  private gIsTouched: boolean;

  constructor() {
    super('login.CreateRoleView');
  }

  protected override configUI(): void {
    this.gSex = 0;
    this.gHasEditName = false;
    this.gIsTouched = false;
    this.touchArea = true;
    this.gBg.source = 'createRole_bg_jpg';
    this.gRoles = this.gStage.addChild(new RoleStage());
    this.gTxtName.text = LanguageUtil.getStaticLanguage(TEXT_NAME);
    this.gTxtTip.text = ConfigManager.isQQOrWXPf() ? LanguageUtil.getStaticLanguage(TEXT_TIP) : '';
    this.makeInput();
    // The frames are hidden through alpha and not through `visible`, since the unchosen one still
    // has to take the tap that chooses it.
    this.gSex_1.alpha = 0;
    this.gSex_2.alpha = 0;
    this.gSex_1.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.selectSex(1));
    this.gSex_2.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.selectSex(2));
    this.gBtnRoll.addEventListener(EngineTouchEvent.TOUCH_TAP, this.roll, this);
    this.gBtnCreate.addEventListener(EngineTouchEvent.TOUCH_TAP, this.create, this);
    // This comes last, since it writes into the input and shows a figure on the `RoleStage`, which
    // both have to exist. `gSex` is still 0 here, so the check for an unchanged figure lets either
    // value pass.
    this.selectSex(Math.random() < 0.5 ? 1 : 2, true);
  }

  override fitStage(): void {
    this.height = GameUtil.stageHeight;
    // Centres the view: on a stage 800 wide, a view of 640 starts at 80. On a narrower stage x is
    // negative, so both sides are cut off equally.
    this.x = (GameUtil.stageWidth - this.width) / 2;
    this.gImgTitle.anchors = { horizontalCenter: 0, top: 24 + GameManager.getInstance().topOffsetY };
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gSex_1);
    stopTweens(this.gSex_2);
    // Without this, `rest` could still run for a view that has been left. The pictures are
    // released too, so they have to be loaded again before another such view opens.
    Timer.remove(this, this.rest);
    for (const name of RESOURCES) RESProxy.getInstance().destroyRes(name, true);
  }

  selectSex(sex: number, first = false): void {
    // A second tap on the same figure changes neither the name nor the running highlight.
    if (sex === this.gSex) return;
    this.gSex = sex;
    const [chosen, other] = sex === 1 ? [this.gSex_1, this.gSex_2] : [this.gSex_2, this.gSex_1];
    // The old highlight loops endlessly and would overwrite the alpha of 0 if it weren't stopped
    // first.
    stopTweens(other);
    other.alpha = 0;
    tween(chosen, { loop: true }).to({ alpha: 1 }, BLINK_TIME).to({ alpha: 0.3 }, BLINK_TIME);
    if (first || !this.gHasEditName) this.proposeName();
    this.gRoles.show(sex, first);
  }

  /**
   * Takes the first random name that passes `checkName`. If all ten are refused, the last one
   * stays in the field, and `create` checks it again.
   */
  private proposeName(): void {
    let name = '';
    for (let i = 0; i < TRIES; i++) {
      name = RandomName.getRandomName(this.gSex);
      if (StringRegFilterUtil.checkName(name) === 0) break;
    }
    this.gInput.text = name;
  }

  private roll(): void {
    // The name counts as a proposal again, so the next change of figure may replace it.
    this.gHasEditName = false;
    this.proposeName();
  }

  private create(): void {
    if (this.gIsTouched) return;
    const name = this.gInput.text;
    if (StringRegFilterUtil.checkName(name) !== 0) {
      // An empty field gets the request to enter a name, a refused name the text about bad names.
      // Neither starts the rest, so the player can correct it at once.
      Message.show(LanguageUtil.getStaticLanguage(name ? TEXT_BAD_NAME : TEXT_PROMPT));
      return;
    }
    this.gIsTouched = true;
    this.gBtnCreate.enabled = false;
    // The button comes back by time and not by an answer. If the service refuses the name, this
    // view stays open and the player can try another.
    Timer.add(REST, 1, this, this.rest);
    const role: NewRole = { name, sex: this.gSex };
    this.dispatchEvent(new LumEvent(CreateRoleView.CREATE, role));
  }

  private rest(): void {
    this.gIsTouched = false;
    this.gBtnCreate.enabled = true;
  }

  private makeInput(): void {
    // The input becomes a sibling of the label, so its position of 66, 8 is relative to the
    // label's parent, which must exist by now.
    const input = this.gTxtName.parent!.addChild(new TextInput());
    input.fontFamily = FontManager.getInstance().fontName;
    input.size = 30;
    input.textColor = 0xfff0cc;
    input.textAlign = 'center';
    input.width = 196;
    input.height = 46;
    input.verticalAlign = 'middle';
    input.position.set(66, 8);
    input.maxChars = NAME_LENGTH;
    // Spaces are removed, since some keyboards add one after a completed word.
    input.restrict = '^\\s';
    input.prompt = LanguageUtil.getStaticLanguage(TEXT_PROMPT);
    input.addEventListener(EngineEvent.CHANGE, () => {
      // From now on `selectSex` leaves the name alone.
      this.gHasEditName = true;
    });
    this.gInput = input;
  }
}

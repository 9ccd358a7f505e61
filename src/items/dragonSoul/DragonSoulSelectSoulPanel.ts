/*
 * Lets the player tick souls on a private copy of the choice, which reaches DragonSoulManager only
 * on confirming. A tap on a grid sends an event with the wanted state; the panel checks it,
 * changes its copy and hands new rows to the list, which redraws the ticks. Opening the window
 * again starts from the manager's choice.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { DragonSoulManager } from './DragonSoulManager';

const TITLE = 359;
const TEXT_COUNT = 14584;
const TEXT_FULL = 14585;
const TEXT_OTHER_COLOR = 14586;
const TEXT_TOO_FEW = 14587;

const { getLanguage } = LanguageUtil;
const manager = () => DragonSoulManager.getInstance();
/**
 * Gives undefined for an id that the bag does not have.
 */
const colorOf = (id: number) => BagManager.getInstance().getPropById(id)?.color;

interface Choice {
  readonly soul: PropVo;
  readonly isChosen: boolean;
}

export class DragonSoulSelectGrid extends BaseItemRenderer<Choice> {
  gGrid: PropGrid;
  gBox: Group;
  gImgTick: Image;

  constructor() {
    super('skins.dragonSoulSelectGrid');
    // The grid does not tick itself. It asks for the opposite of its present state, and the tick
    // changes only when the panel sends a new row.
    this.onTap(this.gBox, () =>
      this.appDispatcher(EventName.DRAGON_SOUL_SELECT, { select: !this.data.isChosen, id: this.data.soul.id }),
    );
  }

  protected override drawRow(choice: Choice): void {
    // The souls stay the same objects while the window is open, so a changed tick alone does not
    // set up the grid again.
    if (this.gGrid.propVo !== choice.soul) this.gGrid.setDataByPropVo(choice.soul);
    this.gGrid.hideRBTxt();
    this.gImgTick.visible = choice.isChosen;
  }
}

/** Lets the player choose the souls to compose. Closing the window without 确定 changes nothing. */
export class DragonSoulSelectSoulPanel extends PopPanel {
  gTxtCount: Label;
  gTxtEmpty: Label;
  gBtnOk: SimpleButton;
  gBtnCancel: SimpleButton;
  gList: LumScroller;
  private souls: readonly PropVo[];
  private chosen: number[];

  constructor() {
    super('skins.dragonSoulSelectSoulPanel', Frame.DIALOG_NO_STRIP);
    this.setImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(DragonSoulSelectGrid, 550, 460, 0, 5));
    this.gList.setOrientation('rows', 5);
    this.gList.position.set(19, 110);
    this.onTap(this.gBtnOk, this.confirm);
    this.onTap(this.gBtnCancel, this.close);
  }

  override active(): void {
    super.active();
    this.listen(EventName.DRAGON_SOUL_SELECT, ({ data }) => this.choose(data.id, data.select));
    // Has to be a copy, because choose pushes into it. Without one, ticks would change the
    // manager's list even when the player cancels.
    this.chosen = [...manager().selectDragonSoulList];
    // Fetched once for each opening, and then reused for each redraw.
    this.souls = manager().getComposeDragonSoulList();
    this.gTxtEmpty.visible = !this.souls.length;
    this.updateView(true);
  }

  private updateView(toStart = false): void {
    const { chosen } = this;
    const choices = this.souls.map((soul) => ({ soul, isChosen: chosen.includes(soul.id) }));
    this.gList.updateData(choices, toStart);
    // Reads like 3/5 when three souls are chosen.
    this.gTxtCount.text = getLanguage(TEXT_COUNT, `${chosen.length}/${manager().maxSelectCount}`);
  }

  /**
   * Removing a soul has no conditions. Adding one needs a free place, and the colour of the first
   * chosen soul; comparing with the first is enough, as each later one had to pass the same test.
   * Once the choice is empty, the next soul may have any colour.
   */
  private choose(id: number, select: boolean): void {
    const { chosen } = this;
    if (!select) this.chosen = chosen.filter((other) => other !== id);
    else if (chosen.length >= manager().maxSelectCount) Message.say(TEXT_FULL);
    else if (chosen.length && colorOf(chosen[0]) !== colorOf(id)) Message.say(TEXT_OTHER_COLOR);
    else chosen.push(id);
    this.updateView();
  }

  private confirm(): void {
    // With only one soul chosen the window stays open and the manager's choice is left alone.
    if (this.chosen.length < manager().minSelectCount) {
      Message.say(TEXT_TOO_FEW);
      return;
    }
    // Stored before the event is sent, so that listeners already find the new choice in the
    // manager.
    manager().selectDragonSoulList = this.chosen;
    this.appDispatcher(EventName.SELECT_DRAGON_SOUL_COMPLETE);
    this.close();
  }
}

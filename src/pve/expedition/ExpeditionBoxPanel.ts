/*
 * Shows three consecutive boxes with their prices, and the awards of the one in front. The order
 * of ids in `gIds` is the state behind the window: `showPanel` takes it from the manager, the two
 * side groups rotate it, and `show` stores it and redraws from it. Opening goes out as an event,
 * and the answer reaches the window through the manager's `boxId`, which brings the then current
 * box to the front.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ExpeditionManager } from './ExpeditionManager';
import { M_EXPEDITION_BOX } from './messages';

const TEXT_LACKS = 7618006;
const TEXT_LATER = 7618007;

const manager = () => ExpeditionManager.getInstance();

export class ExpeditionBoxPanel extends PopPanel {
  gImgBg: Image;
  gImgBox_0: Image;
  gImgBox_1: Image;
  gImgBox_2: Image;
  gImgName_0: Image;
  gImgName_1: Image;
  gImgName_2: Image;
  gTxtPrice_0: Label;
  gTxtPrice_1: Label;
  gTxtPrice_2: Label;
  gGroupLeft: Group;
  gGroupRight: Group;
  gAwards: PropRow;
  gTxtHint: Label;
  gBtnOpen: SimpleButton;
  private gIds: readonly number[] = [];

  constructor() {
    super('skins.expeditionBoxPanel', Frame.DIALOG);
    this.setSubImgTitle(236);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getExpeditionBoxBgUrl());
    // Turns the row by one place without asking the manager: [4, 5, 6] becomes [5, 6, 4] on the
    // left and [6, 4, 5] on the right.
    this.onTap(this.gGroupLeft, () => this.show([...this.gIds.slice(1), this.gIds[0]]));
    this.onTap(this.gGroupRight, () => this.show([...this.gIds.slice(-1), ...this.gIds.slice(0, -1)]));
    this.onTap(this.gBtnOpen, this.openBox);
  }

  showPanel(boxId: number): void {
    this.show(manager().getBoxIdArray(boxId));
    this.open();
  }

  override active(): void {
    super.active();
    // Shows the next box, if the player has opened the present one meanwhile.
    this.listen(EventName.UPDATE_EXPEDITION_BOX, () => this.show(manager().getBoxIdArray(manager().boxId)));
  }

  private show(ids: readonly number[]): void {
    this.gIds = ids;
    const boxes = ids.map((id) => manager().getBoxConfigVo(id));
    for (const place of [0, 1, 2] as const) {
      const box = boxes[place];
      // A place without a config ends the method, so the awards, button and hint below keep their
      // last state.
      if (!box) return;
      const look = place ? 'normal' : 'select';
      this[`gImgBox_${place}`].source = `expedition_json.expedition_box_${place}_${box.color}_png`;
      this[`gImgName_${place}`].source = `expedition_json.expedition_box_${look}_${box.color}_png`;
      this[`gTxtPrice_${place}`].text = `${box.price}`;
    }
    const { propVoArray = [], price = 0 } = boxes[0] ?? {};
    const { boxId, score, canOpenBox } = manager();
    this.gAwards.show(propVoArray);
    // The player can browse to other boxes, but the button belongs to the current one and needs
    // enough score.
    this.gBtnOpen.visible = ids[0] === boxId && canOpenBox;
    this.gTxtHint.visible = !this.gBtnOpen.visible;
    // For the current box the text gets the missing score: a price of 500 and a score of 320 give
    // 180.
    this.gTxtHint.text = LanguageUtil.getLanguage(ids[0] === boxId ? TEXT_LACKS : TEXT_LATER, price - score);
  }

  private openBox(): void {
    // Read before the request goes out, because the answer moves `boxId` on and its config would
    // then be another box's.
    const rewards = manager().getBoxConfigVo(manager().boxId)?.propVoArray ?? [];
    this.closeAfter(attempt(EventName.REQUEST_EXPEDITION_OPEN_BOX).until(M_EXPEDITION_BOX), () =>
      GetRewardTipsPanel.show(rewards),
    );
  }
}

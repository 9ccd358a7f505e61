/*
 * Shows the card game's awards in two pop-ups that take their data from the manager. The box panel
 * hands one stage to the shared reward box, which claims through a callback that sends an event.
 * The level panel fills a scrolling list, and each row looks up the awards of its own level while
 * it is drawn.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RewardBoxView } from '../shared/RewardBoxView';
import { CardGameManager } from './CardGameManager';
import { type CardGameLvlNameCfgVo, cardFaceOf, levelPicture } from './records';

const TEXT_NEEDS = 7730601;
const TEXT_LOCKED = 996153;
const TITLE_LEVELS = 7730600;
const LIST = { left: 20, top: 116, width: 548, height: 740, gap: 6 };

const game = () => CardGameManager.getInstance();

/** The awards of a box on the progress bar. */
export class CardGameBoxPanel extends RewardBoxView {
  showPanel(id: number): void {
    const stage = game().getCardGameStageCfgVoDicFromId(id);
    // An id for which the manager has no stage opens nothing.
    if (!stage) return;
    this.open({
      awards: stage.awardList,
      state: stage.status,
      hint: LanguageUtil.getLanguage(TEXT_NEEDS, stage.needNum),
      lockedHint: LanguageUtil.getLanguage(TEXT_LOCKED),
      // The request is sent only when the box calls this, with the id given to this call of
      // `showPanel`.
      claim: () => this.appDispatcher(EventName.REQUEST_CARD_GAME_STAGE_AWARD, { id }),
    });
  }
}

/** A level that a hand can have, with example cards and its awards. */
class CardGameLevelAwardItem extends BaseItemRenderer<CardGameLvlNameCfgVo> {
  gImgLevelName: Image;
  gTxtTip: Label;
  gCards: Group;
  gGroup: PropRow;

  constructor() {
    super('skins.cardGameShowAwardItemSkin');
  }

  protected override drawRow(level: CardGameLvlNameCfgVo): void {
    const awards = game().getLvlAwardListFromLvl(level.lvl);
    this.gImgLevelName.source = levelPicture(level.lvl);
    this.gTxtTip.text = level.desc;
    (this.gCards.children as Image[]).forEach((card, at) => {
      // Pictures beyond the example are hidden. With three example cards, those at index 3 and
      // above disappear and never reach `cardFaceOf`, which would throw on undefined.
      card.visible = at < level.example.length;
      if (card.visible) card.source = cardFaceOf(level.example[at]);
    });
    this.gGroup.show(
      awards.map(({ award }) => award),
      (cell, index) => {
        cell.showNameLabel();
        // The awards were mapped in order, so the cell's index also finds its weight: a
        // `showWeight` of 25 is shown as 25%.
        cell.updateName(`${awards[index].showWeight}%`);
      },
    );
  }
}

/** All levels that a hand can have, and the odds of their awards. */
export class CardGameLevelAwardPanel extends PopPanel {
  gTxtTip: Label;
  readonly gList: LumScroller;

  constructor() {
    super('skins.cardGameShowAwardSkin', Frame.DIALOG);
    const { left, top, width, height, gap } = LIST;
    this.setSubImgTitle(TITLE_LEVELS);
    this.gList = this.addChild(new LumScroller(CardGameLevelAwardItem, width, height, 0, gap));
    this.gList.position.set(left, top);
  }

  override active(): void {
    super.active();
    // Reads the list at each opening, so the panel shows what the manager holds at that moment.
    this.gList.updateData(game().cardGameLvlNameCfgVoList, true);
  }
}

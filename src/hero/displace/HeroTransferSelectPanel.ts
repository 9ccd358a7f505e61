/*
 * Lists the heroes who can receive a transfer from one source, followed by the cards of the chosen
 * target, and lets the player mark them. Of the choice, just the source's id is kept here: taps go
 * to togglePick and fillPicks, which change the picks in HeroDisplaceManager, and updateView then
 * draws the window anew from the manager. The OK button merely closes the window, since the picks
 * are in place by then.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type MaterialPick, PickType } from '../config/materials';
import { HeroUpgradeQualitySoulSelectItem } from '../quality/HeroUpgradeQualitySoulSelectItem';
import { copiesText } from './copiesText';
import { HeroDisplaceManager } from './HeroDisplaceManager';
import { cardsOfTarget, fillPicks, isPicked, togglePick } from './transferPicks';

const TITLE = 259;
const TEXT_COUNT = 14025;

/** Lets the player choose a transfer's target, and then the cards of that hero. */
export class HeroTransferSelectPanel extends PopPanel {
  gImgBg: Image;
  gTxtEmpty: Label;
  gTxtCount: Label;
  gBtnOneKey: SimpleButton;
  gBtnOk: SimpleButton;
  private gList: LumScroller;
  private gSourceId = 0;

  constructor() {
    super('skins.heroTransferSelectPanelSkin', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  static getInstance(): HeroTransferSelectPanel {
    return single(HeroTransferSelectPanel);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getFightLogBgUrl('fightLogBoBg'));
    this.gList = this.addChild(new LumScroller(HeroUpgradeQualitySoulSelectItem, 502, 353));
    this.gList.position.set(43, 120);
    this.gList.setOrientation('rows', 4);
    this.gList.allowMultipleSelection = true;
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, ({ data }) =>
      this.updateView(togglePick(this.gList.dataProvider[data as number] as MaterialPick)),
    );
    this.onTap(this.gBtnOneKey, () => this.updateView(fillPicks()));
    this.onTap(this.gBtnOk, this.close);
  }

  show(sourceId: number): void {
    // The id is stored before updateView runs, because the list of targets is asked for with it.
    this.gSourceId = sourceId;
    this.open();
    this.updateView();
  }

  /** A late answer can come while this window is open. If it is about this hero, he has been transferred already. */
  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.HERO_TRANSFER_SUCC_RETURN, () => {
      // This relies on the manager having dropped its source before the event comes: with 0 there
      // and 2002 here, the window closes.
      if (HeroDisplaceManager.getInstance().transferFromId !== this.gSourceId) this.close();
    });
  }

  /**
   * Redraws even after an objection, so that the mark of a refused entry is set back to what the
   * manager holds.
   */
  private updateView(objection: string | null = null): void {
    if (objection) Message.show(objection);
    const manager = HeroDisplaceManager.getInstance();
    const targets = manager.getHeroListFromHeroId(this.gSourceId).map((id) => ({ type: PickType.HERO, id }));
    const entries = [...targets, ...cardsOfTarget()];
    this.gList.updateData(entries);
    // An empty array adds nothing in flatMap, so if entries 0 and 2 are picked, the result is [0,
    // 2].
    this.gList.selectedIndices = entries.flatMap((entry, at) => (isPicked(entry) ? at : []));
    this.gTxtEmpty.visible = !entries.length;
    // fillPicks starts from the chosen target, so the button is hidden while there is none.
    this.gBtnOneKey.visible = manager.transferToId > 0;
    this.gBtnOk.anchors = manager.transferToId ? { right: 70 } : { horizontalCenter: 0 };
    this.gTxtCount.htmlText = LanguageUtil.getLanguage(TEXT_COUNT, copiesText());
  }
}

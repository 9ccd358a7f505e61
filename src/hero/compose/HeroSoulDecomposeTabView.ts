/*
 * Lets the player choose cards and heroes from a sorted list and asks for a preview of their
 * yield. The choice is a set of positions in the current candidate list, so list and choice have
 * to change together. Switching the camp starts with an empty choice, while a change in the bag or
 * a finished decomposition carries the choice over to the new list. Each change of the choice ends
 * in `choose`, which brings the marks, the counter and the cancel button into line.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_HERO_LOCKED } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { BagManager } from '#items/bag/BagManager';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { TabBar } from '#ui/window/TabBar';
import { type MaterialPick, PickType } from '../config/materials';
import { CampTabs } from '../head/CampTabs';
import { HeroManager } from '../own/HeroManager';
import { objectionTo } from '../star/material/MaterialSlot';
import { HeroSoulDecomposeGrid } from './cells';
import { HeroSoulDecomposeController } from './HeroSoulDecomposeController';
import { HeroSoulDecomposeManager } from './HeroSoulDecomposeManager';

const TEXT_TOTAL = 14056;
const TEXT_COUNT = 14057;
const TEXT_FULL = 14059;
const TEXT_ALL_TAKEN = 14060;
const TEXT_FILLED = 14508;
const TEXT_NONE_CHOSEN = 994292;
const COLOR_COUNT = '#d6cead';

const { getLanguage } = LanguageUtil;
const manager = () => HeroSoulDecomposeManager.getInstance();

/** The page that decomposes cards and heroes into items. */
export class HeroSoulDecomposeTabView extends PopTabView {
  gImgBg: Image;
  gTxtTotal: Label;
  gTxtCount: Label;
  gTxtEmpty: Label;
  gBtnShop: SimpleButton;
  gBtnCancel: SimpleButton;
  gBtnOneKey: SimpleButton;
  gBtnDecompose: SimpleButton;
  gList: LumScroller;
  private gTabs: CampTabs;
  private gGuard: TapGuard;
  private gCandidates: MaterialPick[];
  /**
   * Positions in `gCandidates`, not ids. They lose their meaning as soon as that array is
   * replaced.
   */
  private gChosen: number[];

  constructor() {
    super('skins.heroSoulDecomposeTabView');
  }

  protected override configUI(): void {
    this.gGuard = new TapGuard(300);
    this.gImgBg.loadByURL(UrlManager.getHeroSoulDecomposeBgUrl());
    this.gTabs = this.addChild(new CampTabs(600));
    this.gTabs.position.set(20, 452);
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.updateList, this);
    this.gList = this.addChild(new LumScroller(HeroSoulDecomposeGrid, 628, 0));
    this.gList.anchors = { left: 7, top: 518, bottom: 142 };
    this.gList.setOrientation('rows', 5);
    this.gList.allowMultipleSelection = true;
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, this.onCellTap, this);
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_PROPSHOP_VIEW, PropShopType.HERO_DECOMPOSE));
    this.onTap(this.gBtnCancel, () => this.choose([]));
    this.onTap(this.gBtnOneKey, this.chooseWithOneKey);
    this.onTap(this.gBtnDecompose, this.askForPreview);
  }

  override active(): void {
    super.active();
    this.listen(EventName.HERO_SOUL_DECOMPOSE_UPDATE, () => {
      this.keepChoice();
      this.gList.scrollV = 0;
    });
    // The page's shop sells cards.
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.keepChoice);
    // The tab has to be set before the update, which reads the camp from it.
    this.gTabs.changeIndexOnly(0);
    this.updateList();
  }

  /**
   * Follows the order of the list, not the order in which the player tapped.
   */
  private get picks(): MaterialPick[] {
    return this.gCandidates.filter((_, at) => this.gChosen.includes(at));
  }

  /** Updates the list, and keeps what the player has chosen meanwhile. */
  private keepChoice(): void {
    // This must be read before the candidates are replaced, because the chosen positions belong to
    // the old list.
    const { picks } = this;
    this.findCandidates();
    this.gList.updateData(this.gCandidates);
    // The type is compared too, as a card and a hero may have the same id.
    const isChosen = ({ type, id }: MaterialPick) => picks.some((pick) => pick.type === type && pick.id === id);
    // Picks that are gone drop out and the others get their new positions. With [2, 5] chosen and
    // the card at 2 gone, the choice becomes [4].
    this.choose(this.gCandidates.flatMap((pick, at) => (isChosen(pick) ? at : [])));
  }

  private updateList(): void {
    this.findCandidates();
    this.gList.dataProvider = this.gCandidates;
    this.choose([]);
  }

  private findCandidates(): void {
    this.gCandidates = manager().getListByQualityAndCamp(this.gTabs.index);
    this.gTxtEmpty.visible = !this.gCandidates.length;
    this.gTxtTotal.htmlText = getLanguage(TEXT_TOTAL, HtmlUtil.color(`${this.gCandidates.length}`, COLOR_COUNT));
  }

  /**
   * The one place that sets `gChosen`. Setting it elsewhere would leave the marks and the counter
   * behind.
   */
  private choose(indices: number[]): void {
    this.gChosen = indices;
    this.gList.selectedIndices = indices;
    this.gTxtCount.htmlText = getLanguage(
      TEXT_COUNT,
      HtmlUtil.color(`${indices.length}/${manager().mostAtOnce}`, COLOR_COUNT),
    );
    this.gBtnCancel.visible = indices.length > 0;
  }

  /** The list has already marked the tapped cell. If it can't be chosen, the mark is removed again. */
  private onCellTap({ data }: EngineEvent): void {
    const at = data as number;
    const others = this.gChosen.filter((index) => index !== at);
    // An empty text means that the cell was chosen and is now released without a message. That
    // case skips the checks, or a full choice could not be reduced.
    const objection = this.gChosen.includes(at) ? '' : this.objectionToAdding(this.gCandidates[at]);
    if (objection) Message.show(objection);
    // Just `null` adds the cell. With [3, 7] chosen, a tap on 7 gives [3], and a tap on 9 gives
    // [3, 7, 9], or [3, 7] again if there is an objection.
    this.choose(objection === null ? [...others, at] : others);
  }

  private objectionToAdding(pick: MaterialPick): string | null {
    if (this.gChosen.length >= manager().mostAtOnce) return getLanguage(TEXT_FULL);
    const isLocked = pick.type === PickType.HERO && HeroManager.getInstance().getOneHeroInfoMsg(pick.id)?.isLock;
    return isLocked ? getLanguage(TEXT_HERO_LOCKED) : objectionTo(pick);
  }

  private chooseWithOneKey(): void {
    const room = manager().mostAtOnce - this.gChosen.length;
    // Skips what is already chosen and what `objectionTo` refuses, without showing its reasons.
    const free = this.gCandidates.flatMap((pick, at) =>
      this.gChosen.includes(at) || objectionTo(pick) !== null ? [] : at,
    );
    // Since the list is sorted, the least valuable come first. With a limit of 15 and 12 already
    // chosen, the first 3 free ones are added.
    this.choose([...this.gChosen, ...free.slice(0, room)]);
    // With room for 3, finding 3 or more free ones reports the choice as filled, and finding 2
    // reports that all were taken. Without room, the player reads that the choice was full
    // already.
    Message.say(room ? (free.length >= room ? TEXT_FILLED : TEXT_ALL_TAKEN) : TEXT_FULL);
  }

  private askForPreview(): void {
    if (!this.gGuard.pass()) return;
    // The same array goes to the server and on to the preview window, so both speak of the same
    // picks.
    const { picks } = this;
    if (picks.length) HeroSoulDecomposeController.getInstance().preview(picks);
    else Message.say(TEXT_NONE_CHOSEN);
  }
}

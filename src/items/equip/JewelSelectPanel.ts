/*
 * Lets the player pick a jewel for one hole of one piece. show stores the hole and the piece,
 * fills the list from the bag and opens the window; a tap in a row then sends the request, and the
 * window closes once the hero's record confirms the new jewel. While it is open, changes in the
 * bag refill the list. If nothing fits, a group with a link to the shop takes the list's place.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { HandlerType } from '#core/const/HandlerType';
import { PropType } from '#core/const/PropType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { single } from '#engine/base/single';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { HeroManager } from '#hero/own/HeroManager';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { BagManager } from '../bag/BagManager';
import type { EquipJewelVo } from '../prop/EquipJewelVo';
import type { PropVo } from '../prop/PropVo';
import { JewelSelectItemView } from './JewelSelectItemView';

const TEXT_TO_SHOP = 56020;
const TITLE = 466;

/** Lists the jewels in the bag that fit a hole, the best first. */
export class JewelSelectPanel extends PopPanel {
  gEmptyGroup: Group;
  gTxtLink: Label;
  private gList: LumScroller;
  private gHole: EquipJewelVo;
  private gPiece: PropVo;

  constructor() {
    super('skins.jewelSelectPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  static getInstance(): JewelSelectPanel {
    return single(JewelSelectPanel);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(JewelSelectItemView, 552, 724, 0, 8));
    this.gList.position.set(18, 68);
    this.fitTo(this.gList);
    this.gList.addEventListener(JewelSelectItemView.JEWEL_ITEM_TOUCH, this.inlay, this);
    this.gTxtLink.htmlText = HtmlUtil.u(HtmlUtil.color(LanguageUtil.getLanguage(TEXT_TO_SHOP), ColorUtil.GREEN_STR));
    this.onTap(this.gTxtLink, () => {
      HandlerUtil.doHandler(HandlerType.OPEN_PROPSHOP);
      this.close();
    });
  }

  /**
   * The hole has to be stored before the list is filled, since showJewels reads the jewel type
   * from it.
   */
  show(hole: EquipJewelVo, piece: PropVo): void {
    this.gHole = hole;
    this.gPiece = piece;
    this.showJewels(true);
    this.open();
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, () => this.showJewels(false));
  }

  private showJewels(fromStart: boolean): void {
    // Copied because the sort below works in place and would reorder the array that the bag handed
    // out. The higher template id counts as the better jewel.
    const jewels = [...BagManager.getInstance().getPropsByType(PropType.JEWEL, this.gHole.jewelType)];
    this.gEmptyGroup.visible = !jewels.length;
    this.gList.visible = jewels.length > 0;
    this.gList.updateData(
      jewels.sort((a, b) => b.tid - a.tid),
      fromStart,
    );
  }

  private inlay({ data }: EngineEvent): void {
    const { gHole: jewelVo, gPiece: equipVo } = this;
    // Looked up before the request goes out. Once the jewel is set it has left the bag, and its
    // template id is needed to recognise the answer.
    const jewel = BagManager.getInstance().getPropById(Number(data));
    // `HERO_EQUIP_VO_CHANGE` isn't sent if the new jewel is worth as much as the old one.
    this.closeAfter(
      attempt(EventName.INLAY_JEWEL, { jewelVo, equipVo, jewelPropId: Number(data) }).until(
        HeroManager.getInstance(),
        EventName.HERO_MSG_VO_UPDATE,
        ({ data: hero }) => hero.heroId === equipVo.heroId && equipVo.jewelList[jewelVo.hole]?.tempId === jewel?.tid,
      ),
    );
  }
}

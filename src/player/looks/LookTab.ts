/*
 * Lets the player browse the looks of one kind and put one on. The wardrobe of that kind holds the
 * state; the page keeps only the index chosen in its list. `active` fills the list and starts
 * listening to the wardrobe, and `refresh` brings the cells, details and button up to date after a
 * choice, a change or an expiry. Wearing goes through `LooksController`.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import {
  LOOK_CELLS,
  type LookEntry,
  type LookItem,
  MainRoleChangeMainCityPlateItem,
  MainRoleChangeMainCitySkinItem,
  MainRoleChangeTalkFrameItem,
  MainRoleChangeTitleItem,
  MainRoleChangHeadFrameItem,
} from './LookItem';
import { LooksController } from './LooksController';
import type { LookVo } from './LookVo';
import type { LookKind } from './messages';
import { RoleMsgManager } from './RoleMsgManager';
import type { Wardrobe } from './Wardrobe';

const TEXT_FOR_GOOD = 44262;
const TEXT_WEAR = 7606010;
const TEXT_WORN = 7606011;
const TEXT_NOT_OWNED = 7606012;
export const TEXT_LOOK_CHANGED = 7606013;
const GAP = 10;

/** The page with all looks of one kind, and the details of the chosen one. */
abstract class LookTab extends PopTabView {
  gListPlace: Group;
  gTxtName: Label;
  gTxtTime: Label;
  gTxtDesc: Label;
  gBtnWear: SimpleButton;
  private readonly gList: LumScroller;

  constructor(
    Item: new () => LookItem,
    private readonly kind: LookKind,
  ) {
    super('skins.mainRoleLookTab');
    const { width, height } = this.gListPlace;
    this.gList = this.gListPlace.addChild(new LumScroller(Item, width, height, GAP, GAP));
    // One gap is added to the width because the last column needs none after it. With a width of
    // 530 and cells of 170, (530 + 10) / (170 + 10) gives 3 columns; without the addition it would
    // be 2.
    this.gList.setOrientation('rows', Math.floor((width + GAP) / (LOOK_CELLS[kind].width + GAP)));
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, this.onChoice, this);
    this.onTap(this.gBtnWear, this.wear);
  }

  private get wardrobe(): Wardrobe {
    return RoleMsgManager.getInstance()[this.kind];
  }

  /**
   * The list's entries must keep the order of `wardrobe.list`, as the index is used for both. An
   * index without a look gives undefined.
   */
  private get chosen(): LookVo | undefined {
    return this.wardrobe.list[this.gList.itemIndex];
  }

  override active(): void {
    super.active();
    const { kind, gList } = this;
    const { list, used, updated, switched } = this.wardrobe;
    for (const change of [updated, switched]) this.listen(change, this.refresh);
    gList.dataProvider = list.map((look): LookEntry => ({ kind, look }));
    // Starts at the worn look, or at the first if none is worn. The entries are set beforehand, so
    // the index refers to them.
    gList.itemIndex = used ? list.indexOf(used) : 0;
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    this.gList.dataProvider = [];
    // Leaving the page counts as having seen its looks, including those that were never chosen.
    this.wardrobe.marks.clear();
  }

  private onChoice(): void {
    // Removed before the refresh, so that the cell is drawn without its mark.
    if (this.chosen) this.wardrobe.marks.remove(this.chosen.id);
    this.refresh();
  }

  /**
   * The cells are updated even when nothing is chosen; the details then stay as they were.
   */
  private refresh(): void {
    const { chosen, gList } = this;
    gList.updateData();
    if (!chosen) return;
    const { name, desc, expireTimeConf, expireDate, isActive } = chosen;
    this.gTxtName.text = name;
    this.gTxtDesc.text = desc;
    const lifetime = expireTimeConf
      ? TimeUtil.getTimeStrBySeconds3(expireTimeConf)
      : LanguageUtil.getLanguage(TEXT_FOR_GOOD);
    // The countdown may belong to the look chosen before, and its end would refresh for the wrong
    // look. Below, the countdown always writes the same lifetime, as only its end matters here.
    stopCountDown(this.gTxtTime);
    this.gTxtTime.text = lifetime;
    // When the look expires, its button changes too. A countdown in the list's cell wouldn't do, as the cell may not
    // exist.
    if (isActive && expireDate) countDown(this.gTxtTime, expireDate, () => lifetime, this.refresh.bind(this));
    // Being worn comes first, so a worn look is never offered for wearing, whether it is active or
    // not.
    const isWorn = chosen === this.wardrobe.used;
    this.gBtnWear.label = LanguageUtil.getLanguage(isWorn ? TEXT_WORN : isActive ? TEXT_WEAR : TEXT_NOT_OWNED);
    this.gBtnWear.enabled = isActive && !isWorn;
  }

  /**
   * A tap on the disabled button is answered with its label, which gives the reason: already worn
   * or not owned. After a successful request only a message is shown here, as the wardrobe's own
   * signals refresh the page.
   */
  private wear(): void {
    if (!this.chosen) return;
    if (!this.gBtnWear.enabled) {
      Message.show(this.gBtnWear.label);
      return;
    }
    LooksController.getInstance()
      .requestWear(this.kind, this.chosen.id)
      .done(() => Message.say(TEXT_LOOK_CHANGED));
  }
}

/**
 * Cell class and kind must belong together in these subclasses: the cell brings its own size,
 * while the number of columns is worked out from the kind.
 */
export class MainRoleChangHeadFrameTab extends LookTab {
  constructor() {
    super(MainRoleChangHeadFrameItem, 'headFrame');
  }
}

export class MainRoleChangeTalkFrameTab extends LookTab {
  constructor() {
    super(MainRoleChangeTalkFrameItem, 'talkFrame');
  }
}

export class MainRoleChangeMainCitySkinTab extends LookTab {
  constructor() {
    super(MainRoleChangeMainCitySkinItem, 'mainCitySkin');
  }
}

export class MainRoleChangeTitleTab extends LookTab {
  constructor() {
    super(MainRoleChangeTitleItem, 'title');
  }
}

export class MainRoleChangeMainCityPlateTab extends LookTab {
  constructor() {
    super(MainRoleChangeMainCityPlateItem, 'mainCityPlate');
  }
}

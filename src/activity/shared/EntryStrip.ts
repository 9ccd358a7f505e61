import type { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import type { CellSource } from '#engine/list/List';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LumScroller } from '#ui/list/LumScroller';
import type { Tab } from './EntryIcon';

const PITCH = 112;
/** A part of the next icon is visible, so that the player sees that the strip scrolls. */
const VIEW = { x: 22, width: 596, height: 130 };

/** The row of activities at the top of a hall and of the operate window. */
export class EntryStrip<Entry> extends BaseContainer {
  gLeftArrow: Image;
  gRightArrow: Image;
  private readonly gScroller: LumScroller;

  constructor(Icon: CellSource, choose: (entry: Entry) => void) {
    super('skins.EntryStrip');
    this.gScroller = this.addChildAt(new LumScroller(Icon, VIEW.width, VIEW.height), 1);
    this.gScroller.x = VIEW.x;
    this.gScroller.setOrientation('columns');
    this.gScroller.addEventListener(LumScroller.SCROLL_CHANGE, this.showArrows, this);
    this.gScroller.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: LumEvent<number>) => {
      if (!this.tabs[data].isSelected) choose(this.tabs[data].entry);
    });
  }

  get tabs(): readonly Tab<Entry>[] {
    return this.gScroller.dataProvider as readonly Tab<Entry>[];
  }

  show(tabs: readonly Tab<Entry>[]): void {
    this.gScroller.updateData(tabs);
    this.showArrows();
  }

  /** Scrolls to the selected icon if a part of it is hidden. */
  reveal(): void {
    const index = this.tabs.findIndex(({ isSelected }) => isSelected);
    const left = index * PITCH - this.gScroller.scrollH;
    if (index >= 0 && (left < 0 || left + PITCH > VIEW.width)) this.gScroller.scrollToIndex(index);
    this.showArrows();
  }

  private showArrows(): void {
    const { scrollH } = this.gScroller;
    const last = this.tabs.length * PITCH - VIEW.width;
    this.gLeftArrow.visible = last > 0 && scrollH > 0;
    this.gRightArrow.visible = last > 0 && scrollH < last;
  }
}

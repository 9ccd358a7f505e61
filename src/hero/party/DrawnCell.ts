import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorType } from '#core/color/ColorType';
import { PropType } from '#core/const/PropType';
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { stopTweens } from '#engine/time/tween';
import { HeroHeadItem } from '#ui/item/HeroHeadItem';
import { PropGrid } from '#ui/item/PropGrid';
import { heroRows } from '../config/heroRows';
import type { Drawn } from './revealOrder';

const CELL = 112;
const HEAD = 90;
const HALO = 220;

/**
 * A hero's head or an item in the result of a summon. Its position is its middle. The best results have a light of
 * their colour.
 */
export class DrawnCell extends Container {
  private readonly content: HeroHeadItem | PropGrid;

  constructor({ heroId, items: [item] }: Drawn) {
    super();
    const quality = heroRows.table.get(heroId)?.quality ?? 0;
    if (quality >= ColorType.PURPLE) {
      const halo = this.addChild(new Image(`summon_json.summon_halo_${Math.floor(quality)}_png`));
      halo.position.set(-HALO / 2, -HALO / 2);
      halo.touchEnabled = false;
    }
    if (item) {
      const cell = PropGrid.getPropGrid();
      // God equipment needs its own tips, since each piece has other attributes. They have no buttons: the piece can't
      // be changed here.
      if (item.type === PropType.GOD_EQUIP) {
        cell.setDataByPropVo(item);
        cell.setCallBack(({ propVo: vo }) => {
          if (vo) GameDispatcher.send(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, { vo, isShowGodEquipBtn: false });
        });
      } else cell.setData(item.tid, item.count);
      cell.showNameLabel();
      cell.position.set(-CELL / 2, -CELL / 2);
      this.content = cell;
    } else {
      const head = HeroHeadItem.getItem();
      head.heroId = heroId;
      head.position.set(-HEAD / 2, -HEAD / 2);
      this.content = head;
    }
    this.addChild(this.content);
  }

  dispose(): void {
    stopTweens(this.scale);
    this.removeFromParent();
    this.content.removeFromParent();
    if (this.content instanceof PropGrid) this.content.disposeAndCache();
    else this.content.reset();
  }
}

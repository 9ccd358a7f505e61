/*
 * Holds the client's record of one item, which is filled in two stages. Setting `tid` copies the
 * template's fields and makes new jewel holes; `updatePropMsgData` then stores what the server
 * says of this particular item. The order matters, because the second stage puts jewels into the
 * holes and reads the type that the first has set. A reward needs just the template and a count.
 * Of all the changes, only a new count dispatches an event here.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { AttType } from '#core/const/AttType';
import { PropType } from '#core/const/PropType';
import { UrlManager } from '#core/url/UrlManager';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { AttConst } from '#hero/att/AttConst';
import { AttVo } from '#hero/att/AttVo';
import { attsOfMessage } from '#hero/att/atts';
import type { AttMsgVo } from '#hero/att/messages';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { GodEquipAttrVo } from '../godEquip/GodEquipAttrVo';
import type { GodEquipAttrMsgVo } from '../godEquip/messages';
import { EquipJewelVo } from './EquipJewelVo';
import type { EquipJewelMsgVo, PropMsgVo } from './messages';
import { PropManager } from './PropManager';

/** Bonuses that the tips of treasures and war horses don't list. */
const HIDDEN: readonly number[] = [AttType.GONG_JI_JIA_CHENG, AttType.FANG_YU_JIA_CHENG, AttType.BING_LI_JIA_CHENG];

/**
 * An item. If the player owns it, the record has all that the server says of it. In a list of rewards or costs, `tid`
 * and `count` are enough.
 */
export class PropVo extends EventDispatcher {
  static readonly COUNT_CHANGE = 'PROP_COUNT_CHANGE';

  /** Unique among the player's items; 0 when nobody owns this one. */
  id = 0;
  /** The hero who wears the item; 0 if it isn't worn. */
  heroId = 0;
  isBind = false;
  overTime = 0;
  price = 0;
  fight = 0;

  // Copied from the template's row, `PropConfigVo`.
  name = '';
  type = 0;
  subtype = 0;
  tabType = 0;
  icon = '';
  /** The quality. An owned item's can differ from that of its template. */
  color = 0;
  isShowEffect = 0;
  sort = 0;
  maxNum = 0;
  cd = 0;
  destroyAble = 0;
  useAll = 0;
  batchUse = 0;
  minLv = 0;
  des = '';
  canSell = 0;
  sellType = 0;
  sellTid = 0;
  sellNum = 0;
  linkIdArr: readonly number[] = [];
  effect = 0;
  effectParam: readonly number[] = [];
  strengthMaxLv = 0;
  funId = '';

  fuseLv = 0;
  strengthenLv = 0;
  level = 0;
  star = 0;
  /**
   * Each server update assigns new arrays to the attribute lists, so an array taken from here
   * earlier no longer shows the item's present state.
   */
  baseAttList: AttVo[] = [];
  baseExAttList: AttVo[] = [];
  strengthenAttList: AttVo[] = [];
  levelAttrList: AttVo[] = [];
  starAttrList: AttVo[] = [];
  /** The jewel holes by their numbers, from 1. */
  jewelList: Record<number, EquipJewelVo> = {};
  /** The sum of the attributes of all jewels. */
  jewelAttList: AttVo[] = [];

  dragonSoulAttrList: AttVo[] = [];
  dragonSoulSkillIdList: readonly number[] = [];
  dragonSoulPos = 0;
  quenchLv = 0;
  /** The result of the last rebuilding. It replaces the present attributes only when the player saves it. */
  rebuildDragonSoulAttrList: AttVo[] = [];
  rebuildDragonSoulSkillIdList: readonly number[] = [];

  godEquipQuality = 0;
  godEquipStarStep = 0;
  godEquipRandAttrList: GodEquipAttrVo[] = [];
  godEquipTempRandAttrList: GodEquipAttrVo[] = [];
  godEquipRebuildCount = 0;
  godEquipRebuildFight = 0;

  /** The place in lists of rewards that have an order of their own. */
  sortByOther = 0;

  /**
   * Write these two through the setters `tid` and `count`. A direct write would skip the copying
   * of the template or the event.
   */
  private template = 0;
  private amount = 0;

  get tid(): number {
    return this.template;
  }

  /**
   * Doesn't check for an equal value: setting the same template again brings back its quality and
   * replaces the holes, so jewels are gone until the next server update.
   */
  set tid(tid: number) {
    this.template = tid;
    this.setConfigData();
  }

  get count(): number {
    return this.amount;
  }

  /**
   * An equal count dispatches nothing. As a record starts at 0, setting 0 on a new one is silent
   * too.
   */
  set count(count: number) {
    if (count === this.amount) return;
    this.amount = count;
    this.dispatchEventWith(PropVo.COUNT_CHANGE);
  }

  /** The name as markup, in the colour of the quality. */
  get colorName(): string {
    return HtmlUtil.color(this.name, ColorUtil.getPropColor(this.color));
  }

  /**
   * With an empty `icon`, template 110031 gets the picture for the id 110031.
   */
  get iconUrl(): string {
    return this.icon ? UrlManager.getPropIconConfigUrl(this.icon) : UrlManager.getPropIconUrl(this.tid);
  }

  get isOnBody(): boolean {
    return this.heroId > 0;
  }

  /** Stores the ids only; `updatePropMsgData` stores the rest. */
  parsePropMsgData({ id, tid }: PropMsgVo): void {
    this.id = id;
    this.tid = tid;
  }

  /** Makes this the record of a reward. */
  parseRewardData({ tid, count }: { readonly tid: number; readonly count: number }): void {
    this.tid = tid;
    this.count = count;
  }

  setConfigData(): void {
    const config = PropManager.getInstance().getPropConfigData(this.tid);
    // Comes before the check of the row, so that the holes of a former template never stay, even
    // when the new one is unknown.
    this.jewelList = this.makeHoles();
    if (!config) {
      // An unknown template is logged and not thrown. The other fields keep what they had, which
      // in a new record is their defaults.
      console.log(`??????  prop error:${this.tid}`);
      return;
    }
    this.name = config.name;
    this.type = config.type;
    this.subtype = config.subtype;
    this.tabType = config.tabType;
    this.icon = config.icon;
    this.color = config.color;
    this.isShowEffect = config.isShowEffect;
    this.sort = config.sort;
    this.maxNum = config.maxNum;
    this.cd = config.cd;
    this.destroyAble = config.destroyAble;
    this.useAll = config.useAll;
    this.batchUse = config.batchUse;
    this.minLv = config.minLv;
    this.des = config.des;
    this.canSell = config.canSell;
    this.sellType = config.sellType;
    this.sellTid = config.sellTid;
    this.sellNum = config.sellNum;
    // This array and `effectParam` belong to the template's row and aren't copied. Their readonly
    // types guard against changes in place, which would reach the row.
    this.linkIdArr = config.linkIdArr;
    this.effect = config.effect;
    this.effectParam = config.effectParam;
    this.strengthMaxLv = config.strengthMaxLv;
    this.funId = config.funId;
  }

  /**
   * Expects `tid` to be set already, as `parsePropMsgData` does. The message's own `tid` isn't
   * read here.
   */
  updatePropMsgData(message: PropMsgVo): void {
    // Goes through the setter, which dispatches COUNT_CHANGE before the fields below are stored.
    this.count = message.count;
    this.isBind = message.isBind.value === 1;
    this.overTime = message.overTime;
    this.color = message.color.value;
    this.fuseLv = message.fuseLv.value;
    this.strengthenLv = message.strengthenLv.value;
    this.price = message.price;
    this.fight = message.fight;
    this.level = message.level.value;
    this.star = message.star.value;

    this.baseAttList = sorted(message.baseAttList);
    this.baseExAttList = sorted(message.baseExAttList);
    this.strengthenAttList = sorted(message.strengthenList);
    // Drops attributes without a positive value as well as the hidden ones: of the values 0, 12
    // and 30, where 30 is a hidden bonus, only 12 stays.
    this.levelAttrList = sorted(message.levelAttList).filter(({ type, value }) => value > 0 && !HIDDEN.includes(type));
    this.starAttrList = sorted(message.starAttList);

    this.dragonSoulAttrList = attsOfMessage(message.dragonSoulAttrList);
    this.dragonSoulSkillIdList = message.dragonSoulSkillIdList;
    this.dragonSoulPos = message.dragonSoulPos.value;
    this.quenchLv = message.quenchLv.value;
    this.rebuildDragonSoulAttrList = attsOfMessage(message.rebuildDragonSoulAttrList);
    this.rebuildDragonSoulSkillIdList = message.rebuildDragonSoulSkillIdList;

    this.setJewels(message.jewelList);
    // A jewel's power is worked out from its template's attributes and replaces the `fight` stored
    // above. Without a row in the jewels' table, the calculation gets an empty list.
    if (this.type === PropType.JEWEL) {
      const jewel = PropManager.getInstance().getJewelPropConfigData(this.tid);
      this.fight = AttConst.getFightByAttVoList(jewel?.propertys ?? []);
    }

    this.godEquipQuality = message.godEquipQuality.value;
    this.godEquipStarStep = message.godEquipStarStep.value;
    this.godEquipRandAttrList = randomAttributes(message.godEquipRandAttList);
    this.godEquipTempRandAttrList = randomAttributes(message.godEquipTempRandAttList);
    this.godEquipRebuildCount = message.godEquipRebuildCount;
    this.godEquipRebuildFight = message.godEquipRebuildFight;
  }

  /**
   * Builds the holes from the equipment's row; anything that isn't equipment has none. A row with
   * an empty `holes` list takes its holes from `lockHoles` instead, so a piece starts with all
   * holes open or all locked.
   */
  private makeHoles(): Record<number, EquipJewelVo> {
    const equip = PropManager.getInstance().getEquipPropConfigData(this.tid);
    if (!equip) return {};
    const locked = !equip.holes.length;
    const holes: Record<number, EquipJewelVo> = {};
    // With `holes` empty and `lockHoles` [2, 3], hole 1 takes colour 2 and hole 2 colour 3. Both
    // get −1 as their jewel, and each takes its unlocking item from the same index.
    (locked ? equip.lockHoles : equip.holes).forEach((jewelType, index) => {
      const hole = new EquipJewelVo();
      hole.hole = index + 1;
      hole.jewelType = jewelType;
      if (locked) {
        hole.tempId = -1;
        hole.unLockItemTid = equip.unLockItemTids[index];
      }
      holes[hole.hole] = hole;
    });
    return holes;
  }

  /**
   * Puts the message's jewels into their holes and adds up their attributes by type: two jewels
   * with 10 and 15 of one type give a single entry of 25. A number without a hole is skipped, and
   * empty or locked holes add nothing.
   */
  private setJewels(jewels: readonly EquipJewelMsgVo[]): void {
    const sums = new Map<number, AttVo>();
    for (const jewel of jewels) {
      const hole = this.jewelList[jewel.hole.value];
      hole?.setData(jewel);
      for (const { type, value } of hole?.propertys ?? []) {
        // The sum needs an object of its own, because adding to the jewel's attribute would change
        // the template's row.
        const sum = sums.get(type) ?? new AttVo(type);
        sum.value += value;
        sums.set(type, sum);
      }
    }
    // A Map keeps the order of insertion, so the types stand in the order in which the jewels
    // first brought them.
    this.jewelAttList = [...sums.values()];
  }
}

function sorted(list: readonly AttMsgVo[]): AttVo[] {
  return attsOfMessage(list).sort(AttConst.sortAtt);
}

/**
 * Makes new objects for each list, so the present and the temporary attributes never share an
 * entry.
 */
function randomAttributes(list: readonly GodEquipAttrMsgVo[]): GodEquipAttrVo[] {
  return list.map((message) => {
    const attribute = new GodEquipAttrVo();
    attribute.setData(message);
    return attribute;
  });
}

/*
 * Lets the player put together a party for one expedition and send it out. The party is held
 * twice: the slots show it, and the manager's selection is what the conditions and the request are
 * computed from, so `putIn` and `takeOut` change both together. Touches in the picker arrive as
 * events and end in the same two methods, as does the automatic choice. The window closes when its
 * expedition is replaced or has set out.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { HeroVo } from '#hero/own/HeroVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type Condition, EXPEDITION_HELP, ExpeditionCondition } from './ExpeditionConst';
import { ExpeditionHeroItem, ExpeditionHeroList } from './ExpeditionHeroList';
import { ExpeditionManager } from './ExpeditionManager';
import { ExpeditionUtil } from './ExpeditionUtil';
import type { ExpeditionVo } from './ExpeditionVo';
import { canAffordDispatch, dispatchCostText, showDispatchItem } from './errands';

const TEXT_MET = 994092;
const TEXT_UNMET = 994105;
const TEXT_NO_PARTY = 994125;
const TEXT_SENT = 994126;
const TEXT_CHOSEN = 994161;
const TEXT_NEEDS = 7618008;
const SLOTS = [0, 1, 2];
const CONDITIONS = [0, 1, 2, 3] as const;

const { getLanguage } = LanguageUtil;
const manager = () => ExpeditionManager.getInstance();

/**
 * A condition without a text id gives an empty string, so `getLanguage` isn't called without an
 * id.
 */
function nameOf(condition: Condition, isShort = false): string {
  const textId = ExpeditionUtil.getExpeditionConditionLangId(condition, isShort);
  return textId ? getLanguage(textId) : '';
}

export class ExpeditionDispatchPanel extends PopPanel {
  gImgBg: Image;
  gTxtName: Label;
  gGroupSlots: Group;
  gGroupConditions: Group;
  gImgCondition_0: Image;
  gImgCondition_1: Image;
  gImgCondition_2: Image;
  gImgCondition_3: Image;
  gTxtCondition_0: Label;
  gTxtCondition_1: Label;
  gTxtCondition_2: Label;
  gTxtCondition_3: Label;
  gTxtTip: Label;
  gGroupPicker: Group;
  gImgCost: Image;
  gTxtCost: Label;
  gBtnOneKey: SimpleButton;
  gBtnDispatch: SimpleButton;
  gBtnRules: SimpleButton;
  private gVo: ExpeditionVo;
  /** The expedition that the window shows. After a refresh of the list, another one may have the same `id`. */
  private configId: number;
  private gSlots: ExpeditionHeroItem[];
  private gPicker: ExpeditionHeroList;

  constructor() {
    super('skins.expeditionDispatchPanel', Frame.MAIN);
    this.setImgTitle(236);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getExpeditionDispatchBgUrl());
    this.gPicker = this.gGroupPicker.addChild(new ExpeditionHeroList());
    // The slots are made once for the largest party. `open` then hides those that an expedition
    // doesn't use.
    this.gSlots = SLOTS.map(() => this.gGroupSlots.addChild(new ExpeditionHeroItem()));
    // A tap on an empty slot does nothing, because its `vo` is null.
    for (const slot of this.gSlots) this.onTap(slot, () => slot.data.vo && this.takeOut(slot.data.vo));
    for (const at of CONDITIONS) {
      // The condition is looked up at the time of the tap, so the handler stays right when the
      // window is opened for another expedition.
      this.onTap(this[`gImgCondition_${at}`], () => Message.say(TEXT_NEEDS, nameOf(this.conditions[at])));
    }
    this.onTap(this.gImgCost, () => showDispatchItem(this.gVo));
    this.onTap(this.gBtnRules, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, EXPEDITION_HELP));
    this.onTap(this.gBtnOneKey, this.chooseAll);
    this.onTap(this.gBtnDispatch, this.dispatch);
  }

  /**
   * Prepares the window for this expedition before showing it. The selection lives in the shared
   * manager and would otherwise carry over from the last visit, so it is cleared along with the
   * slots, before the conditions are evaluated.
   */
  override open(vo: ExpeditionVo): void {
    this.gVo = vo;
    // Kept apart from `gVo` because the manager refills existing records in place, so
    // `gVo.configId` can change under the window.
    this.configId = vo.configId;
    manager().clearSelection();
    this.gPicker.setData(vo);
    this.gTxtName.text = vo.config?.name ?? '';
    this.gTxtCost.htmlText = dispatchCostText(vo);
    this.gSlots.forEach((slot, at) => {
      // With a slot count of 2, places 0 and 1 are shown and place 2 is hidden. Without a config
      // no slot is shown.
      slot.visible = at < (vo.config?.heroSlotCount ?? 0);
      slot.data = { vo: null };
    });
    for (const at of CONDITIONS) {
      const condition = this.conditions[at];
      this.gGroupConditions.children[at].visible = !!condition;
      if (!condition) continue;
      this[`gImgCondition_${at}`].load('expedition_json', ExpeditionUtil.getExpeditionConditionUrl(condition));
      // Quality conditions use the short form of the name here, while the message on a tap uses
      // the long one.
      this[`gTxtCondition_${at}`].text = nameOf(condition, condition[0] === ExpeditionCondition.QUALITY);
    }
    this.updateConditions();
    super.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.EXPEDITION_HERO_ITEM_SELECTED, ({ data }) =>
      data.select ? this.putIn(data.heroVo) : this.takeOut(data.heroVo),
    );
    this.listen(EventName.UPDATE_EXPEDITION_LIST, this.closeIfGone);
    this.listen(EventName.UPDATE_EXPEDITION_DATA, this.closeIfGone);
  }

  /**
   * Looks the expedition up again by `id`, since a new list holds new objects. The window closes
   * if the id is gone, if it now stands for another config, or if the expedition is no longer
   * waiting to be sent.
   */
  private closeIfGone(): void {
    const now = manager().expeditionVoArray.find(({ id }) => id === this.gVo.id);
    if (now?.configId !== this.configId || !now.isNotDispatch) this.close();
  }

  private get conditions(): readonly Condition[] {
    return this.gVo.config?.dispatchCondition ?? [];
  }

  /**
   * One flag for each condition of the expedition, computed from the manager's selection at every
   * read. Without conditions the array is empty, and `every` then counts the party as ready.
   */
  private get met(): boolean[] {
    return manager().getConditionStateOfDispatch(this.gVo.configId);
  }

  private updateConditions(): void {
    const { met } = this;
    const isReady = met.every(Boolean);
    for (const at of CONDITIONS) {
      // Places beyond the expedition's conditions have no flag and are drawn as unmet, but `open`
      // has hidden them.
      this[`gImgCondition_${at}`].filters = met[at] ? [] : [ColorUtil.GRAY_FILTER];
      this[`gTxtCondition_${at}`].textColor = met[at] ? ColorUtil.GREEN_NUM : 0xc9b896;
    }
    this.gTxtTip.text = getLanguage(isReady ? TEXT_MET : TEXT_UNMET);
    this.gTxtTip.textColor = isReady ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
  }

  /**
   * Fills the first visible free slot. Without one it returns before touching the selection, so
   * the manager never gets a hero from here that no slot shows.
   */
  private putIn(hero: HeroVo): void {
    const slot = this.gSlots.find(({ visible, data }) => visible && !data.vo);
    if (!slot) return;
    slot.data = { vo: hero };
    manager().pushSelectedHeroId(hero);
    this.updateConditions();
  }

  private takeOut(hero: HeroVo): void {
    for (const slot of this.gSlots) if (slot.data.vo === hero) slot.data = { vo: null };
    // The selection has to change before the event goes out, because the picker redraws its marks
    // from it.
    manager().removeSelectedHeroId(hero);
    this.appDispatcher(EventName.EXPEDITION_HERO_ITEM_DELETE, hero);
    this.updateConditions();
  }

  /**
   * Replaces the party by the manager's proposal. The proposal consists of `expeHeroId` numbers,
   * which hold for the manager's present hero array, and ids that no longer match a hero are
   * dropped.
   */
  private chooseAll(): void {
    const party = manager()
      .getOneKeyDispatchHeroIdArray(this.gVo.configId)
      .flatMap((id) => manager().getHeroVoByExpeheroId(id) ?? []);
    Message.say(party.length ? TEXT_CHOSEN : TEXT_NO_PARTY);
    // With no proposal, the party that the player has already chosen stays in place.
    if (!party.length) return;
    // All slots are emptied first, since `putIn` ignores heroes for whom it finds no free slot.
    for (const { data } of this.gSlots) if (data.vo) this.takeOut(data.vo);
    for (const hero of party) {
      this.putIn(hero);
      this.appDispatcher(EventName.EXPEDITION_HERO_ITEM_AUTO_SELECTED, hero);
    }
  }

  private dispatch(): void {
    const { gVo } = this;
    if (!canAffordDispatch(gVo)) return;
    if (!this.met.every(Boolean)) {
      Message.say(TEXT_UNMET);
      return;
    }
    // Both getters build new arrays, so the request keeps its party even if the selection is
    // cleared afterwards.
    const { selectedHeroIdArray: heroIdArray, selectedHeroCardTidArray: heroCardTidArr } = manager();
    // Searches the manager's list and doesn't ask `gVo`, as a new list may have replaced that
    // object by the time the answer comes.
    const hasSetOut = () => manager().expeditionVoArray.some((vo) => vo.id === gVo.id && vo.isDispatching);
    const request = attempt(EventName.REQUEST_EXPEDITION_DISPATCH, { id: gVo.id, heroIdArray, heroCardTidArr })
      .until(EventName.UPDATE_EXPEDITION_DATA, hasSetOut)
      .done(() => Message.say(TEXT_SENT));
    // The window closes once the request is sent. The success message waits until the expedition
    // is seen to be under way.
    if (request.isSent) this.close();
  }
}

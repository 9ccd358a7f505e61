/*
 * Draws a formation from its record and sends the requests to activate or raise it. Level 0 means
 * not yet active, and the texts, the colours and the seal depend on that. Both buttons lead to
 * `ask`, which reports success once the record's level has gone up. Rows are drawn again with
 * other formations, so `drawRow` sets each part anew and the heads are used again.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { iconUrlOf } from '#items/prop/propOf';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { paintName } from '#ui/item/paintName';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { AttConst } from '../att/AttConst';
import { HeroHeadViewII } from '../head/HeroHeadViewII';
import { addCaption } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';
import { HeroFormationManager } from './HeroFormationManager';
import { C_HERO_FORMATION_ACTIVATE, C_HERO_FORMATION_UPGRADE, M_HERO_FORMATION_INFO } from './messages';
import type { HeroFormationItemVo } from './records';

const TEXT_COLLECTED = 7106102;
const TEXT_WOULD_GIVE = 7106103;
const TEXT_GIVES = 7106104;
const TEXT_ACTIVATED = 7106105;
const TEXT_RAISED = 7106106;
/**
 * Leaves 12 between full-size heads, since 102 − 90 = 12.
 */
const HEAD = { size: 90, pitch: 102 };
/** The width left of the button. With more than four heroes, their heads get smaller. */
const HEADS_ROOM = 4 * HEAD.pitch;
const Colour = { MET: ColorUtil.GREEN_NUM, SHORT: ColorUtil.RED_NUM, IDLE: 0x9d8b71 } as const;

/** A row with a formation: its heroes, its attributes, and the button that activates or raises it. */
export class HeroFormationItem extends BaseItemRenderer<HeroFormationItemVo> {
  gImgBg: Image;
  gTxtTitle: Label;
  gTxtState: Label;
  gHeads: Group;
  gTxtAttr: Label;
  gCost: Group;
  gImgCost: Image;
  gTxtCost: Label;
  gImgSeal: Image;
  gBtnActivate: SimpleButton;
  gBtnRaise: SimpleButton;
  /**
   * Grows to the longest formation drawn so far and never shrinks. An entry beyond the current
   * heroes looks up the id `undefined`, and is hidden if `getHeroConfigData` gives null for it.
   */
  private gMembers: { head: HeroHeadViewII; name: Label }[];

  constructor() {
    super('skins.heroFormationItem');
  }

  protected override configUI(): void {
    this.gMembers = [];
    this.gImgCost.loadByURL(iconUrlOf(MoneyId.HERO_FORMATION));
    this.gBtnActivate.addBubble();
    this.onTap(this.gBtnActivate, () => this.ask(C_HERO_FORMATION_ACTIVATE, TEXT_ACTIVATED));
    this.onTap(this.gBtnRaise, this.raise);
  }

  protected override drawRow(formation: HeroFormationItemVo): void {
    if (!formation) return;
    const { getLanguage } = LanguageUtil;
    const { title, lv, heroList, attrPerLevel, isActive, hasNextLevel, totalNum } = formation;
    // Goes by the history of heroes, not by the list of those the player has now.
    const collected = heroList.filter((id) => HeroManager.getInstance().checkHasHistoryGetHeroId(id)).length;
    // Level 0 counts as 1, so an inactive formation shows what its first level would give. With 50
    // per level, level 0 shows 50 and level 3 shows 150.
    const bonus = attrPerLevel.map(
      ({ type, value }) => AttConst.getAttName(type) + AttConst.getAttValue(type, value * Math.max(1, lv), null, 21),
    );
    this.gImgBg.source = lv ? 'heroFormation_json.formation_rowLit_png' : 'heroFormation_json.formation_row_png';
    this.gTxtTitle.text = title;
    this.gTxtState.text = lv ? getLanguage(TEXT_LEVEL, lv) : getLanguage(TEXT_COLLECTED, collected, heroList.length);
    this.gTxtAttr.htmlText = getLanguage(lv ? TEXT_GIVES : TEXT_WOULD_GIVE, bonus.join('　'));
    this.gTxtAttr.textColor = lv ? Colour.MET : Colour.IDLE;
    // `isActive` stands for a formation that waits to be activated. Whether it already is active
    // shows in `lv`.
    this.gBtnActivate.visible = isActive;
    this.gBtnRaise.visible = hasNextLevel;
    this.gCost.visible = hasNextLevel;
    this.gTxtCost.text = `${totalNum}`;
    this.gTxtCost.textColor = HeroFormationManager.getInstance().canRaise(formation) ? Colour.MET : Colour.SHORT;
    // The seal appears if there is neither button. With a level it marks the top level; without
    // one it marks a formation that still lacks something.
    this.gImgSeal.visible = !isActive && !hasNextLevel;
    this.gImgSeal.source = lv ? 'heroFormation_json.formation_top_png' : 'heroFormation_json.formation_lacking_png';
    this.showMembers(heroList);
  }

  private showMembers(heroIds: readonly number[]): void {
    // Up to four heroes keep the full pitch of 102. Six share 408, which gives a pitch of 68 and
    // heads of 90 × 68 / 102 = 60. An empty list divides by zero, but the minimum is still 102.
    const pitch = Math.min(HEAD.pitch, HEADS_ROOM / heroIds.length);
    const size = (HEAD.size * pitch) / HEAD.pitch;
    while (this.gMembers.length < heroIds.length) {
      const head = this.gHeads.addChild(new HeroHeadViewII());
      const name = addCaption(this.gHeads, [0, 93, HEAD.pitch, 24], 20);
      name.leastSize = 14;
      this.gMembers.push({ head, name });
    }
    this.gMembers.forEach(({ head, name }, at) => {
      head.scale.set(size / HEAD.size);
      // Smaller heads keep their lower edge at 90, just above the names: a head of 60 starts at
      // 30.
      head.position.set(pitch * at, HEAD.size - size);
      // Centres a name as wide as the pitch under its head. For a head of 60 and a pitch of 68 it
      // starts 4 to the left of the head.
      name.x = head.x + (size - pitch) / 2;
      name.width = pitch;
      const hero = HeroManager.getInstance().getHeroConfigData(heroIds[at]);
      head.visible = hero !== null;
      name.text = hero?.name ?? '';
      // Comes after the head is hidden and the name emptied, so nothing of an earlier hero
      // remains.
      if (!hero) return;
      head.heroId = hero.id;
      head.groupHeroIDs = heroIds;
      paintName(name, hero.quality);
    });
  }

  private raise(): void {
    // `totalNum` is the price of the next level in points. `drawRow` shows the same number beside
    // the button.
    const price = [{ tid: MoneyId.HERO_FORMATION, count: this.data.totalNum }];
    if (canPay(price)) this.ask(C_HERO_FORMATION_UPGRADE, TEXT_RAISED);
  }

  private ask(Command: typeof C_HERO_FORMATION_ACTIVATE | typeof C_HERO_FORMATION_UPGRADE, textId: number): void {
    const { data: formation } = this;
    // The level is read before the request and serves as the mark to compare with. The manager
    // writes new levels into this same record, so a formation at 2 is done when a message makes it
    // 3. The title is kept as well, so the message names the right formation even if the row has
    // changed.
    const { id, title, lv } = formation;
    attempt(Command, { id })
      .until(M_HERO_FORMATION_INFO, () => formation.lv > lv)
      .done(() => Message.say(textId, title));
  }
}

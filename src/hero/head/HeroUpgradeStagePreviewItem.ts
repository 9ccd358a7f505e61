/*
 * Shows one stage of a hero: its name, whether the hero has reached it, the attributes it raises
 * and up to three effect pictures. Rows come from a pool through `getItem`, and `setData` rewrites
 * every part, so nothing of the previous hero remains. `dispose` gives the row back for reuse
 * instead of destroying it.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { AttType } from '#core/const/AttType';
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import type { Rect } from '#engine/ui/Rect';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { AttConst } from '../att/AttConst';
import { HeroManager } from '../own/HeroManager';
import { HeroUtil } from '../own/HeroUtil';

const TEXT_REACHED = 14031;
const TEXT_AHEAD = 14032;

/**
 * Gains are stored in hundredths of a percent: 600 becomes "+6%", and 250 becomes "+2.5%".
 */
const gainLine = ([type, gain]: readonly number[]) =>
  `${AttConst.getAttName(type)}：${HtmlUtil.color(`+${gain / 100}%`, ColorUtil.WHITE_STR)}`;

/** A row of 540 × 118 with what a stage gives, and whether the hero has reached it. */
export class HeroUpgradeStagePreviewItem extends BaseContainer {
  private static readonly rows = new Pool(() => new HeroUpgradeStagePreviewItem());

  gStageTxt: Label;
  gReachedTxt: Label;
  gEffectTxt: Label;
  gEffectImg0: Image;
  gEffectImg1: Image;
  gEffectImg2: Image;
  gCover: Rect;

  constructor() {
    super('skins.heroUpgradeStagePreviewItem');
  }

  static getItem(): HeroUpgradeStagePreviewItem {
    return HeroUpgradeStagePreviewItem.rows.take();
  }

  setData(heroId: number, stage: number): void {
    const heroes = HeroManager.getInstance();
    // A hero that the player doesn't have counts as stage 0. With a hero at stage 1, row 1 is
    // reached and row 2 is ahead and covered.
    const isReached = stage <= (heroes.getOneHeroInfoMsg(heroId)?.stage ?? 0);
    this.gReachedTxt.textColor = isReached ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    this.gReachedTxt.textId = isReached ? TEXT_REACHED : TEXT_AHEAD;
    this.gCover.visible = !isReached;
    this.gStageTxt.text = `${HeroUtil.getHeroStageName(stage)}+${stage}`;

    // A stage without configuration gives no gains and an empty `attrList`, so the text is empty
    // and the pictures are hidden.
    const { attack = 0, defend = 0, hp = 0, attrList = [] } = heroes.getUpgradeStageConfig(heroId, stage) ?? {};
    const gains = [
      [AttType.GONG_JI, attack],
      [AttType.FANG_YU, defend],
      [AttType.DAI_BING_SHU, hp],
    ].filter(([, gain]) => gain);
    this.gEffectTxt.htmlText = gains.map(gainLine).join('\n');
    // The pictures are matched by position. Two effects fill the first two and hide the third, and
    // a fourth effect would not be shown.
    [this.gEffectImg0, this.gEffectImg1, this.gEffectImg2].forEach((image, at) => {
      const effect = attrList[at];
      image.visible = effect !== undefined;
      if (effect) image.load('hero_json', `attr_${effect.type}_${effect.value}_png`);
    });
  }

  /** Returns the row to the pool. The caller has already removed it from its parent. */
  override dispose(): void {
    HeroUpgradeStagePreviewItem.rows.giveBack(this);
  }
}

/*
 * Shows a hero's head and animates the experience gained in a fight, level by level. Items come
 * from a pool: `setData` must fill one before `turn` flips it, and the end of the flip calls
 * `setExp`, which runs the bar. All movements go through `cues`, so `dispose` can stop them
 * together before it gives the item back. After that the caller must not use the item any more.
 */
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HeroHeadBaseView } from '#hero/head/HeroHeadBaseView';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import type { Label } from '#ui/text/Label';
import type { HeroFightExpRewardMsgVo } from '../../data/messages';
import { Cues } from '../show/Cues';

const TEXT_FULL = 32626;
const LEVEL_UP = 5021;
const FULL = 10000;
const BAR_WIDTH = 104;
const SCALE = 0.8;
const TURN_STEP = 150;
/** Milliseconds for filling a level, which depend on the number of levels. */
const FILL_TIMES = [
  [3, 400],
  [7, 300],
  [12, 200],
  [20, 150],
] as const;
const FASTEST_FILL = 100;

/**
 * Experience counts up to 10000 for a level: 2500 gives a width of 26 of the 104 pixels, and
 * anything above 10000 stays at 104.
 */
const widthAt = (exp: number) => Math.floor((Math.min(exp, FULL) * BAR_WIDTH) / FULL);

/** A hero after a won fight, with the experience that he has gained. */
export class FightResultViewHeroHead extends BaseContainer {
  static readonly CACHE_POOL = new Pool(() => new FightResultViewHeroHead());

  gImgBar: Image;
  gTxtExp: Label;
  gImgBestDps: Image;
  /**
   * Index 0 puts the head behind the parts of the skin, so the bar and the texts are drawn over
   * it.
   */
  private readonly gHead = this.addChildAt(new HeroHeadBaseView(), 0);
  private readonly cues = new Cues();
  private gData: HeroFightExpRewardMsgVo | null = null;

  constructor() {
    super('skins.fightResultHeroHead');
    // With the pivot in the middle, the change of `scaleX` in `turn` flips the item around its
    // centre and not around its left edge.
    this.pivot.x = this.width / 2;
    this.gHead.scale.set(SCALE);
    this.gHead.shownAt = SCALE;
    Effect.preLoadEffect(LEVEL_UP);
  }

  static getFightResultViewHeroHead(): FightResultViewHeroHead {
    return FightResultViewHeroHead.CACHE_POOL.take();
  }

  set isBestDps(value: boolean) {
    this.gImgBestDps.visible = value;
  }

  setData(record: HeroFightExpRewardMsgVo): void {
    const { gHead } = this;
    this.gData = record;
    gHead.heroId = record.tid.value;
    gHead.isShowLv = true;
    gHead.isShowEmBattleId = false;
    this.gTxtExp.text = '';
    this.gImgBar.width = 0;
  }

  /** Turns the head over like a card, and then fills the bar of experience. */
  turn(): void {
    this.scaleX = 0;
    this.cues
      .move<BaseContainer>(this)
      .to({ scaleX: 1 }, TURN_STEP)
      .to({ scaleX: 0 }, TURN_STEP)
      .to({ scaleX: 1 }, TURN_STEP)
      .call(this.setExp, this);
  }

  setExp(): void {
    if (!this.gData) return;
    const { gImgBar } = this;
    const [exp, newExp] = [this.gData.exp.value, this.gData.newExp.value];
    const levels = this.gData.newLv.value - this.gData.lv.value;
    const bar = this.cues.move(gImgBar);
    if (levels <= 0) {
      this.write(newExp);
      // A bar that was full and hasn't changed gets its width at once; other changes within a
      // level take 300 milliseconds.
      bar.to({ width: widthAt(newExp) }, exp >= FULL && exp === newExp ? 0 : 300);
      return;
    }
    // The first limit that isn't exceeded counts, so `FILL_TIMES` must stay in ascending order.
    // Five levels take 300 milliseconds each, 21 levels 100 each.
    const time = FILL_TIMES.find(([most]) => levels <= most)?.[1] ?? FASTEST_FILL;
    this.write(exp);
    gImgBar.width = widthAt(exp);
    // Each round fills the bar, empties it and celebrates. For two levels that is 2 × 400
    // milliseconds, and then 500 for the rest up to `newExp`.
    for (let i = 0; i < levels; i++) bar.to({ width: BAR_WIDTH }, time).set({ width: 0 }).call(this.celebrate, this);
    bar.call(() => this.write(newExp)).to({ width: widthAt(newExp) }, 500);
  }

  /** Gives the item back to the pool. The caller has to remove it from the display. */
  override dispose(): void {
    // Stopping comes first, or a movement still running would go on changing an item that the pool
    // may already have handed out again.
    this.cues.stop();
    this.gData = null;
    this.isBestDps = false;
    // The flip may have been stopped halfway, which would leave the next user of the item with a
    // narrow or invisible head.
    this.scaleX = 1;
    FightResultViewHeroHead.CACHE_POOL.giveBack(this);
  }

  private write(exp: number): void {
    // The value is in hundredths of a percent: 2550 is written as 25.5%.
    this.gTxtExp.text = exp >= FULL ? LanguageUtil.getLanguage(TEXT_FULL) : `${exp / 100}%`;
  }

  private celebrate(): void {
    // The effect is played twice, the second time mirrored, so that the two halves complete each
    // other around the centre.
    for (const scaleX of [0.6, -0.6]) this.cues.play(LEVEL_UP, this, this.width / 2, 56, scaleX);
  }
}

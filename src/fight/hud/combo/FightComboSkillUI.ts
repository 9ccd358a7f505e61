/*
 * Fills a list of skills for each side and then presents the attacker's skills in the middle of
 * the screen, one after another. For each skill, announce shows the band, the icon and the
 * bonuses. When the bonuses begin to fade, flyToList sends the icon to the left button, and when
 * they are gone, announce goes on with the rest. The defender's skills are only listed.
 */
import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { ease } from '#engine/time/ease';
import { stopTweens } from '#engine/time/tween';
import type { HeroGroupSkillConfigVo } from '#hero/config/configs';
import { FightTween } from '../../time/FightClock';
import { FightComboSkillAtt } from './FightComboSkillAtt';
import { FightComboSkillIcon } from './FightComboSkillIcon';
import { FightComboSkillList } from './FightComboSkillList';

/** Milliseconds until the opening animation is over and the buttons are in their places. */
const FIRST_FLASH = 1200;
/**
 * Shorter than the 500 ms in which the bonuses fade. The icon has thus landed before the next
 * skill uses it again.
 */
const FLIGHT = 400;
const BUTTON = { x: 22, y: 20 };

type Combos = readonly HeroGroupSkillConfigVo[];

/** Both sides' lists of combo skills. The attacker's skills are shown one by one, and each then flies into his list. */
export class FightComboSkillUI extends Container {
  private readonly band = this.addChild(new Image('fightHud_json.combo_band_png'));
  private readonly bonuses = this.addChild(new FightComboSkillAtt());
  private readonly icon = this.addChild(new FightComboSkillIcon());
  private readonly left = this.addChild(new FightComboSkillList(true));
  private readonly right = this.addChild(new FightComboSkillList(false));

  constructor() {
    super();
    const { left, right } = this;
    const { stageWidth } = GameUtil;
    right.x = stageWidth - FightComboSkillList.WIDTH;
    this.band.position.set(stageWidth / 2 - 220, 0);
    this.bonuses.position.set(stageWidth / 2 - 50, 10);
    // Two open lists would overlap, so opening one closes the other.
    left.addEventListener(FightComboSkillList.SHOW_LIST, right.hideList, right);
    right.addEventListener(FightComboSkillList.SHOW_LIST, left.hideList, left);
  }

  setData(attacking: Combos, defending: Combos): void {
    this.reset();
    this.left.setData(attacking);
    this.right.setData(defending);
    // Here the band's tween serves only as a timer. Since it hangs on the band, reset can cancel
    // the start too.
    FightTween.get(this.band)
      .wait(FIRST_FLASH)
      .call(() => this.announce(attacking));
  }

  reset(): void {
    // The scale is a tween target of its own, so stopping the icon's tweens would leave the
    // shrinking to run on.
    for (const target of [this.band, this.icon, this.icon.scale]) stopTweens(target);
    this.band.alpha = 0;
    this.icon.visible = false;
    this.bonuses.reset();
    this.left.reset();
    this.right.reset();
  }

  /**
   * Takes the first skill and passes the others on to the next call. An empty list ends the chain.
   */
  private announce([skill, ...others]: Combos): void {
    const { band, icon } = this;
    if (!skill) return;
    FightTween.get(band).to({ alpha: 1 }, 150);
    // Room for the title and the bonuses, but at least for two lines: one bonus gives 104, three
    // give 184.
    band.height = 24 + 40 * Math.max(2, skill.attList.length + 1);
    icon.setData(skill);
    icon.showName();
    icon.position.set(GameUtil.stageWidth / 2 - 108, 40);
    // The previous flight has left the icon at half size.
    icon.scale.set(1);
    icon.visible = true;
    this.bonuses.show(skill, this.flyToList, () => this.announce(others), this);
  }

  private flyToList(): void {
    const { band, icon } = this;
    icon.hideName();
    // The band fades together with the words on it.
    FightTween.get(band).to({ alpha: 0 }, FLIGHT);
    FightTween.get(icon.scale).to({ x: 0.5, y: 0.5 }, FLIGHT);
    FightTween.get(icon)
      .to(BUTTON, FLIGHT, ease.quad.in)
      .call(() => {
        // The icon has reached the button, which flashes in its place.
        icon.visible = false;
        this.left.lightBtn();
      });
  }
}

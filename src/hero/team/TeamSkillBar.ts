import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';
import { HeroAdviserSkillIcon } from '../skill/HeroAdviserSkillIcon';
import { HeroAdviserSkillTips } from '../skill/HeroAdviserSkillTips';
import { HeroGroupSkillTips } from '../skill/HeroGroupSkillTips';

const GROUP_ICON = { size: 50, pitch: 57, margin: 3 };
const ADVISER_ICON = { pitch: 86, margin: 11 };
const TIP_GAP = 8;
const TEXT_NONE = 7104004;

/**
 * The skills that heroes have by standing in one team: their group skills, and the adviser skills, of which the first
 * satisfied one is lit.
 */
export class TeamSkillBar extends BaseContainer {
  gSkillSc: DisplayObject;
  gSkillGroup: Group;
  gTxtNoSkill: Label;
  gAdviserSkillGroup: Group;
  gTxtNoAdviser: Label;
  private gIconList: Image[];
  private gAdviserSkillList: HeroAdviserSkillIcon[];
  private groupIds: number[];
  /** False for another player's team: the tips then don't mark heroes whom the player lacks. */
  private isMine: boolean;

  constructor() {
    super('skins.teamSkillBar');
  }

  protected override configUI(): void {
    this.gIconList = [];
    this.gAdviserSkillList = [];
    this.groupIds = [];
  }

  /** Also shows the adviser skills that the team doesn't have. */
  show(heroIds: readonly number[]): void {
    const heroes = HeroManager.getInstance();
    const active = heroes.getActiveArmyAdviserSkillId(heroIds);
    const ids = [...heroes.getArmyAdviserSkillConfigMap().keys()];
    ids.sort((a, b) => Number(b === active) - Number(a === active) || a - b);
    this.isMine = true;
    this.showGroupSkills(heroIds);
    this.showAdviserSkills(ids, active);
  }

  /** Shows only the skills that another player's team has. */
  showEarned(heroIds: readonly number[]): void {
    const active = HeroManager.getInstance().getActiveArmyAdviserSkillId(heroIds);
    this.isMine = false;
    this.showGroupSkills(heroIds);
    this.showAdviserSkills(active ? [active] : [], active);
    this.gTxtNoSkill.textId = TEXT_NONE;
    this.visible = !!active || this.groupIds.length > 0;
  }

  override deActive(): void {
    super.deActive();
    this.clearAdviserSkillIcon();
  }

  private showGroupSkills(heroIds: readonly number[]): void {
    const skills = HeroManager.getInstance().getHeroGroupSkills(heroIds);
    this.groupIds = skills.map(({ groupId }) => groupId);
    this.gSkillSc.visible = skills.length > 0;
    this.gTxtNoSkill.visible = !skills.length;
    for (const icon of this.gIconList.splice(skills.length)) icon.removeFromParent();
    skills.forEach(({ iconId }, at) => {
      this.gIconList[at] ??= this.makeGroupIcon(at);
      this.gIconList[at].loadByURL(UrlManager.getHeroGroupSkillIcon(iconId));
    });
  }

  private makeGroupIcon(at: number): Image {
    const { size, pitch, margin } = GROUP_ICON;
    const icon = this.gSkillGroup.addChild(new Image());
    icon.position.set(pitch * at + margin, margin);
    icon.width = size;
    icon.height = size;
    icon.touchEnabled = true;
    this.onTap(icon, () => {
      const tip = HeroGroupSkillTips.getInstance();
      tip.show(this.groupIds[at], this.parent ?? this, 0, 0, true, this.isMine);
      this.putAbove(tip);
    });
    return icon;
  }

  /** The icons stay when the team changes, since that often changes none of them. */
  private showAdviserSkills(ids: readonly number[], active: number | null): void {
    this.clearAdviserSkillIcon(ids.length);
    this.gTxtNoAdviser.visible = !ids.length;
    ids.forEach((id, at) => {
      this.gAdviserSkillList[at] ??= this.makeAdviserIcon(at);
      this.gAdviserSkillList[at].adviserSkillId = id;
      this.gAdviserSkillList[at].isActive = id === active;
    });
    this.gAdviserSkillGroup.width = ADVISER_ICON.pitch * ids.length;
  }

  private makeAdviserIcon(at: number): HeroAdviserSkillIcon {
    const icon = this.gAdviserSkillGroup.addChild(HeroAdviserSkillIcon.getSkillIcon());
    icon.position.set(ADVISER_ICON.pitch * at + ADVISER_ICON.margin, ADVISER_ICON.margin);
    this.onTap(icon, this.onAdviserTap);
    return icon;
  }

  /** Removes all icons after the first `kept` ones. */
  private clearAdviserSkillIcon(kept = 0): void {
    for (const icon of this.gAdviserSkillList.splice(kept)) {
      icon.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.onAdviserTap, this);
      icon.reset();
    }
  }

  private onAdviserTap({ currentTarget }: EngineTouchEvent): void {
    const tip = HeroAdviserSkillTips.getInstance();
    tip.show((currentTarget as HeroAdviserSkillIcon).adviserSkillId, this.parent ?? this);
    this.putAbove(tip);
  }

  /** Puts the tips above the bar, so that the other icons can still be tapped. */
  private putAbove(tip: DisplayObject): void {
    tip.position.set(this.x + (this.width - tip.width) / 2, this.y - tip.height - TIP_GAP);
  }
}

/*
 * Draws the body of an equipment tip; its subclasses differ in their `PieceLooks` and in what they
 * add below. `showPiece` passes a running y through the refresh methods: a section is drawn from
 * the y it gets and returns where the next begins, or the same y if it has nothing to show. Labels
 * and pictures are made anew for each piece and kept in `gLabels` and `gPictures`, so that
 * `clearView` can remove them before the next piece and when the tip closes.
 */
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import { Container } from '#engine/display/Container';
import { AttConst } from '#hero/att/AttConst';
import type { Attribute } from '#hero/att/AttVo';
import { HeroEquipGrid } from '#hero/info/HeroEquipGrid';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { paintName } from '#ui/item/paintName';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { Label } from '#ui/text/Label';
import { BaseTips } from '#ui/window/BaseTips';
import { EquipJewelGrid } from '../equip/EquipJewelGrid';
import { EquipPropConfigVo } from '../prop/configs';
import { PropConst } from '../prop/PropConst';
import { PropManager } from '../prop/PropManager';
import type { PropVo } from '../prop/PropVo';

const TEXT_BASE = 30007;
const TEXT_STRENGTHENED = 30012;
const TEXT_NEEDS_LEVEL = 33117;
const TEXT_FIGHT = 44047;
const TEXT_JEWELS = 56021;
const TEXT_SUIT_COUNT = 994199;
const TEXT_UPGRADED = 994200;
const TEXT_STARRED = 994201;
const TEXT_FOR_HEROES = 1000271;
const TEXT_HERO_WEARS = 1000471;
const TEXT_HERO_WOULD = 1000472;

const HEADING_COLOR = 0xd6cead;
const WHITE = '#ffffff';
const SIZE = 22;
const LEFT = 32;
/** The header stands beside the piece's cell. */
const HEADER_X = 134;
const HEADER_HEIGHT = 156;
const HEADING_HEIGHT = 38;
const PITCH = 36;
const GAP = 12;
const HOLE_SCALE = 0.65;
const HOLE_PITCH = 70;
const STAR_PITCH = 26;
/** Up to six stars are shown as such. From the seventh on, a higher kind of star is shown, beginning with one. */
const STARS_OF_A_KIND = 6;

/**
 * Taken off its object and called without `this`, so `getLanguage` must not rely on it.
 */
const { getLanguage } = LanguageUtil;

/** The differences between the tips of the player's own pieces and of other players' pieces. */
export interface PieceLooks {
  readonly width: number;
  /**
   * Colours attribute names, and also the suit bonuses that aren't reached yet.
   */
  readonly nameColor: string;
  /**
   * Colours the extra amount that stands behind a base attribute.
   */
  readonly extraColor: string;
  /** The colour of suit bonuses that the hero has reached. */
  readonly reachedColor: string;
  /** Whether values are shown as stored, without a plus or a percent sign. */
  readonly isPlain: boolean;
  readonly suitHeading: (name: string) => string;
}

/** The tips of a piece of equipment, with a section for each kind of bonus. */
export abstract class PieceTips extends BaseTips {
  /**
   * Set by `showPiece` and kept when the tip closes, so handlers that run after closing can still
   * read it.
   */
  protected gVo: PropVo;
  private readonly looks: PieceLooks;
  private gGrid: HeroEquipGrid;
  private gLabels: Label[];
  /** Holds the pictures of jewels and stars. */
  private gPictures: Container;

  constructor(looks: PieceLooks) {
    // `looks` is set after this call, so nothing that the base constructor runs may read it.
    super(looks.width);
    this.looks = looks;
    const line = this.addChild(new Image('skin_line_json.skin_line_9_png'));
    line.anchors = { horizontalCenter: 0, top: HEADER_HEIGHT - 20 };
  }

  protected override configUI(): void {
    this.gLabels = [];
    this.gGrid = this.addChild(new HeroEquipGrid());
    this.gGrid.position.set(16, 14);
    this.gGrid.canTouch = false;
    this.gPictures = this.addChild(new Container());
  }

  override deActive(): void {
    super.deActive();
    this.clearView();
  }

  clearView(): void {
    // `splice(0)` empties the list while handing over its labels, so no label is disposed of
    // twice.
    for (const label of this.gLabels.splice(0)) {
      label.removeFromParent();
      label.dispose();
    }
    // Walks a copy, because destroying a picture can take it out of `children` during the loop.
    for (const picture of [...this.gPictures.children]) picture.destroy({ children: true });
  }

  /** Shows the tips and returns the y at which they end. */
  protected showPiece(piece: PropVo, wearer: HeroVo | null): number {
    this.open();
    this.clearView();
    // Set before the refresh methods, which take the piece from here and not as an argument.
    this.gVo = piece;
    // A template without a config gets an empty one, so the sections need no null checks.
    const config = PropManager.getInstance().getEquipPropConfigData(piece.tid) ?? new EquipPropConfigVo();
    this.refreshHeader(config);
    let y = this.refreshBaseAttr(config, HEADER_HEIGHT);
    y = this.refreshStrengthenAttr(y);
    y = this.refreshJewelAttr(y);
    y = this.refreshAppendAttr(config, y);
    y = this.refreshSuitAttr(config, y, wearer);
    y = this.refreshUpgradeAttr(y);
    return this.refreshUpstarAttr(y);
  }

  private refreshHeader(config: EquipPropConfigVo): void {
    const { gVo: piece } = this;
    this.gGrid.setDataByPropVo(piece);
    const name = this.addLabel('', HEADER_X, 24, 26);
    // The name is set as plain text, unlike the other labels, whose content is read as markup.
    name.text = piece.name;
    paintName(name, piece.color);
    const kind = `${PropConst.getPropTypeName(piece.type, piece.subtype)}　${getLanguage(TEXT_NEEDS_LEVEL, config.limitLv)}`;
    this.addLabel(kind, HEADER_X, 62, 20).textColor = 0xb9a88a;
    // An owned piece has its own fight value; a template shows the one from its config.
    this.addLabel(getLanguage(TEXT_FIGHT) + (piece.id ? piece : config).fight, HEADER_X, 92).textColor = 0xffc90d;
  }

  private refreshBaseAttr(config: EquipPropConfigVo, y: number): number {
    const { id, fuseLv, baseAttList, baseExAttList } = this.gVo;
    // As with the fight value, a template has no attributes of its own and uses those of the
    // config.
    const lines = (id ? baseAttList : config.baseAtts).map((attribute) => {
      // Extras are matched by attribute type. An extra of 30 is written as `+30` behind the value,
      // and an attribute without one stays as it is.
      const extra = baseExAttList.find(({ type }) => type === attribute.type);
      return this.lineOf(attribute) + (extra ? HtmlUtil.color(`+${extra.value}`, this.looks.extraColor) : '');
    });
    // A fuse level of 3 puts `+3` behind the heading; level 0 puts nothing there.
    return this.addSection(`【${getLanguage(TEXT_BASE)}】${fuseLv > 0 ? `+${fuseLv}` : ''}`, lines, y);
  }

  private refreshStrengthenAttr(y: number): number {
    const { strengthenAttList, strengthenLv } = this.gVo;
    const lines = strengthenAttList.map((attribute) => this.lineOf(attribute));
    return this.addSection(`【${getLanguage(TEXT_STRENGTHENED)}】+${strengthenLv}`, lines, y);
  }

  private refreshJewelAttr(y: number): number {
    const { jewelAttList, jewelList } = this.gVo;
    // The holes are drawn before `addSection` could skip an empty list, so the check has to come
    // first.
    if (!jewelAttList.length) return y;
    Object.values(jewelList).forEach((hole, at) => {
      const grid = this.gPictures.addChild(new EquipJewelGrid());
      grid.setData(hole);
      grid.scale.set(HOLE_SCALE);
      // Holes stand side by side at x 32, 102, 172 and so on, just below the heading.
      grid.position.set(LEFT + HOLE_PITCH * at, y + HEADING_HEIGHT - 4);
    });
    const lines = jewelAttList.map((attribute) => this.lineOf(attribute));
    // The room of one `HOLE_PITCH` keeps the attribute lines clear of the row of holes.
    return this.addSection(getLanguage(TEXT_JEWELS), lines, y, HOLE_PITCH);
  }

  private refreshAppendAttr({ heroList, appendAtts }: EquipPropConfigVo, y: number): number {
    const lines = heroList.map((heroId) => {
      // Each hero in `heroList` needs an entry in `appendAtts`; a missing one would throw here.
      const { type, value } = appendAtts[heroId];
      const name = HeroManager.getInstance().getHeroConfigData(heroId)?.colorName ?? '';
      // The hero who wears this piece gets a different text from those who would gain the bonus by
      // wearing it.
      const state = getLanguage(heroId === this.gVo.heroId ? TEXT_HERO_WEARS : TEXT_HERO_WOULD, name);
      return `${AttConst.getAttNameAndValue2(type, value, this.looks.nameColor, SIZE, WHITE, SIZE)} ${state}`;
    });
    return this.addSection(getLanguage(TEXT_FOR_HEROES), lines, y);
  }

  private refreshSuitAttr({ suitId }: EquipPropConfigVo, y: number, wearer: HeroVo | null): number {
    const props = PropManager.getInstance();
    const suit = props.getEquipSuitConfig(suitId);
    if (!suit) return y;
    // For a piece that isn't worn the count is 0, even if a hero wears others of the suit.
    const pieces = this.gVo.isOnBody ? (wearer?.equipPropVos ?? []) : [];
    const worn = pieces.filter(({ tid }) => props.getEquipPropConfigData(tid)?.suitId === suitId).length;
    const lines = suit.attrList.map(({ count, type, value }, at) => {
      // With 3 pieces worn, the bonuses for 2 and 3 pieces have the reached colour, and one for 4
      // keeps the name colour.
      const color = worn >= count ? this.looks.reachedColor : this.looks.nameColor;
      // The count stands in a second column. Its y repeats the way `addSection` places lines, so
      // the two must be changed together.
      this.addLabel(
        HtmlUtil.color(getLanguage(TEXT_SUIT_COUNT, count), color),
        LEFT + 240,
        y + HEADING_HEIGHT + PITCH * at,
      );
      return AttConst.getAttNameAndValue(type, value, color, SIZE, color, SIZE);
    });
    return this.addSection(`${this.looks.suitHeading(suit.suitName)}(${worn}/${suit.maxCount})`, lines, y);
  }

  private refreshUpgradeAttr(y: number): number {
    const { levelAttrList, level } = this.gVo;
    // The sign matters for plain looks, where a value of 50 reads `+50`. Otherwise `getAttValue`
    // writes the value.
    const lines = levelAttrList.map((attribute) => this.lineOf(attribute, this.looks.isPlain, '+'));
    return this.addSection(`【${getLanguage(TEXT_UPGRADED)}】${getLanguage(TEXT_LEVEL, level)}`, lines, y);
  }

  private refreshUpstarAttr(y: number): number {
    const { starAttrList } = this.gVo;
    // Checked first, so that no stars are drawn for a section that `addSection` would leave out.
    if (!starAttrList.length) return y;
    const stars = PropManager.getInstance().getEquipStar(this.gVo);
    const isHigher = stars > STARS_OF_A_KIND;
    // Six stars give six usual ones; eight give 8 - 6 = 2 of the higher kind.
    for (let at = 0; at < (isHigher ? stars - STARS_OF_A_KIND : stars); at++) {
      const source = isHigher ? 'hero_json.hero_star_icon9_png' : 'hero_json.hero_star_icon_png';
      // Stars share the y of the heading and begin at x 170, to the right of its text.
      this.gPictures.addChild(new Image(source)).position.set(170 + STAR_PITCH * at, y);
    }
    // Passes `false`, so star bonuses are formatted even in the tips that otherwise show plain
    // values.
    const lines = starAttrList.map((attribute) => this.lineOf(attribute, false));
    return this.addSection(`【${getLanguage(TEXT_STARRED)}】`, lines, y);
  }

  /**
   * Builds the markup of one attribute, name first. `plainSign` has an effect only if the value is
   * plain.
   */
  private lineOf({ type, value }: Attribute, isPlain = this.looks.isPlain, plainSign = ''): string {
    const name = HtmlUtil.color(`${AttConst.getAttTipsName(type)}：`, this.looks.nameColor);
    return name + (isPlain ? HtmlUtil.color(plainSign + value, WHITE) : AttConst.getAttValue(type, value, WHITE, SIZE));
  }

  /**
   * Adds a section and returns the y at which it ends. Without lines nothing is added. `room` is left free below the
   * heading.
   */
  private addSection(heading: string, lines: readonly string[], y: number, room = 0): number {
    // The heading is left out too, and the unchanged y lets the next section close the gap.
    if (!lines.length) return y;
    this.addLabel(heading, LEFT - 12, y, 24).textColor = HEADING_COLOR;
    const top = y + HEADING_HEIGHT + room;
    for (const [at, line] of lines.entries()) this.addLabel(line, LEFT, top + PITCH * at);
    // For example, two lines from y 156 without room stand at 194 and 230, and the section ends at
    // 194 + 72 + 12 = 278.
    return top + PITCH * lines.length + GAP;
  }

  private addLabel(markup: string, x: number, y: number, size = SIZE): Label {
    const label = this.addChild(Label.getLabel());
    label.size = size;
    label.position.set(x, y);
    label.htmlText = markup;
    // `clearView` finds labels through this list alone, so a label that isn't recorded would stay
    // under the next piece.
    this.gLabels.push(label);
    return label;
  }
}

import { Pool } from '#core/pool/Pool';
import { FontManager } from '#core/text/FontManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TextField } from '#engine/text/TextField';
import type { TextRun } from '#engine/text/TextRun';
import { HtmlUtil } from './HtmlUtil';

const IDLE_LABELS = 50;
const SIZE = 30;

/** The text field that all views use. It has the game's font. */
export class Label extends TextField {
  static readonly CACHE_POOL = new Pool(() => new Label(), IDLE_LABELS);
  /**
   * The last markup that was set, and the text runs that it became. If `runs` has other runs now, the text has been
   * changed in another way.
   */
  private markup: string;
  private marked: readonly TextRun[];

  constructor(text?: string) {
    super(text);
    this.fontFamily = FontManager.getInstance().fontName;
  }

  /** Takes a label from the pool, or creates one. */
  static getLabel(): Label {
    return Label.CACHE_POOL.take();
  }

  /**
   * Shows a text with markup for colours, sizes, links and pictures, as `HtmlUtil` writes it. To set the same text
   * again takes no time.
   */
  set htmlText(markup: string) {
    const text = `${markup ?? ''}`;
    if (text === this.markup && this.runs === this.marked) return;
    this.runs = HtmlUtil.parser(text);
    this.markup = text;
    this.marked = this.runs;
  }

  /** Shows the text with this id. Skins set it for texts that never change. */
  set textId(id: number) {
    this.htmlText = LanguageUtil.getLanguage(id);
  }

  /** Resets the label and returns it to the pool. The caller has to remove it from its parent. */
  dispose(): void {
    this.text = '';
    this.textColor = 0xffffff;
    this.size = SIZE;
    this.stroke = 0;
    this.strokeColor = 0;
    this.bold = false;
    this.italic = false;
    this.lineSpacing = 0;
    this.textAlign = 'left';
    this.verticalAlign = 'top';
    this.multiline = true;
    this.wordWrap = true;
    this.width = Number.NaN;
    this.height = Number.NaN;
    this.anchors = null;
    this.filters = null;
    this.position.set(0, 0);
    this.scale.set(1, 1);
    this.alpha = 1;
    this.visible = true;
    this.touchEnabled = false;
    Label.CACHE_POOL.giveBack(this);
  }
}

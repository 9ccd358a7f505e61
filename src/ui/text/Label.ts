import { Pool } from '#core/pool/Pool';
import { FontManager } from '#core/text/FontManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TextField } from '#engine/text/TextField';
import type { TextRun } from '#engine/text/TextRun';
import { HtmlUtil } from './HtmlUtil';

const IDLE_LABELS = 50;
const SIZE = 30;

/** The text of all views, in the game's own font. */
export class Label extends TextField {
  static readonly CACHE_POOL = new Pool(() => new Label(), IDLE_LABELS);
  /** The markup that was shown last, and the runs that it became: others are shown by now if they have changed. */
  private markup: string;
  private marked: readonly TextRun[];

  constructor(text?: string) {
    super(text);
    this.fontFamily = FontManager.getInstance().fontName;
  }

  /** A label that waits for reuse, or a new one. */
  static getLabel(): Label {
    return Label.CACHE_POOL.take();
  }

  /** Text with colours, sizes, links and pictures, as `HtmlUtil` writes it. The same text again costs nothing. */
  set htmlText(markup: string) {
    const text = `${markup ?? ''}`;
    if (text === this.markup && this.runs === this.marked) return;
    this.runs = HtmlUtil.parser(text);
    this.markup = text;
    this.marked = this.runs;
  }

  /** Shows one of the game's texts. Skins set it, so that texts which never change take no code. */
  set textId(id: number) {
    this.htmlText = LanguageUtil.getLanguage(id);
  }

  /** Makes the label as new, for whoever needs the next one. It stays where it hangs. */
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

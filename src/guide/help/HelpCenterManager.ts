import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';

/** An article of the help centre. */
export class HelpCenterConfigVo {
  id = 0;
  /** The section, from 1 to 3, and the place in it. */
  type = 0;
  sort = 0;
  title = '';
  /** The id of the text with the article's content. */
  languageId = 0;
}

export class HelpCenterManager extends Manager {
  readonly articles = new ConfigTable(HelpCenterConfigVo, 'id');

  getConfigById(id: number): HelpCenterConfigVo | null {
    return this.articles.get(id);
  }

  getConfigListByType(type: number): HelpCenterConfigVo[] {
    return this.articles
      .all()
      .filter((article) => article.type === type)
      .sort((a, b) => a.sort - b.sort);
  }
}

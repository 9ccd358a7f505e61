import { ResourceManager } from '#engine/res/ResourceManager';
import { adaptSkins } from '#engine/theme/adaptSkins';
import type { ThemeSource as Adapter, Theme } from '#engine/theme/theme';

/** Loads a theme from a file. Its skins are built from the client's own labels, pictures and buttons. */
export class ThemeAdapter implements Adapter {
  getTheme(url: string, success: (theme: Theme) => void, failure: (reason?: unknown) => void, owner: unknown): void {
    ResourceManager.getInstance()
      .load(url)
      .then((theme) => success.call(owner, adaptSkins(JSON.stringify(theme))))
      .catch((reason) => failure.call(owner, reason));
  }
}

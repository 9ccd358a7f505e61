// Imports the program of all features: windows, controllers, tables and skins. The login doesn't wait for it.
import skins from 'virtual:skins';
import './wireFolders';

export { skins };

import.meta.glob('../../**/register.ts', { eager: true });

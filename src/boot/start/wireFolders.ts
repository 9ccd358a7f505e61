// Registers which commands belong to the same feature: those that are declared in the same folder.
import { learnCommands } from '#core/wire/topics';

learnCommands(import.meta.glob<object>(['../../**/*essages.ts', '../../**/commands.ts'], { eager: true }));

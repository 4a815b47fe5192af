// Every module of the features enters itself where it is called from.
import.meta.glob(['../{game,minigames}/**/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts', '!**/gallery/*'], { eager: true });

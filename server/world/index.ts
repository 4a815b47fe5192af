// The world that the client's tables and the server's answers have in common.
export * from './advisors';
export * from './armies';
export * from './buffs';
export * from './buildings';
export * from './cityAttributes';
export * from './confidants';
export * from './epochs';
export * from './heroes';
export * from './monsters';
export * from './people';
export * from './players';
export * from './plays';
export * from './products';
export * from './rivals';
export * from './skills';
export * from './strategy';
export * from './technologies';

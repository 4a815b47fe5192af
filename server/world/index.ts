// The world that the client's tables and the server's answers have in common.
export * from './advisors';
export * from './armies';
export * from './buildings';
export * from './cityAttributes';
export * from './confidants';
export * from './epochs';
export * from './heroes';
export * from './people';
export * from './plays';
export * from './products';
export * from './strategy';
export * from './technologies';

export * from './colours';
export * from './frames';
export * from './icons';
export * from './ink';
export * from './letters';
export * from './marks';
export * from './picture';

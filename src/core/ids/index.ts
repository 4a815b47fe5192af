export * from './CombatDefine';
export * from './HelpDefine';
export * from './ItemDefine';
export * from './ProductId';
export * from './RoleSystemId';
export * from './YunyingDefine';

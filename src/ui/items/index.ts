import './messages';

export { BagData } from './BagData';
export { DataPet, DataShenbing } from './companionKinds';
export { DataSkill } from './DataSkill';
export { FuwenData } from './FuwenData';
export { GridData } from './GridData';
export { GridLogic } from './GridLogic';
export { DataHero, DataMonsterSimple } from './heroKinds';
export { DataEquip, DataFuwen, DataItem, DataQiling, DataSuiPian, DataYuPei } from './itemKinds';

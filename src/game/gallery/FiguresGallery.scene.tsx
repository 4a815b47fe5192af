import { scene } from '#scene';

const names = [
  ...['灵光', '烈火', '寒冰', '增益', '眩晕'],
  ...['站立', '奔跑', '攻击', '战法', '受击'],
  ...['谋士', '主公', '女主公', '山贼', '坐骑'],
  ...['弓兵', '枪兵', '骑兵', '盾兵', '猛兽'],
];

export default scene(
  'gallery/FiguresGallery',
  <fullscreen title="人物" src="server/bg.jpg" padding={[40, 10, 30, 10]}>
    <grid columns={5} gap={0} rowGap={36}>
      {names.map((name, i) => (
        <column gap={0}>
          <box name={`place${i}`} width={140} height={210} />
          <text text={name} size={22} bold />
        </column>
      ))}
    </grid>
  </fullscreen>,
);

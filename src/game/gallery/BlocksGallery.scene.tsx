/*
 * Shows the same block of three texts on a number of grounds, so that their frames and insets can
 * be compared side by side. The upper column has padding of its own and no ground, while the sheet
 * below it is set to fill. The last row is the foot bar with two buttons. The scene's name is the
 * string that the BlocksGallery panel passes to view().
 */
import { scene } from '#scene';

const Words = () => (
  <column gap={4}>
    <text kind="heading" text="青龙偃月" />
    <text text="镇守荆州，威震华夏" />
    <text kind="note" text="万人之敌，为世虎臣" />
  </column>
);

/**
 * The row inside listNews is only the shape of an entry: the panel sets an empty array, so the
 * list has nothing but its empty text to show.
 */
export default scene(
  'gallery/BlocksGallery',
  <fullscreen title="版块" padding={0} gap={0}>
    <column gap={20} padding={[24, 30]}>
      <row gap={20}>
        <column ground="paper" fill>
          <Words />
        </column>
        <column ground="plate" fill>
          <Words />
        </column>
      </row>
      <row justify="between">
        <Words />
        <column gap={10}>
          <row ground="pill">
            <text kind="note" text="战力" />
            <text text="328,450" bold color="#ffe27a" />
          </row>
          <row ground="title" width={340} height={64} justify="center">
            <text kind="title" text="大获全胜" />
          </row>
        </column>
      </row>
    </column>
    <column ground="sheet" fill gap={16}>
      <row gap={20}>
        <column ground="inset" fill>
          <Words />
        </column>
        <column ground="row" fill>
          <Words />
        </column>
      </row>
      <heading text="属性加成" />
      <row justify="between">
        <text text="攻击" color="soft" />
        <text text="38,620" bold />
        <text text="+1,240" color="jade" />
        <text text="-310" color="red" />
        <text text="橙色" color="gold" />
        <text text="蓝色" color="blue" />
        <text text="查看详情" underline />
      </row>
      <line />
      <text lines={2} text="桃园结义，誓同生死。上报国家，下安黎庶。皇天后土，实鉴此心，背义忘恩，天人共戮。" />
      <list name="listNews" fill empty="暂无捷报">
        <row ground="row" height={90} />
      </list>
    </column>
    <row ground="footbar" width={720} justify="around">
      <button kind="wood" label="整理" />
      <button label="出征" />
    </row>
  </fullscreen>,
);

/*
 * Puts rows of filters above the scroll of heroes, with a text between them that counts the chosen
 * ones.
 */
import { scene } from '#scene';

export default scene(
  'gallery/HeroesGallery',
  <fullscreen title="选将" padding={[16, 0, 0, 0]}>
    <column ground="sheet" fill gap={16}>
      <row justify="between">
        <filters name="byArmy" />
        <filters name="byGrade" by="grade" />
      </row>
      <filters name="byCamp" by="camp" all />
      <text name="txtChosen" sample="已选3/3" />
      <scroll name="panelHeroes" fill empty="暂无可选的武将" />
    </column>
  </fullscreen>,
);

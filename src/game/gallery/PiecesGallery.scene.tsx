/*
 * Collects the small pieces that larger screens are built from: costs, conditions, countdowns,
 * attributes, a dropdown and scrolling news. Nearly all of them have a name and no content here,
 * so that code can fill them by it. Several appear again on another ground or on a button, to show
 * them in that setting.
 */
import { scene } from '#scene';

/**
 * The sample texts show the form each countdown takes. The news text grows with its content inside
 * a scroll fixed at 96, so longer news scrolls and does not push the sheet's other parts.
 */
export default scene(
  'gallery/PiecesGallery',
  <fullscreen title="构件" padding={[16, 0, 0, 0]}>
    <column ground="sheet" fill gap={16}>
      <heading text="消耗" />
      <costs name="costs" />
      <costs name="price" />
      <row justify="between">
        <column ground="plate" width={300}>
          <costs name="costsOnWood" />
        </column>
        <button name="btnUp" width={300} height={96}>
          <text text="升级" size={28} y={8} centerX={0} />
          <costs name="costsOnButton" x={0} bottom={10} size={22} />
        </button>
      </row>
      <condition name="need0" />
      <condition name="need1" />
      <heading text="倒计时" />
      <row justify="between">
        <text name="txtTime0" sample="1天2时" />
        <text name="txtTime1" sample="00:00:00后刷新" />
        <text name="txtTime2" sample="00:00" />
      </row>
      <heading text="属性" />
      <attrs name="attrs" columns={2} count={4} />
      <row gap={20}>
        <attrs name="attrsNext" count={4} width={360} />
        <column ground="plate" fill>
          <attrs name="attrsOnWood" count={3} />
        </column>
      </row>
      <attrs name="attrsApart" count={2} apart />
      <row gap={20}>
        <dropdown name="order" labels="默认排序,实力排序,星级排序" />
        <column ground="inset" fill>
          <scroll name="panelNews" height={96}>
            <rich name="txtNews" grows />
          </scroll>
        </column>
      </row>
    </column>
  </fullscreen>,
);

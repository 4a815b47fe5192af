/*
 * Lays out the design dialog: the item at the top, then places for attributes and boxes for
 * skills. A place holds both the button for choosing and the display of what is fixed, and the
 * panel's code shows what applies. The generated names end in the index of the place, by which
 * that code looks them up.
 */
import { scene } from '#scene';

/**
 * Place 3 starts at x 294 and y 86; the panel moves the places when there are no more than two
 * attributes.
 */
export default scene(
  'bag/FuwenCustomizePanel',
  <dialog title="自选兵符" gap={14}>
    <row width={560} gap={20}>
      <cell name="grid" />
      <column align="start" gap={8} fill>
        <text name="txtName" kind="heading" width={420} shrink />
        <text text="未选择的属性和技能将随机生成" kind="note" width={420} shrink />
      </column>
    </row>
    <box name="boxAttrs" ground="inset" width={576} height={164}>
      {[0, 1, 2, 3].map(i => (
        <box name={`place${i}`} x={16 + 278 * (i % 2)} y={14 + 72 * Math.floor(i / 2)} width={266} height={64}>
          <button name={`btnAttr${i}`} kind="wood" small width={250} />
          <attrs name={`attr${i}`} count={1} width={250} />
        </box>
      ))}
    </box>
    {[0, 1, 2].map(i => (
      <box name={`boxSkill${i}`} ground="inset" width={576} height={124}>
        <row name={`fixed${i}`} x={16} width={544} gap={16}>
          <skill name={`skill${i}`} />
          <column align="start" gap={4} fill>
            <text name={`txtSkill${i}`} bold width={430} shrink />
            <text name={`txtSkillDesc${i}`} size={22} lines={2} width={430} height={62} shrink />
          </column>
        </row>
        <button name={`btnSkill${i}`} kind="wood" small width={250} />
      </box>
    ))}
    <button name="btnSure" kind="red" label="确认" width={300} />
  </dialog>,
);

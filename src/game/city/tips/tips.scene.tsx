/*
 * Lays out the five explaining dialogs of the city's buildings. Two small helpers build the parts
 * that recur: a line with one figure, and a titled list of bonuses. The node names given here are
 * what the panel classes read from their ui, so a name has to change in both places.
 */
import { scene } from '#scene';

/**
 * The title is fixed, while the named text at the right is filled by the panel; it may shrink, for
 * large numbers.
 */
const Figure = ({ title, name }: { title: string; name: string }) => (
  <row ground="inset" width={576} height={56} justify="between" padding={[0, 20]}>
    <text text={title} color="soft" />
    <text name={name} bold width={260} align="right" sample="0" shrink />
  </row>
);

/**
 * Without a sum the heading holds just the title. The panel for moving in leaves it out, as it
 * does not write totals.
 */
const Bonuses = ({ title, list, sum }: { title: string; list: string; sum?: string }) => (
  <column gap={6} width={576} closes>
    <row width={576} justify="between">
      <text text={title} bold color="gold" />
      {sum && <text name={sum} bold color="jade" width={200} align="right" sample="+0" />}
    </row>
    <attrs name={list} width={536} count={2} apart size={22} />
  </column>
);

/**
 * The first argument of each scene is the key that a panel passes to view(), so the two must
 * match. The barracks use a bare attrs node instead of Bonuses, because their panel puts all kinds
 * into one list.
 */
export default [
  scene(
    'build/BuildSpeedTipsPanel',
    <dialog title="产速" gap={12}>
      <row gap={12}>
        <picture name="imgIcon" width={56} height={56} />
        <text name="txtName" kind="heading" sample="粮食产速" />
      </row>
      <Figure title="总产速" name="txtTotal" />
      <Figure title="工人产出" name="txtWorkers" />
      <Bonuses title="产速加成" list="listSpeed" sum="txtSpeed" />
      <Bonuses title="额外产量" list="listAdd" sum="txtAdd" />
      <Bonuses title="全城加成" list="listOther" sum="txtOther" />
    </dialog>,
  ),

  scene(
    'build/BuildPeopleMoveSpeedTipsPanel',
    <dialog title="迁入速度" gap={12}>
      <Figure title="当前速度" name="txtSpeed" />
      <Bonuses title="速度加成" list="listSpeed" />
      <Bonuses title="额外迁入" list="listAdd" />
    </dialog>,
  ),

  scene(
    'build/BuildArmyTipsPanel',
    <dialog title="屯兵上限" gap={12}>
      <Figure title="总上限" name="txtTotal" />
      <Figure title="兵营等级" name="txtBase" />
      <Figure title="各项加成" name="txtBonus" />
      <attrs name="attrs" width={536} count={2} apart size={22} />
    </dialog>,
  ),

  scene(
    'build/BuildUpNeedTipsPanel',
    <dialog title="升级消耗" gap={18}>
      <costs name="costs" width={576} size={26} />
      <row ground="inset" width={576} height={60} justify="between" padding={[0, 20]}>
        <text text="消耗减免" color="soft" />
        <text name="txtCut" bold width={200} align="right" sample="无" />
      </row>
    </dialog>,
  ),

  scene(
    'build/BuildQuickUpTipsPanel',
    <dialog title="一键升级" gap={16}>
      <text text="开启后，每次升级会连升多级，直到资源耗尽、达到主公等级，或已升满十级。" width={560} lines={2} />
      <text text="购买终身卡并晋升至六品后即可使用。地图上的升级标记同样有效。" width={560} lines={2} color="soft" />
    </dialog>,
  ),
];

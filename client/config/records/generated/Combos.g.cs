// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgSkillSlot : WireRecord
{
    public int slot_index;
    public string open_trigger = "";
    public readonly List<int> ban_scene_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_index = reader.Int32(); break;
                case 2: open_trigger = reader.String(); break;
                case 3: reader.Int32s(ban_scene_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_index);
        writer.String(2, open_trigger);
        writer.Int32s(3, ban_scene_id);
        writer.Unknown(this);
    }
}

public partial class CfgRoleFixSkill : WireRecord
{
    public int roll_skill_id;
    public int tank_skill_id;
    public int untank_skill_id;
    public int pve_tank_skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: roll_skill_id = reader.Int32(); break;
                case 2: tank_skill_id = reader.Int32(); break;
                case 3: untank_skill_id = reader.Int32(); break;
                case 4: pve_tank_skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, roll_skill_id);
        writer.Int32(2, tank_skill_id);
        writer.Int32(3, untank_skill_id);
        writer.Int32(4, pve_tank_skill_id);
        writer.Unknown(this);
    }
}

public partial class CfgOccuSkillList : WireRecord
{
    public int id;
    public readonly List<CfgOccuSkill> common_skill = [];
    public readonly List<CfgOccuSpec> spec = [];
    public bool can_dispel_buff;
    public CfgRoleFixSkill? fix_skill;
    public int default_spec;
    public bool occu_revive;
    public int occu_revive_cd = 180;
    public int occu_revive_buff_id;
    public int occu_revive_buff_time;
    public readonly List<int> passive_skill = [];
    public readonly List<CfgOccuPropertySkill> property_skill = [];
    public readonly List<int> min_lv_one_skill = [];
    public readonly List<CfgCampMartialArt> camp_martial_art = [];
    public readonly List<CfgSkillComboGroup> combo_group = [];
    public int max_energy;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: common_skill.Add(reader.Record(new CfgOccuSkill())); break;
                case 3: spec.Add(reader.Record(new CfgOccuSpec())); break;
                case 4: can_dispel_buff = reader.Bool(); break;
                case 5: fix_skill = reader.Record(fix_skill ?? new CfgRoleFixSkill()); break;
                case 6: default_spec = reader.Int32(); break;
                case 7: occu_revive = reader.Bool(); break;
                case 8: occu_revive_cd = reader.Int32(); break;
                case 10: occu_revive_buff_id = reader.Int32(); break;
                case 11: occu_revive_buff_time = reader.Int32(); break;
                case 12: reader.Int32s(passive_skill); break;
                case 13: property_skill.Add(reader.Record(new CfgOccuPropertySkill())); break;
                case 14: reader.Int32s(min_lv_one_skill); break;
                case 15: camp_martial_art.Add(reader.Record(new CfgCampMartialArt())); break;
                case 19: combo_group.Add(reader.Record(new CfgSkillComboGroup())); break;
                case 20: max_energy = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, common_skill);
        writer.Records(3, spec);
        writer.Bool(4, can_dispel_buff);
        writer.Record(5, fix_skill);
        writer.Int32(6, default_spec);
        writer.Bool(7, occu_revive);
        writer.Int32(8, occu_revive_cd, 180);
        writer.Int32(10, occu_revive_buff_id);
        writer.Int32(11, occu_revive_buff_time);
        writer.Int32s(12, passive_skill);
        writer.Records(13, property_skill);
        writer.Int32s(14, min_lv_one_skill);
        writer.Records(15, camp_martial_art);
        writer.Records(19, combo_group);
        writer.Int32(20, max_energy);
        writer.Unknown(this);
    }
}

public partial class CfgSkillComboGroup : WireRecord
{
    public int id;
    public readonly List<CfgSkillCombo> combo = [];
    public CfgSkillAutoComobo? auto_combo;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 11: combo.Add(reader.Record(new CfgSkillCombo())); break;
                case 12: auto_combo = reader.Record(auto_combo ?? new CfgSkillAutoComobo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(11, combo);
        writer.Record(12, auto_combo);
        writer.Unknown(this);
    }
}

public partial class CfgCampMartialArt : WireRecord
{
    public int camp_id;
    public readonly List<int> martial_art_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: camp_id = reader.Int32(); break;
                case 2: reader.Int32s(martial_art_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, camp_id);
        writer.Int32s(2, martial_art_id);
        writer.Unknown(this);
    }
}

public partial class CfgOccuSkill : WireRecord
{
    public int skill_id;
    public string trigger_id = "";
    public int slot_id;
    public readonly List<CfgReplaceSkill> replace_skill = [];
    public bool dynamic;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: trigger_id = reader.String(); break;
                case 3: slot_id = reader.Int32(); break;
                case 4: replace_skill.Add(reader.Record(new CfgReplaceSkill())); break;
                case 5: dynamic = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.String(2, trigger_id);
        writer.Int32(3, slot_id);
        writer.Records(4, replace_skill);
        writer.Bool(5, dynamic);
        writer.Unknown(this);
    }
}

public partial class CfgReplaceSkill : WireRecord
{
    public int talent_id;
    public int skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: talent_id = reader.Int32(); break;
                case 2: skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, talent_id);
        writer.Int32(2, skill_id);
        writer.Unknown(this);
    }
}

public partial class CfgOccuSpec : WireRecord
{
    public int spec_id;
    public readonly List<CfgOccuSpecPassive> passive_skill = [];
    public readonly List<CfgOccuSkill> skill = [];
    public int open_role_level;
    public string spec_name = "";
    public readonly List<int> dynamic_slot = [];
    public int occu_func;
    public string spec_icon = "";
    public int spec_notice;
    public string show_text = "";
    public bool attack_distance_short;
    public readonly List<CfgSceneSpecSkillInfo> scene_skill_info = [];
    public string open_trigger = "";
    public string spec_bg = "";
    public string spec_bg_center = "";
    public string spec_sprite = "";
    public string change_item = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: spec_id = reader.Int32(); break;
                case 2: passive_skill.Add(reader.Record(new CfgOccuSpecPassive())); break;
                case 3: skill.Add(reader.Record(new CfgOccuSkill())); break;
                case 4: open_role_level = reader.Int32(); break;
                case 5: spec_name = reader.String(); break;
                case 8: reader.Int32s(dynamic_slot); break;
                case 9: occu_func = reader.Int32(); break;
                case 10: spec_icon = reader.String(); break;
                case 11: spec_notice = reader.Int32(); break;
                case 12: show_text = reader.String(); break;
                case 13: attack_distance_short = reader.Bool(); break;
                case 14: scene_skill_info.Add(reader.Record(new CfgSceneSpecSkillInfo())); break;
                case 15: open_trigger = reader.String(); break;
                case 16: spec_bg = reader.String(); break;
                case 17: spec_bg_center = reader.String(); break;
                case 18: spec_sprite = reader.String(); break;
                case 19: change_item = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, spec_id);
        writer.Records(2, passive_skill);
        writer.Records(3, skill);
        writer.Int32(4, open_role_level);
        writer.String(5, spec_name);
        writer.Int32s(8, dynamic_slot);
        writer.Int32(9, occu_func);
        writer.String(10, spec_icon);
        writer.Int32(11, spec_notice);
        writer.String(12, show_text);
        writer.Bool(13, attack_distance_short);
        writer.Records(14, scene_skill_info);
        writer.String(15, open_trigger);
        writer.String(16, spec_bg);
        writer.String(17, spec_bg_center);
        writer.String(18, spec_sprite);
        writer.String(19, change_item);
        writer.Unknown(this);
    }
}

public partial class CfgSkillCombo : WireRecord
{
    public readonly List<EAttackKeyType> attack_key = [];
    public float valid_time = 2.5f;
    public int skill_id;
    public CfgSkillAutoComobo? auto_combo;
    public string trigger_id = "";
    public string ui_fx = "";
    public bool loop;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Enums(attack_key); break;
                case 2: valid_time = reader.Float(); break;
                case 3: skill_id = reader.Int32(); break;
                case 4: auto_combo = reader.Record(auto_combo ?? new CfgSkillAutoComobo()); break;
                case 5: trigger_id = reader.String(); break;
                case 6: ui_fx = reader.String(); break;
                case 7: loop = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Enums(1, attack_key);
        writer.Float(2, valid_time, 2.5f);
        writer.Int32(3, skill_id);
        writer.Record(4, auto_combo);
        writer.String(5, trigger_id);
        writer.String(6, ui_fx);
        writer.Bool(7, loop);
        writer.Unknown(this);
    }
}

public partial class CfgSkillAutoComobo : WireRecord
{
    public readonly List<CfgCommboInputWeight> input_weight = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: input_weight.Add(reader.Record(new CfgCommboInputWeight())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, input_weight);
        writer.Unknown(this);
    }
}

public partial class CfgCommboInputWeight : WireRecord
{
    public EAttackKeyType attack_key = (EAttackKeyType)1; // EAttackKey_0
    public int weight;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: attack_key = (EAttackKeyType)reader.Int32(); break;
                case 2: weight = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)attack_key, 1);
        writer.Int32(2, weight);
        writer.Unknown(this);
    }
}

public partial class CfgSceneSpecSkillInfo : WireRecord
{
    public int id;
    public readonly List<int> passive_skill = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: reader.Int32s(passive_skill); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32s(2, passive_skill);
        writer.Unknown(this);
    }
}

public partial class CfgOccuPropertySkill : WireRecord
{
    public int skill_id;
    public string trigger_id = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: trigger_id = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.String(2, trigger_id);
        writer.Unknown(this);
    }
}

public partial class CfgOccuSpecPassive : WireRecord
{
    public int skill_id;
    public string trigger_id = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: trigger_id = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.String(2, trigger_id);
        writer.Unknown(this);
    }
}

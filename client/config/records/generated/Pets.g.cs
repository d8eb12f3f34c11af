// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgPetSheet : WireRecord
{
    public int id;
    public string unlock_cost = "";
    public readonly List<CfgPetSkill> pet_skill = [];
    public CfgPetClientInfo? pet_client;
    public readonly List<CfgPetSheetStar> star = [];
    public int attribute_table_id;
    public readonly List<CfgPetSkill> pet_ultimate_skill = [];
    public readonly List<CfgPetSkill> pet_passive_skill = [];
    public int init_star;
    public EPetRarityType rarity;
    public readonly List<CfgPetSheetLevel> level = [];
    public bool special;
    public readonly List<CfgPetAptitudeInit> init_aptitude = [];
    public readonly List<CfgPetSheetBreak> break_level = [];
    public CfgPetMount? mount;
    public int max_star;
    public EPetElementType element;
    public int ultimate_skill_lock = 5000;
    public int star_id;
    public EPetAtkType atk_type;
    public readonly List<CfgDefaultPetSkill> default_skill = [];
    public bool link_rarity;
    public int link_attr_id;
    public readonly List<CfgPetTalentGroup> talent_group = [];
    public int open_talent_server_day;
    public int talent_need_skin_num;
    public readonly List<CfgPetTalentCostBackspace> talent_backspace = [];
    public int main_fight_buff_id;
    public bool is_passive_skill;
    public int fight_gain_buff_id;
    public CfgPetTalentUnlockMail? pet_talent_unlock_mail;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: unlock_cost = reader.String(); break;
                case 3: pet_skill.Add(reader.Record(new CfgPetSkill())); break;
                case 4: pet_client = reader.Record(pet_client ?? new CfgPetClientInfo()); break;
                case 5: star.Add(reader.Record(new CfgPetSheetStar())); break;
                case 6: attribute_table_id = reader.Int32(); break;
                case 7: pet_ultimate_skill.Add(reader.Record(new CfgPetSkill())); break;
                case 8: pet_passive_skill.Add(reader.Record(new CfgPetSkill())); break;
                case 14: init_star = reader.Int32(); break;
                case 15: rarity = (EPetRarityType)reader.Int32(); break;
                case 17: level.Add(reader.Record(new CfgPetSheetLevel())); break;
                case 18: special = reader.Bool(); break;
                case 19: init_aptitude.Add(reader.Record(new CfgPetAptitudeInit())); break;
                case 20: break_level.Add(reader.Record(new CfgPetSheetBreak())); break;
                case 21: mount = reader.Record(mount ?? new CfgPetMount()); break;
                case 22: max_star = reader.Int32(); break;
                case 23: element = (EPetElementType)reader.Int32(); break;
                case 24: ultimate_skill_lock = reader.Int32(); break;
                case 25: star_id = reader.Int32(); break;
                case 26: atk_type = (EPetAtkType)reader.Int32(); break;
                case 27: default_skill.Add(reader.Record(new CfgDefaultPetSkill())); break;
                case 28: link_rarity = reader.Bool(); break;
                case 29: link_attr_id = reader.Int32(); break;
                case 30: talent_group.Add(reader.Record(new CfgPetTalentGroup())); break;
                case 31: open_talent_server_day = reader.Int32(); break;
                case 32: talent_need_skin_num = reader.Int32(); break;
                case 33: talent_backspace.Add(reader.Record(new CfgPetTalentCostBackspace())); break;
                case 34: main_fight_buff_id = reader.Int32(); break;
                case 35: is_passive_skill = reader.Bool(); break;
                case 36: fight_gain_buff_id = reader.Int32(); break;
                case 37: pet_talent_unlock_mail = reader.Record(pet_talent_unlock_mail ?? new CfgPetTalentUnlockMail()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.String(2, unlock_cost);
        writer.Records(3, pet_skill);
        writer.Record(4, pet_client);
        writer.Records(5, star);
        writer.Int32(6, attribute_table_id);
        writer.Records(7, pet_ultimate_skill);
        writer.Records(8, pet_passive_skill);
        writer.Int32(14, init_star);
        writer.Int32(15, (int)rarity);
        writer.Records(17, level);
        writer.Bool(18, special);
        writer.Records(19, init_aptitude);
        writer.Records(20, break_level);
        writer.Record(21, mount);
        writer.Int32(22, max_star);
        writer.Int32(23, (int)element);
        writer.Int32(24, ultimate_skill_lock, 5000);
        writer.Int32(25, star_id);
        writer.Int32(26, (int)atk_type);
        writer.Records(27, default_skill);
        writer.Bool(28, link_rarity);
        writer.Int32(29, link_attr_id);
        writer.Records(30, talent_group);
        writer.Int32(31, open_talent_server_day);
        writer.Int32(32, talent_need_skin_num);
        writer.Records(33, talent_backspace);
        writer.Int32(34, main_fight_buff_id);
        writer.Bool(35, is_passive_skill);
        writer.Int32(36, fight_gain_buff_id);
        writer.Record(37, pet_talent_unlock_mail);
        writer.Unknown(this);
    }
}

public partial class CfgPetSkill : WireRecord
{
    public int skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.Unknown(this);
    }
}

public partial class CfgDefaultPetSkill : WireRecord
{
    public int slot_id;
    public int skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, skill_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetMount : WireRecord
{
    public int mount_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mount_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, mount_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetAptitudeInit : WireRecord
{
    public EPetZiZhi type;
    public long value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = (EPetZiZhi)reader.Int32(); break;
                case 2: value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)type);
        writer.Int64(2, value);
        writer.Unknown(this);
    }
}

public partial class CfgPetSheetLevel : WireRecord
{
    public int level;
    public int attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 3: attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(3, attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetSheetBreak : WireRecord
{
    public int break_level;
    public int attr_id;
    public int passive_attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: break_level = reader.Int32(); break;
                case 3: attr_id = reader.Int32(); break;
                case 4: passive_attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, break_level);
        writer.Int32(3, attr_id);
        writer.Int32(4, passive_attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetSheetStar : WireRecord
{
    public int star;
    public int attr_id;
    public int passive_skill;
    public string skill_content = "";
    public int passive_attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: attr_id = reader.Int32(); break;
                case 3: passive_skill = reader.Int32(); break;
                case 4: skill_content = reader.String(); break;
                case 5: passive_attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, attr_id);
        writer.Int32(3, passive_skill);
        writer.String(4, skill_content);
        writer.Int32(5, passive_attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetTalentGroup : WireRecord
{
    public int group_id;
    public bool handle_unlock;
    public readonly List<CfgPetTalent> talent = [];
    public int pre_group;
    public int change_skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: group_id = reader.Int32(); break;
                case 2: handle_unlock = reader.Bool(); break;
                case 3: talent.Add(reader.Record(new CfgPetTalent())); break;
                case 5: pre_group = reader.Int32(); break;
                case 6: change_skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, group_id);
        writer.Bool(2, handle_unlock);
        writer.Records(3, talent);
        writer.Int32(5, pre_group);
        writer.Int32(6, change_skill_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetTalent : WireRecord
{
    public int talent_id;
    public EPetTalentSlotType talent_type = (EPetTalentSlotType)1; // EPetTalentSlot_None
    public int total_level;
    public int pre_level;
    public int player_level;
    public int pet_star;
    public readonly List<int> parent_talent = [];
    public readonly List<CfgPetTalentLevel> level = [];
    public string name = "";
    public string content = "";
    public string icon = "";
    public bool main;
    public string numerical_content = "";
    public int pre_talent_id;
    public int active_buff_id;
    public string icon_gray = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: talent_id = reader.Int32(); break;
                case 2: talent_type = (EPetTalentSlotType)reader.Int32(); break;
                case 3: total_level = reader.Int32(); break;
                case 4: pre_level = reader.Int32(); break;
                case 5: player_level = reader.Int32(); break;
                case 6: pet_star = reader.Int32(); break;
                case 7: reader.Int32s(parent_talent); break;
                case 8: level.Add(reader.Record(new CfgPetTalentLevel())); break;
                case 9: name = reader.String(); break;
                case 10: content = reader.String(); break;
                case 11: icon = reader.String(); break;
                case 12: main = reader.Bool(); break;
                case 13: numerical_content = reader.String(); break;
                case 14: pre_talent_id = reader.Int32(); break;
                case 15: active_buff_id = reader.Int32(); break;
                case 16: icon_gray = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, talent_id);
        writer.Int32(2, (int)talent_type, 1);
        writer.Int32(3, total_level);
        writer.Int32(4, pre_level);
        writer.Int32(5, player_level);
        writer.Int32(6, pet_star);
        writer.Int32s(7, parent_talent);
        writer.Records(8, level);
        writer.String(9, name);
        writer.String(10, content);
        writer.String(11, icon);
        writer.Bool(12, main);
        writer.String(13, numerical_content);
        writer.Int32(14, pre_talent_id);
        writer.Int32(15, active_buff_id);
        writer.String(16, icon_gray);
        writer.Unknown(this);
    }
}

public partial class CfgPetTalentLevel : WireRecord
{
    public int level;
    public string cost = "";
    public int attribute_table_id;
    public int attr_id;
    public int fake_power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: cost = reader.String(); break;
                case 3: attribute_table_id = reader.Int32(); break;
                case 4: attr_id = reader.Int32(); break;
                case 5: fake_power = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.String(2, cost);
        writer.Int32(3, attribute_table_id);
        writer.Int32(4, attr_id);
        writer.Int32(5, fake_power);
        writer.Unknown(this);
    }
}

public partial class CfgPetTalentCostBackspace : WireRecord
{
    public int item_id;
    public int backspace;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: backspace = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, backspace);
        writer.Unknown(this);
    }
}

public partial class CfgPetTalentUnlockMail : WireRecord
{
    public int unlock_mail;
    public string mail_award = "";
    public int spec_item_id;
    public int min_level;
    public int max_offline_time;
    public int server_max_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: unlock_mail = reader.Int32(); break;
                case 2: mail_award = reader.String(); break;
                case 3: spec_item_id = reader.Int32(); break;
                case 4: min_level = reader.Int32(); break;
                case 5: max_offline_time = reader.Int32(); break;
                case 6: server_max_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, unlock_mail);
        writer.String(2, mail_award);
        writer.Int32(3, spec_item_id);
        writer.Int32(4, min_level);
        writer.Int32(5, max_offline_time);
        writer.Int32(6, server_max_count);
        writer.Unknown(this);
    }
}

public partial class CfgPetClientInfo : WireRecord
{
    public string name = "";
    public string icon = "";
    public string source = "";
    public int ui_scene_id;
    public string class_bg = "";
    public string zhuansheng_desc = "";
    public readonly List<int> effects = [];
    public readonly List<int> ui_effects = [];
    public EItemColorType item_class;
    public int show_score;
    public int show_item_id;
    public int ui_simplefsm_id;
    public int wardrobe_camera_id;
    public int npc_sheet_id;
    public int born_afx;
    public float born_lock;
    public int unlock_avatar_id;
    public int orientation;
    public readonly List<CfgPetSkinInfo> skin_list = [];
    public readonly List<CfgPetSpecialStarSkin> star_skin = [];
    public bool show_skin_btn;
    public int star_fsm_id;
    public int cut_in_fsm_id;
    public int passive_show_skill;
    public int juexing_show_skill;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: name = reader.String(); break;
                case 7: icon = reader.String(); break;
                case 8: source = reader.String(); break;
                case 9: ui_scene_id = reader.Int32(); break;
                case 10: class_bg = reader.String(); break;
                case 12: zhuansheng_desc = reader.String(); break;
                case 13: reader.Int32s(effects); break;
                case 14: reader.Int32s(ui_effects); break;
                case 15: item_class = (EItemColorType)reader.Int32(); break;
                case 16: show_score = reader.Int32(); break;
                case 17: show_item_id = reader.Int32(); break;
                case 18: ui_simplefsm_id = reader.Int32(); break;
                case 20: wardrobe_camera_id = reader.Int32(); break;
                case 22: npc_sheet_id = reader.Int32(); break;
                case 23: born_afx = reader.Int32(); break;
                case 24: born_lock = reader.Float(); break;
                case 25: unlock_avatar_id = reader.Int32(); break;
                case 26: orientation = reader.Int32(); break;
                case 27: skin_list.Add(reader.Record(new CfgPetSkinInfo())); break;
                case 28: star_skin.Add(reader.Record(new CfgPetSpecialStarSkin())); break;
                case 29: show_skin_btn = reader.Bool(); break;
                case 30: star_fsm_id = reader.Int32(); break;
                case 31: cut_in_fsm_id = reader.Int32(); break;
                case 32: passive_show_skill = reader.Int32(); break;
                case 33: juexing_show_skill = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, name);
        writer.String(7, icon);
        writer.String(8, source);
        writer.Int32(9, ui_scene_id);
        writer.String(10, class_bg);
        writer.String(12, zhuansheng_desc);
        writer.Int32s(13, effects);
        writer.Int32s(14, ui_effects);
        writer.Int32(15, (int)item_class);
        writer.Int32(16, show_score);
        writer.Int32(17, show_item_id);
        writer.Int32(18, ui_simplefsm_id);
        writer.Int32(20, wardrobe_camera_id);
        writer.Int32(22, npc_sheet_id);
        writer.Int32(23, born_afx);
        writer.Float(24, born_lock);
        writer.Int32(25, unlock_avatar_id);
        writer.Int32(26, orientation);
        writer.Records(27, skin_list);
        writer.Records(28, star_skin);
        writer.Bool(29, show_skin_btn);
        writer.Int32(30, star_fsm_id);
        writer.Int32(31, cut_in_fsm_id);
        writer.Int32(32, passive_show_skill);
        writer.Int32(33, juexing_show_skill);
        writer.Unknown(this);
    }
}

public partial class CfgPetSkinInfo : WireRecord
{
    public int index;
    public int skin_item_id;
    public int art_id;
    public readonly List<CfgPetSkill> pet_skill = [];
    public readonly List<CfgPetSkill> pet_ultimate_skill = [];
    public int power;
    public int attr_id;
    public int child_attr;
    public readonly List<CfgPetAptitudeInit> zizhi = [];
    public CfgPetSkinClient? client;
    public int sort_weight;
    public readonly List<int> normal_skill_sequence = [];
    public bool skin_lock;
    public string special_activity_begin_time = "";
    public string special_activity_end_time = "";
    public readonly List<CfgPetSkill> passive_pet_skill = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: skin_item_id = reader.Int32(); break;
                case 3: art_id = reader.Int32(); break;
                case 4: pet_skill.Add(reader.Record(new CfgPetSkill())); break;
                case 5: pet_ultimate_skill.Add(reader.Record(new CfgPetSkill())); break;
                case 6: power = reader.Int32(); break;
                case 7: attr_id = reader.Int32(); break;
                case 8: child_attr = reader.Int32(); break;
                case 9: zizhi.Add(reader.Record(new CfgPetAptitudeInit())); break;
                case 10: client = reader.Record(client ?? new CfgPetSkinClient()); break;
                case 11: sort_weight = reader.Int32(); break;
                case 12: reader.Int32s(normal_skill_sequence); break;
                case 13: skin_lock = reader.Bool(); break;
                case 14: special_activity_begin_time = reader.String(); break;
                case 15: special_activity_end_time = reader.String(); break;
                case 16: passive_pet_skill.Add(reader.Record(new CfgPetSkill())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.Int32(2, skin_item_id);
        writer.Int32(3, art_id);
        writer.Records(4, pet_skill);
        writer.Records(5, pet_ultimate_skill);
        writer.Int32(6, power);
        writer.Int32(7, attr_id);
        writer.Int32(8, child_attr);
        writer.Records(9, zizhi);
        writer.Record(10, client);
        writer.Int32(11, sort_weight);
        writer.Int32s(12, normal_skill_sequence);
        writer.Bool(13, skin_lock);
        writer.String(14, special_activity_begin_time);
        writer.String(15, special_activity_end_time);
        writer.Records(16, passive_pet_skill);
        writer.Unknown(this);
    }
}

public partial class CfgPetSkinClient : WireRecord
{
    public string skin_name = "";
    public string icon = "";
    public EItemColorType item_class;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skin_name = reader.String(); break;
                case 2: icon = reader.String(); break;
                case 3: item_class = (EItemColorType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, skin_name);
        writer.String(2, icon);
        writer.Int32(3, (int)item_class);
        writer.Unknown(this);
    }
}

public partial class CfgPetSpecialStarSkin : WireRecord
{
    public int star;
    public int index;
    public int mutate;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: index = reader.Int32(); break;
                case 3: mutate = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, index);
        writer.Int32(3, mutate);
        writer.Unknown(this);
    }
}

public partial class CfgBasicProperty : WireRecord
{
    public EPropertyType prop_type;
    public int prop_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prop_type = (EPropertyType)reader.Int32(); break;
                case 2: prop_value = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)prop_type);
        writer.Int32(2, prop_value);
        writer.Unknown(this);
    }
}

public enum EPetType
{
    EPet_Normal = 0,
    EPet_Baby = 1,
}

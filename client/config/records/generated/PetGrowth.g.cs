// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgPetNumericalConfig : WireRecord
{
    public readonly List<CfgPetAptitudeCoefficient> aptitude = [];
    public readonly List<CfgPetBreak> break_level = [];
    public readonly List<CfgPetBaseExp> exp = [];
    public readonly List<CfgPetSupportSlot> support = [];
    public readonly List<CfgPetResonance> resonance = [];
    public readonly List<CfgPetFightSlot> fight = [];
    public int attribute_table_id;
    public readonly List<CfgPetStarAddition> star_addition = [];
    public CfgPetNumericalBase? @base;
    public readonly List<CfgPetFightSlot> mount_fight = [];
    public int xisui_attr_rate;
    public CfgUnlockPet? unlock;
    public readonly List<CfgPetSupportSlotLevel> support_level = [];
    public CfgPetSupportAddition? support_addition;
    public int fight_attr_rate;
    public int fight_power_rate;
    public int support_attr_rate;
    public int support_power_rate;
    public int link_attr_rate = 10000;
    public readonly List<CfgPetBaseExp> passive_exp = [];
    public int passive_attr_rate = 10000;
    public int passive_power_rate = 10000;
    public readonly List<CfgPetPassiveSlot> passive = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: aptitude.Add(reader.Record(new CfgPetAptitudeCoefficient())); break;
                case 2: break_level.Add(reader.Record(new CfgPetBreak())); break;
                case 5: exp.Add(reader.Record(new CfgPetBaseExp())); break;
                case 6: support.Add(reader.Record(new CfgPetSupportSlot())); break;
                case 7: resonance.Add(reader.Record(new CfgPetResonance())); break;
                case 8: fight.Add(reader.Record(new CfgPetFightSlot())); break;
                case 10: attribute_table_id = reader.Int32(); break;
                case 11: star_addition.Add(reader.Record(new CfgPetStarAddition())); break;
                case 15: @base = reader.Record(@base ?? new CfgPetNumericalBase()); break;
                case 16: mount_fight.Add(reader.Record(new CfgPetFightSlot())); break;
                case 18: xisui_attr_rate = reader.Int32(); break;
                case 19: unlock = reader.Record(unlock ?? new CfgUnlockPet()); break;
                case 20: support_level.Add(reader.Record(new CfgPetSupportSlotLevel())); break;
                case 21: support_addition = reader.Record(support_addition ?? new CfgPetSupportAddition()); break;
                case 25: fight_attr_rate = reader.Int32(); break;
                case 26: fight_power_rate = reader.Int32(); break;
                case 27: support_attr_rate = reader.Int32(); break;
                case 28: support_power_rate = reader.Int32(); break;
                case 29: link_attr_rate = reader.Int32(); break;
                case 30: passive_exp.Add(reader.Record(new CfgPetBaseExp())); break;
                case 31: passive_attr_rate = reader.Int32(); break;
                case 32: passive_power_rate = reader.Int32(); break;
                case 33: passive.Add(reader.Record(new CfgPetPassiveSlot())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, aptitude);
        writer.Records(2, break_level);
        writer.Records(5, exp);
        writer.Records(6, support);
        writer.Records(7, resonance);
        writer.Records(8, fight);
        writer.Int32(10, attribute_table_id);
        writer.Records(11, star_addition);
        writer.Record(15, @base);
        writer.Records(16, mount_fight);
        writer.Int32(18, xisui_attr_rate);
        writer.Record(19, unlock);
        writer.Records(20, support_level);
        writer.Record(21, support_addition);
        writer.Int32(25, fight_attr_rate);
        writer.Int32(26, fight_power_rate);
        writer.Int32(27, support_attr_rate);
        writer.Int32(28, support_power_rate);
        writer.Int32(29, link_attr_rate, 10000);
        writer.Records(30, passive_exp);
        writer.Int32(31, passive_attr_rate, 10000);
        writer.Int32(32, passive_power_rate, 10000);
        writer.Records(33, passive);
        writer.Unknown(this);
    }
}

public partial class CfgPetNumericalBase : WireRecord
{
    public int equip_rate_item;
    public int suit_attribute_table_id;
    public int auto_resolve_star = 1;
    public bool recover_bind;
    public int can_resolve_star = 3;
    public int pet_talent_backspace;
    public readonly List<int> pet_talent_pet_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_rate_item = reader.Int32(); break;
                case 2: suit_attribute_table_id = reader.Int32(); break;
                case 3: auto_resolve_star = reader.Int32(); break;
                case 4: recover_bind = reader.Bool(); break;
                case 5: can_resolve_star = reader.Int32(); break;
                case 6: pet_talent_backspace = reader.Int32(); break;
                case 7: reader.Int32s(pet_talent_pet_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_rate_item);
        writer.Int32(2, suit_attribute_table_id);
        writer.Int32(3, auto_resolve_star, 1);
        writer.Bool(4, recover_bind);
        writer.Int32(5, can_resolve_star, 3);
        writer.Int32(6, pet_talent_backspace);
        writer.Int32s(7, pet_talent_pet_id);
        writer.Unknown(this);
    }
}

public partial class CfgUnlockPet : WireRecord
{
    public readonly List<int> petId = [];
    public int star;
    public EPetRarityType rarity;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(petId); break;
                case 2: star = reader.Int32(); break;
                case 3: rarity = (EPetRarityType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, petId);
        writer.Int32(2, star);
        writer.Int32(3, (int)rarity);
        writer.Unknown(this);
    }
}

public partial class CfgPetAptitudeCoefficient : WireRecord
{
    public long coefficient = 10000;
    public EPetZiZhi type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: coefficient = reader.Int64(); break;
                case 2: type = (EPetZiZhi)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, coefficient, 10000);
        writer.Int32(2, (int)type);
        writer.Unknown(this);
    }
}

public partial class CfgPetBreak : WireRecord
{
    public int level;
    public int max_pet_level;
    public int player_level;
    public int break_per;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: max_pet_level = reader.Int32(); break;
                case 9: player_level = reader.Int32(); break;
                case 10: break_per = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, max_pet_level);
        writer.Int32(9, player_level);
        writer.Int32(10, break_per);
        writer.Unknown(this);
    }
}

public partial class CfgPetBaseExp : WireRecord
{
    public EItemColorType color;
    public int exp_table_id;
    public int break_cosume_table_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: color = (EItemColorType)reader.Int32(); break;
                case 2: exp_table_id = reader.Int32(); break;
                case 3: break_cosume_table_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)color);
        writer.Int32(2, exp_table_id);
        writer.Int32(3, break_cosume_table_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetStarAddition : WireRecord
{
    public int star;
    public int aptitude_add;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: aptitude_add = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, aptitude_add);
        writer.Unknown(this);
    }
}

public partial class CfgPetResonance : WireRecord
{
    public int level;
    public int fight_star;
    public int support_star;
    public int attr_id;
    public string icon = "";
    public string name = "";
    public int notice;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: fight_star = reader.Int32(); break;
                case 3: support_star = reader.Int32(); break;
                case 4: attr_id = reader.Int32(); break;
                case 5: icon = reader.String(); break;
                case 6: name = reader.String(); break;
                case 7: notice = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, fight_star);
        writer.Int32(3, support_star);
        writer.Int32(4, attr_id);
        writer.String(5, icon);
        writer.String(6, name);
        writer.Int32(7, notice);
        writer.Unknown(this);
    }
}

public partial class CfgPetFightSlot : WireRecord
{
    public int slot_id;
    public int unlock_level;
    public int unlock_tower;
    public int unlock_tower_stages;
    public readonly List<CfgPropertyWeight> prop = [];
    public int equip_unlock_lv;
    public int equip_unlock_wuyuange_layer;
    public int equip_unlock_server_day;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: unlock_level = reader.Int32(); break;
                case 3: unlock_tower = reader.Int32(); break;
                case 4: unlock_tower_stages = reader.Int32(); break;
                case 5: prop.Add(reader.Record(new CfgPropertyWeight())); break;
                case 6: equip_unlock_lv = reader.Int32(); break;
                case 7: equip_unlock_wuyuange_layer = reader.Int32(); break;
                case 8: equip_unlock_server_day = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, unlock_level);
        writer.Int32(3, unlock_tower);
        writer.Int32(4, unlock_tower_stages);
        writer.Records(5, prop);
        writer.Int32(6, equip_unlock_lv);
        writer.Int32(7, equip_unlock_wuyuange_layer);
        writer.Int32(8, equip_unlock_server_day);
        writer.Unknown(this);
    }
}

public partial class CfgPropertyWeight : WireRecord
{
    public EPropertyType property_type;
    public int weight;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: weight = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type);
        writer.Int32(2, weight);
        writer.Unknown(this);
    }
}

public partial class CfgPetSupportSlot : WireRecord
{
    public int slot_id;
    public readonly List<EPropertyType> prop = [];
    public readonly List<CfgPetSupportLevel> level = [];
    public int unlock_tower;
    public int unlock_level;
    public int unlock_tower_stages;
    public readonly List<CfgAptitudeTransProperty> translation = [];
    public int equip_unlock_lv;
    public int equip_unlock_wuyuange_layer;
    public int equip_unlock_server_day;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: reader.Enums(prop); break;
                case 3: level.Add(reader.Record(new CfgPetSupportLevel())); break;
                case 4: unlock_tower = reader.Int32(); break;
                case 5: unlock_level = reader.Int32(); break;
                case 6: unlock_tower_stages = reader.Int32(); break;
                case 7: translation.Add(reader.Record(new CfgAptitudeTransProperty())); break;
                case 8: equip_unlock_lv = reader.Int32(); break;
                case 9: equip_unlock_wuyuange_layer = reader.Int32(); break;
                case 10: equip_unlock_server_day = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Enums(2, prop);
        writer.Records(3, level);
        writer.Int32(4, unlock_tower);
        writer.Int32(5, unlock_level);
        writer.Int32(6, unlock_tower_stages);
        writer.Records(7, translation);
        writer.Int32(8, equip_unlock_lv);
        writer.Int32(9, equip_unlock_wuyuange_layer);
        writer.Int32(10, equip_unlock_server_day);
        writer.Unknown(this);
    }
}

public partial class CfgPetSupportLevel : WireRecord
{
    public int min_level;
    public int max_level;
    public int addition;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_level = reader.Int32(); break;
                case 2: max_level = reader.Int32(); break;
                case 3: addition = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_level);
        writer.Int32(2, max_level);
        writer.Int32(3, addition);
        writer.Unknown(this);
    }
}

public partial class CfgAptitudeTransProperty : WireRecord
{
    public EPetZiZhi aptitude_type;
    public EPropertyType property_type;
    public int number;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: aptitude_type = (EPetZiZhi)reader.Int32(); break;
                case 2: property_type = (EPropertyType)reader.Int32(); break;
                case 3: number = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)aptitude_type);
        writer.Int32(2, (int)property_type);
        writer.Int32(3, number);
        writer.Unknown(this);
    }
}

public partial class CfgPetPassiveSlot : WireRecord
{
    public int slot_id;
    public int unlock_tower;
    public int unlock_level;
    public int unlock_tower_stages;
    public int equip_unlock_lv;
    public int equip_unlock_wuyuange_layer;
    public int equip_unlock_server_day;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: unlock_tower = reader.Int32(); break;
                case 3: unlock_level = reader.Int32(); break;
                case 4: unlock_tower_stages = reader.Int32(); break;
                case 5: equip_unlock_lv = reader.Int32(); break;
                case 6: equip_unlock_wuyuange_layer = reader.Int32(); break;
                case 7: equip_unlock_server_day = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, unlock_tower);
        writer.Int32(3, unlock_level);
        writer.Int32(4, unlock_tower_stages);
        writer.Int32(5, equip_unlock_lv);
        writer.Int32(6, equip_unlock_wuyuange_layer);
        writer.Int32(7, equip_unlock_server_day);
        writer.Unknown(this);
    }
}

public partial class CfgPetSupportSlotLevel : WireRecord
{
    public int level;
    public int cost_point;
    public readonly List<CfgPetSupportSlotClassLimit> slot = [];
    public int attr_addition;
    public int need_unlock_grid;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: cost_point = reader.Int32(); break;
                case 3: slot.Add(reader.Record(new CfgPetSupportSlotClassLimit())); break;
                case 4: attr_addition = reader.Int32(); break;
                case 5: need_unlock_grid = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, cost_point);
        writer.Records(3, slot);
        writer.Int32(4, attr_addition);
        writer.Int32(5, need_unlock_grid);
        writer.Unknown(this);
    }
}

public partial class CfgPetSupportSlotClassLimit : WireRecord
{
    public EItemColorType color;
    public int count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: color = (EItemColorType)reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)color);
        writer.Int32(2, count);
        writer.Unknown(this);
    }
}

public partial class CfgPetSupportAddition : WireRecord
{
    public int fixed_percent = 3000;
    public readonly List<CfgPetSupportAdditionClass> class_addition = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fixed_percent = reader.Int32(); break;
                case 2: class_addition.Add(reader.Record(new CfgPetSupportAdditionClass())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fixed_percent, 3000);
        writer.Records(2, class_addition);
        writer.Unknown(this);
    }
}

public partial class CfgPetSupportAdditionClass : WireRecord
{
    public EItemColorType color;
    public int addition;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: color = (EItemColorType)reader.Int32(); break;
                case 2: addition = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)color);
        writer.Int32(2, addition);
        writer.Unknown(this);
    }
}

public partial class CfgPetAptitudeRandom : WireRecord
{
    public int rank;
    public long min;
    public long max;
    public readonly List<CfgPetAptitudeRandomDetail> detail = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: rank = reader.Int32(); break;
                case 2: min = reader.Int64(); break;
                case 3: max = reader.Int64(); break;
                case 4: detail.Add(reader.Record(new CfgPetAptitudeRandomDetail())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, rank);
        writer.Int64(2, min);
        writer.Int64(3, max);
        writer.Records(4, detail);
        writer.Unknown(this);
    }
}

public partial class CfgPetAptitudeRandomDetail : WireRecord
{
    public int weight;
    public long min;
    public long max;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weight = reader.Int32(); break;
                case 2: min = reader.Int64(); break;
                case 3: max = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weight);
        writer.Int64(2, min);
        writer.Int64(3, max);
        writer.Unknown(this);
    }
}

public partial class CfgPetWuxingConfig : WireRecord
{
    public readonly List<CfgPetWuxingLevel> wuxing = [];
    public readonly List<CfgPetWuxingGroup> group = [];
    public int putong_item;
    public int fengxian_item;
    public int bicheng_item;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: wuxing.Add(reader.Record(new CfgPetWuxingLevel())); break;
                case 2: group.Add(reader.Record(new CfgPetWuxingGroup())); break;
                case 3: putong_item = reader.Int32(); break;
                case 4: fengxian_item = reader.Int32(); break;
                case 5: bicheng_item = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, wuxing);
        writer.Records(2, group);
        writer.Int32(3, putong_item);
        writer.Int32(4, fengxian_item);
        writer.Int32(5, bicheng_item);
        writer.Unknown(this);
    }
}

public partial class CfgPetWuxingLevel : WireRecord
{
    public int level;
    public long value;
    public int normal_success_ratio;
    public int normal_consume_count;
    public int fengxian_success_ration;
    public int fengxian_consume_count;
    public int fengxian_success_level;
    public int fengxian_fail_level;
    public string fengxian_fail_drop = "";
    public int bicheng_consume_count;
    public int bicheng_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: value = reader.Int64(); break;
                case 3: normal_success_ratio = reader.Int32(); break;
                case 4: normal_consume_count = reader.Int32(); break;
                case 5: fengxian_success_ration = reader.Int32(); break;
                case 6: fengxian_consume_count = reader.Int32(); break;
                case 7: fengxian_success_level = reader.Int32(); break;
                case 8: fengxian_fail_level = reader.Int32(); break;
                case 9: fengxian_fail_drop = reader.String(); break;
                case 10: bicheng_consume_count = reader.Int32(); break;
                case 11: bicheng_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int64(2, value);
        writer.Int32(3, normal_success_ratio);
        writer.Int32(4, normal_consume_count);
        writer.Int32(5, fengxian_success_ration);
        writer.Int32(6, fengxian_consume_count);
        writer.Int32(7, fengxian_success_level);
        writer.Int32(8, fengxian_fail_level);
        writer.String(9, fengxian_fail_drop);
        writer.Int32(10, bicheng_consume_count);
        writer.Int32(11, bicheng_level);
        writer.Unknown(this);
    }
}

public partial class CfgPetWuxingGroup : WireRecord
{
    public int group_index;
    public int min_level;
    public int max_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: group_index = reader.Int32(); break;
                case 2: min_level = reader.Int32(); break;
                case 3: max_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, group_index);
        writer.Int32(2, min_level);
        writer.Int32(3, max_level);
        writer.Unknown(this);
    }
}

public partial class CfgPetBianyiConfig : WireRecord
{
    public readonly List<CfgPetBianyi> bianyi = [];
    public readonly List<CfgPetZizhiInit> init_zizhi = [];
    public CfgPetZizhiConst? prop_const;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: bianyi.Add(reader.Record(new CfgPetBianyi())); break;
                case 2: init_zizhi.Add(reader.Record(new CfgPetZizhiInit())); break;
                case 3: prop_const = reader.Record(prop_const ?? new CfgPetZizhiConst()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, bianyi);
        writer.Records(2, init_zizhi);
        writer.Record(3, prop_const);
        writer.Unknown(this);
    }
}

public partial class CfgPetBianyi : WireRecord
{
    public int bianyi;
    public int skill_id;
    public int pet_id;
    public int bianyi_ration;
    public readonly List<CfgPetZizhi> zizhi = [];
    public string putong_consume = "";
    public string gaoji_consume = "";
    public int no_bianyi;
    public int must_bianyi = 100;
    public int putong_luck = 1;
    public int gaoji_luck = 1;
    public int seed_min = -50;
    public int seed_max = 100;
    public int total_const = 100;
    public int bianyi_seed_total = 100;
    public int must_bianyi_client = 100;
    public string new_putong_consume = "";
    public string new_gaoji_consume = "";
    public int new_must_bianyi = 100;
    public int new_must_bianyi_client = 100;
    public int new_no_bianyi;
    public int property_table_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: bianyi = reader.Int32(); break;
                case 2: skill_id = reader.Int32(); break;
                case 4: pet_id = reader.Int32(); break;
                case 5: bianyi_ration = reader.Int32(); break;
                case 6: zizhi.Add(reader.Record(new CfgPetZizhi())); break;
                case 7: putong_consume = reader.String(); break;
                case 8: gaoji_consume = reader.String(); break;
                case 10: no_bianyi = reader.Int32(); break;
                case 11: must_bianyi = reader.Int32(); break;
                case 12: putong_luck = reader.Int32(); break;
                case 13: gaoji_luck = reader.Int32(); break;
                case 14: seed_min = reader.Int32(); break;
                case 15: seed_max = reader.Int32(); break;
                case 16: total_const = reader.Int32(); break;
                case 17: bianyi_seed_total = reader.Int32(); break;
                case 18: must_bianyi_client = reader.Int32(); break;
                case 19: new_putong_consume = reader.String(); break;
                case 20: new_gaoji_consume = reader.String(); break;
                case 21: new_must_bianyi = reader.Int32(); break;
                case 22: new_must_bianyi_client = reader.Int32(); break;
                case 23: new_no_bianyi = reader.Int32(); break;
                case 24: property_table_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, bianyi);
        writer.Int32(2, skill_id);
        writer.Int32(4, pet_id);
        writer.Int32(5, bianyi_ration);
        writer.Records(6, zizhi);
        writer.String(7, putong_consume);
        writer.String(8, gaoji_consume);
        writer.Int32(10, no_bianyi);
        writer.Int32(11, must_bianyi, 100);
        writer.Int32(12, putong_luck, 1);
        writer.Int32(13, gaoji_luck, 1);
        writer.Int32(14, seed_min, -50);
        writer.Int32(15, seed_max, 100);
        writer.Int32(16, total_const, 100);
        writer.Int32(17, bianyi_seed_total, 100);
        writer.Int32(18, must_bianyi_client, 100);
        writer.String(19, new_putong_consume);
        writer.String(20, new_gaoji_consume);
        writer.Int32(21, new_must_bianyi, 100);
        writer.Int32(22, new_must_bianyi_client, 100);
        writer.Int32(23, new_no_bianyi);
        writer.Int32(24, property_table_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetZizhi : WireRecord
{
    public EPetZiZhi type;
    public long value;
    public readonly List<CfgPetZizhiRoll> roll = [];
    public int qiwang_beishu = 10000;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = (EPetZiZhi)reader.Int32(); break;
                case 2: value = reader.Int64(); break;
                case 3: roll.Add(reader.Record(new CfgPetZizhiRoll())); break;
                case 8: qiwang_beishu = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)type);
        writer.Int64(2, value);
        writer.Records(3, roll);
        writer.Int32(8, qiwang_beishu, 10000);
        writer.Unknown(this);
    }
}

public partial class CfgPetZizhiRoll : WireRecord
{
    public int weight;
    public long putong_min;
    public long putong_max;
    public long gaoji_min;
    public long gaoji_max;
    public int putong_rand = 3;
    public int gaoji_rand = 1;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weight = reader.Int32(); break;
                case 3: putong_min = reader.Int64(); break;
                case 4: putong_max = reader.Int64(); break;
                case 5: gaoji_min = reader.Int64(); break;
                case 6: gaoji_max = reader.Int64(); break;
                case 7: putong_rand = reader.Int32(); break;
                case 8: gaoji_rand = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, weight);
        writer.Int64(3, putong_min);
        writer.Int64(4, putong_max);
        writer.Int64(5, gaoji_min);
        writer.Int64(6, gaoji_max);
        writer.Int32(7, putong_rand, 3);
        writer.Int32(8, gaoji_rand, 1);
        writer.Unknown(this);
    }
}

public partial class CfgPetZizhiInit : WireRecord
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

public partial class CfgPetZizhiConst : WireRecord
{
    public int p1;
    public int p2;
    public int p3;
    public int p4;
    public int p5;
    public int g1;
    public int g2;
    public int g3;
    public int g4;
    public int g5;
    public int g6;
    public int g7;
    public int g8;
    public int g9;
    public int g10;
    public int g11;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: p1 = reader.Int32(); break;
                case 2: p2 = reader.Int32(); break;
                case 3: p3 = reader.Int32(); break;
                case 4: p4 = reader.Int32(); break;
                case 5: p5 = reader.Int32(); break;
                case 6: g1 = reader.Int32(); break;
                case 7: g2 = reader.Int32(); break;
                case 8: g3 = reader.Int32(); break;
                case 9: g4 = reader.Int32(); break;
                case 10: g5 = reader.Int32(); break;
                case 11: g6 = reader.Int32(); break;
                case 12: g7 = reader.Int32(); break;
                case 13: g8 = reader.Int32(); break;
                case 14: g9 = reader.Int32(); break;
                case 15: g10 = reader.Int32(); break;
                case 16: g11 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, p1);
        writer.Int32(2, p2);
        writer.Int32(3, p3);
        writer.Int32(4, p4);
        writer.Int32(5, p5);
        writer.Int32(6, g1);
        writer.Int32(7, g2);
        writer.Int32(8, g3);
        writer.Int32(9, g4);
        writer.Int32(10, g5);
        writer.Int32(11, g6);
        writer.Int32(12, g7);
        writer.Int32(13, g8);
        writer.Int32(14, g9);
        writer.Int32(15, g10);
        writer.Int32(16, g11);
        writer.Unknown(this);
    }
}

public partial class CfgRandPetSkillTable : WireRecord
{
    public int id;
    public readonly List<CfgRandPetSkill> rand_skill = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: rand_skill.Add(reader.Record(new CfgRandPetSkill())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(2, rand_skill);
        writer.Unknown(this);
    }
}

public partial class CfgRandPetSkill : WireRecord
{
    public int open_group_id;
    public int weight;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: open_group_id = reader.Int32(); break;
                case 2: weight = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, open_group_id);
        writer.Int32(2, weight);
        writer.Unknown(this);
    }
}

public partial class CfgPetSkillSlot : WireRecord
{
    public int slot_index;
    public int bianyi_lv;
    public int open_ratio;
    public bool free_open;
    public int book_xishu;
    public int no_open;
    public int must_open = 999;
    public string unlock_consume = "";
    public int random_skill_book;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_index = reader.Int32(); break;
                case 2: bianyi_lv = reader.Int32(); break;
                case 3: open_ratio = reader.Int32(); break;
                case 4: free_open = reader.Bool(); break;
                case 5: book_xishu = reader.Int32(); break;
                case 6: no_open = reader.Int32(); break;
                case 7: must_open = reader.Int32(); break;
                case 8: unlock_consume = reader.String(); break;
                case 9: random_skill_book = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_index);
        writer.Int32(2, bianyi_lv);
        writer.Int32(3, open_ratio);
        writer.Bool(4, free_open);
        writer.Int32(5, book_xishu);
        writer.Int32(6, no_open);
        writer.Int32(7, must_open, 999);
        writer.String(8, unlock_consume);
        writer.Int32(9, random_skill_book);
        writer.Unknown(this);
    }
}

public partial class CfgPetShowItem : WireRecord
{
    public int pet_id;
    public bool is_lock_show;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_id = reader.Int32(); break;
                case 2: is_lock_show = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pet_id);
        writer.Bool(2, is_lock_show);
        writer.Unknown(this);
    }
}

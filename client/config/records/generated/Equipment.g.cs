// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgEquipProperty : WireRecord
{
    public EPropertyType property_type;
    public int property_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: property_value = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type);
        writer.Int32(2, property_value);
        writer.Unknown(this);
    }
}

public partial class CfgEquipBasics : WireRecord
{
    public EEquipType equip_slot;
    public int base_star = 1;
    public int base_equip_level = 1;
    public int fashion_id;
    public bool unlock_fashion;
    public EGenderType gender_limit;
    public long material_exp;
    public bool formula_resolve;
    public int equip_awake_id;
    public int equip_class;
    public int attribute_table_id;
    public readonly List<CfgEquipStar> equip_star = [];
    public int xilian_id;
    public CfgEquipAppend? append;
    public bool identify;
    public ECampType camp_limit;
    public int expensive_level;
    public int reinforce_id;
    public int occu_advance_stage;
    public int menpai_level;
    public int fashion_id2;
    public int menpai_attribute_table_id;
    public int menpai_attr_id;
    public bool ban_gem;
    public int upgrow_equip_step;
    public int reinforce_id_531;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = (EEquipType)reader.Int32(); break;
                case 3: base_star = reader.Int32(); break;
                case 4: base_equip_level = reader.Int32(); break;
                case 5: fashion_id = reader.Int32(); break;
                case 6: unlock_fashion = reader.Bool(); break;
                case 7: gender_limit = (EGenderType)reader.Int32(); break;
                case 8: material_exp = reader.Int64(); break;
                case 9: formula_resolve = reader.Bool(); break;
                case 10: equip_awake_id = reader.Int32(); break;
                case 11: equip_class = reader.Int32(); break;
                case 12: attribute_table_id = reader.Int32(); break;
                case 13: equip_star.Add(reader.Record(new CfgEquipStar())); break;
                case 14: xilian_id = reader.Int32(); break;
                case 15: append = reader.Record(append ?? new CfgEquipAppend()); break;
                case 16: identify = reader.Bool(); break;
                case 17: camp_limit = (ECampType)reader.Int32(); break;
                case 18: expensive_level = reader.Int32(); break;
                case 19: reinforce_id = reader.Int32(); break;
                case 20: occu_advance_stage = reader.Int32(); break;
                case 21: menpai_level = reader.Int32(); break;
                case 22: fashion_id2 = reader.Int32(); break;
                case 23: menpai_attribute_table_id = reader.Int32(); break;
                case 24: menpai_attr_id = reader.Int32(); break;
                case 50: ban_gem = reader.Bool(); break;
                case 60: upgrow_equip_step = reader.Int32(); break;
                case 100: reinforce_id_531 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)equip_slot);
        writer.Int32(3, base_star, 1);
        writer.Int32(4, base_equip_level, 1);
        writer.Int32(5, fashion_id);
        writer.Bool(6, unlock_fashion);
        writer.Int32(7, (int)gender_limit);
        writer.Int64(8, material_exp);
        writer.Bool(9, formula_resolve);
        writer.Int32(10, equip_awake_id);
        writer.Int32(11, equip_class);
        writer.Int32(12, attribute_table_id);
        writer.Records(13, equip_star);
        writer.Int32(14, xilian_id);
        writer.Record(15, append);
        writer.Bool(16, identify);
        writer.Int32(17, (int)camp_limit);
        writer.Int32(18, expensive_level);
        writer.Int32(19, reinforce_id);
        writer.Int32(20, occu_advance_stage);
        writer.Int32(21, menpai_level);
        writer.Int32(22, fashion_id2);
        writer.Int32(23, menpai_attribute_table_id);
        writer.Int32(24, menpai_attr_id);
        writer.Bool(50, ban_gem);
        writer.Int32(60, upgrow_equip_step);
        writer.Int32(100, reinforce_id_531);
        writer.Unknown(this);
    }
}

public partial class CfgEquipStar : WireRecord
{
    public int star;
    public int base_attribute_id;
    public int addition_attribute_id;
    public int min_menpai_propery_level;
    public int max_menpai_propery_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: base_attribute_id = reader.Int32(); break;
                case 3: addition_attribute_id = reader.Int32(); break;
                case 4: min_menpai_propery_level = reader.Int32(); break;
                case 5: max_menpai_propery_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, base_attribute_id);
        writer.Int32(3, addition_attribute_id);
        writer.Int32(4, min_menpai_propery_level);
        writer.Int32(5, max_menpai_propery_level);
        writer.Unknown(this);
    }
}

public partial class CfgEquipAppend : WireRecord
{
    public int min_count;
    public int max_count;
    public int attr_weight_id;
    public int child_id;
    public string consume = "";
    public int inherit_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: min_count = reader.Int32(); break;
                case 2: max_count = reader.Int32(); break;
                case 3: attr_weight_id = reader.Int32(); break;
                case 4: child_id = reader.Int32(); break;
                case 5: consume = reader.String(); break;
                case 6: inherit_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, min_count);
        writer.Int32(2, max_count);
        writer.Int32(3, attr_weight_id);
        writer.Int32(4, child_id);
        writer.String(5, consume);
        writer.Int32(6, inherit_count);
        writer.Unknown(this);
    }
}

public partial class CfgEquipClient : WireRecord
{
    public string attach_point = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: attach_point = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, attach_point);
        writer.Unknown(this);
    }
}

public partial class CfgEquipBaseProperty : WireRecord
{
    public readonly List<CfgEquipProperty> props = [];
    public int max_qianghua;
    public int qianghua_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: props.Add(reader.Record(new CfgEquipProperty())); break;
                case 2: max_qianghua = reader.Int32(); break;
                case 3: qianghua_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, props);
        writer.Int32(2, max_qianghua);
        writer.Int32(3, qianghua_id);
        writer.Unknown(this);
    }
}

public partial class CfgEquipFujiaStarProperty : WireRecord
{
    public int star;
    public int property_table_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: property_table_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, property_table_id);
        writer.Unknown(this);
    }
}

public partial class CfgGemExtend : WireRecord
{
    public int gem_level;
    public EEquipGemType gem_type;
    public EEquipGemChildType gem_child_type;
    public readonly List<CfgEquipProperty> property_list = [];
    public int min_level;
    public int max_level;
    public EOccupationType gem_occupation;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gem_level = reader.Int32(); break;
                case 2: gem_type = (EEquipGemType)reader.Int32(); break;
                case 3: gem_child_type = (EEquipGemChildType)reader.Int32(); break;
                case 4: property_list.Add(reader.Record(new CfgEquipProperty())); break;
                case 5: min_level = reader.Int32(); break;
                case 6: max_level = reader.Int32(); break;
                case 7: gem_occupation = (EOccupationType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, gem_level);
        writer.Int32(2, (int)gem_type);
        writer.Int32(3, (int)gem_child_type);
        writer.Records(4, property_list);
        writer.Int32(5, min_level);
        writer.Int32(6, max_level);
        writer.Int32(7, (int)gem_occupation);
        writer.Unknown(this);
    }
}

public partial class CfgShuXingGemExtend : WireRecord
{
    public EShuXingGemType gem_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gem_type = (EShuXingGemType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)gem_type);
        writer.Unknown(this);
    }
}

public partial class CfgXuanjing : WireRecord
{
    public int type;
    public int base_property_table_id;
    public int grow_property_table_id;
    public int fenjie_exp;
    public int exp_table_id;
    public bool is_core_xuanjing;
    public string fenjie_drop = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = reader.Int32(); break;
                case 2: base_property_table_id = reader.Int32(); break;
                case 3: grow_property_table_id = reader.Int32(); break;
                case 4: fenjie_exp = reader.Int32(); break;
                case 5: exp_table_id = reader.Int32(); break;
                case 6: is_core_xuanjing = reader.Bool(); break;
                case 7: fenjie_drop = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, type);
        writer.Int32(2, base_property_table_id);
        writer.Int32(3, grow_property_table_id);
        writer.Int32(4, fenjie_exp);
        writer.Int32(5, exp_table_id);
        writer.Bool(6, is_core_xuanjing);
        writer.String(7, fenjie_drop);
        writer.Unknown(this);
    }
}

public partial class CfgEquipWuHun : WireRecord
{
    public int wuhun_star;
    public int attribute_table_id;
    public int attribute_id;
    public CfgEquipWuHunBuff? buff;
    public readonly List<CfgEquipWuHunBuff> wuhun_buff = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: wuhun_star = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: attribute_id = reader.Int32(); break;
                case 4: buff = reader.Record(buff ?? new CfgEquipWuHunBuff()); break;
                case 5: wuhun_buff.Add(reader.Record(new CfgEquipWuHunBuff())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, wuhun_star);
        writer.Int32(2, attribute_table_id);
        writer.Int32(3, attribute_id);
        writer.Record(4, buff);
        writer.Records(5, wuhun_buff);
        writer.Unknown(this);
    }
}

public partial class CfgEquipWuHunBuff : WireRecord
{
    public int buff_id;
    public int count;
    public long power;
    public string level_desc = "";
    public readonly List<CfgWuHunBuffKVNumberDesc> kv_number = [];
    public string show_name = "";
    public string show_icon = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: buff_id = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                case 3: power = reader.Int64(); break;
                case 4: level_desc = reader.String(); break;
                case 5: kv_number.Add(reader.Record(new CfgWuHunBuffKVNumberDesc())); break;
                case 6: show_name = reader.String(); break;
                case 7: show_icon = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, buff_id);
        writer.Int32(2, count);
        writer.Int64(3, power);
        writer.String(4, level_desc);
        writer.Records(5, kv_number);
        writer.String(6, show_name);
        writer.String(7, show_icon);
        writer.Unknown(this);
    }
}

public partial class CfgWuHunBuffKVNumberDesc : WireRecord
{
    public string text = "";
    public int kv_id;
    public string kv_key = "";
    public string lua_func = "";
    public bool hide;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: text = reader.String(); break;
                case 2: kv_id = reader.Int32(); break;
                case 3: kv_key = reader.String(); break;
                case 4: lua_func = reader.String(); break;
                case 5: hide = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, text);
        writer.Int32(2, kv_id);
        writer.String(3, kv_key);
        writer.String(4, lua_func);
        writer.Bool(5, hide);
        writer.Unknown(this);
    }
}

public partial class CfgEquipWuxun : WireRecord
{
    public int wuxun_property_id;
    public string wuxun_icon = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: wuxun_property_id = reader.Int32(); break;
                case 2: wuxun_icon = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, wuxun_property_id);
        writer.String(2, wuxun_icon);
        writer.Unknown(this);
    }
}

public partial class CfgEquipPiFeng : WireRecord
{
    public int pifeng_level;
    public int attribute_table_id;
    public int attribute_id;
    public readonly List<CfgEquipPiFengSkill> pifeng_skill = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pifeng_level = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: attribute_id = reader.Int32(); break;
                case 4: pifeng_skill.Add(reader.Record(new CfgEquipPiFengSkill())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pifeng_level);
        writer.Int32(2, attribute_table_id);
        writer.Int32(3, attribute_id);
        writer.Records(4, pifeng_skill);
        writer.Unknown(this);
    }
}

public partial class CfgEquipPiFengSkill : WireRecord
{
    public int skill_id;
    public long power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: skill_id = reader.Int32(); break;
                case 2: power = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, skill_id);
        writer.Int64(2, power);
        writer.Unknown(this);
    }
}

public partial class CfgWeaponBasics : WireRecord
{
    public readonly List<CfgWeaponItem> weapon_item_list = [];
    public int fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: weapon_item_list.Add(reader.Record(new CfgWeaponItem())); break;
                case 2: fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, weapon_item_list);
        writer.Int32(2, fashion_id);
        writer.Unknown(this);
    }
}

public partial class CfgWeaponItem : WireRecord
{
    public int occu_id;
    public int shenbing_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: occu_id = reader.Int32(); break;
                case 2: shenbing_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, occu_id);
        writer.Int32(2, shenbing_id);
        writer.Unknown(this);
    }
}

public partial class CfgCoreBasics : WireRecord
{
    public EChariotType chariot_type;
    public readonly List<CfgCoreProp> prop = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: chariot_type = (EChariotType)reader.Int32(); break;
                case 2: prop.Add(reader.Record(new CfgCoreProp())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)chariot_type);
        writer.Records(2, prop);
        writer.Unknown(this);
    }
}

public partial class CfgCoreProp : WireRecord
{
    public int prop_id;
    public EOccuCategoryType category;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prop_id = reader.Int32(); break;
                case 2: category = (EOccuCategoryType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, prop_id);
        writer.Int32(2, (int)category);
        writer.Unknown(this);
    }
}

public partial class CfgPetEquipBasics : WireRecord
{
    public EPetEquipType equip_type;
    public int suit_id;
    public int base_attribute_table_id;
    public int base_attr_id;
    public readonly List<CfgPetEquipStarProp> star_prop = [];
    public string resolve = "";
    public CfgPetEquipExclusive? exclusive;
    public readonly List<CfgPetEquipJieProp> jie_prop = [];
    public int level_attribute_table_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_type = (EPetEquipType)reader.Int32(); break;
                case 2: suit_id = reader.Int32(); break;
                case 3: base_attribute_table_id = reader.Int32(); break;
                case 4: base_attr_id = reader.Int32(); break;
                case 5: star_prop.Add(reader.Record(new CfgPetEquipStarProp())); break;
                case 6: resolve = reader.String(); break;
                case 7: exclusive = reader.Record(exclusive ?? new CfgPetEquipExclusive()); break;
                case 8: jie_prop.Add(reader.Record(new CfgPetEquipJieProp())); break;
                case 9: level_attribute_table_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)equip_type);
        writer.Int32(2, suit_id);
        writer.Int32(3, base_attribute_table_id);
        writer.Int32(4, base_attr_id);
        writer.Records(5, star_prop);
        writer.String(6, resolve);
        writer.Record(7, exclusive);
        writer.Records(8, jie_prop);
        writer.Int32(9, level_attribute_table_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetEquipStarProp : WireRecord
{
    public int star;
    public int attribute_table_id;
    public int attr_id;
    public int extra_attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: attr_id = reader.Int32(); break;
                case 4: extra_attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, attribute_table_id);
        writer.Int32(3, attr_id);
        writer.Int32(4, extra_attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetEquipExclusive : WireRecord
{
    public int pet_id;
    public int attribute_table_id;
    public int attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_id = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pet_id);
        writer.Int32(2, attribute_table_id);
        writer.Int32(3, attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgPetEquipJieProp : WireRecord
{
    public int jie;
    public int attribute_table_id;
    public int attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: jie = reader.Int32(); break;
                case 2: attribute_table_id = reader.Int32(); break;
                case 3: attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, jie);
        writer.Int32(2, attribute_table_id);
        writer.Int32(3, attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgMechaBasics : WireRecord
{
    public EMechaType mecha_type;
    public int base_attribute_table_id;
    public int base_attr_id;
    public int xilian_id;
    public bool shiny;
    public bool need_identify;
    public int suit_id;
    public int red_view_xilian_id;
    public int mecha_fashion_id;
    public int mecha_stage;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mecha_type = (EMechaType)reader.Int32(); break;
                case 2: base_attribute_table_id = reader.Int32(); break;
                case 3: base_attr_id = reader.Int32(); break;
                case 4: xilian_id = reader.Int32(); break;
                case 5: shiny = reader.Bool(); break;
                case 6: need_identify = reader.Bool(); break;
                case 7: suit_id = reader.Int32(); break;
                case 8: red_view_xilian_id = reader.Int32(); break;
                case 9: mecha_fashion_id = reader.Int32(); break;
                case 10: mecha_stage = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)mecha_type);
        writer.Int32(2, base_attribute_table_id);
        writer.Int32(3, base_attr_id);
        writer.Int32(4, xilian_id);
        writer.Bool(5, shiny);
        writer.Bool(6, need_identify);
        writer.Int32(7, suit_id);
        writer.Int32(8, red_view_xilian_id);
        writer.Int32(9, mecha_fashion_id);
        writer.Int32(10, mecha_stage);
        writer.Unknown(this);
    }
}

public partial class CfgMechaChip : WireRecord
{
    public EMechaChipType chip_type;
    public int base_attribute_table_id;
    public int extern_attr_id;
    public int passive_skill_id;
    public string small_icon = "";
    public string big_img = "";
    public readonly List<CfgMechaChipEffect> passive_effect = [];
    public int extern_view_attr_id;
    public bool is_rarity;
    public int star_attr_table_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: chip_type = (EMechaChipType)reader.Int32(); break;
                case 2: base_attribute_table_id = reader.Int32(); break;
                case 3: extern_attr_id = reader.Int32(); break;
                case 4: passive_skill_id = reader.Int32(); break;
                case 6: small_icon = reader.String(); break;
                case 7: big_img = reader.String(); break;
                case 8: passive_effect.Add(reader.Record(new CfgMechaChipEffect())); break;
                case 9: extern_view_attr_id = reader.Int32(); break;
                case 10: is_rarity = reader.Bool(); break;
                case 11: star_attr_table_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)chip_type);
        writer.Int32(2, base_attribute_table_id);
        writer.Int32(3, extern_attr_id);
        writer.Int32(4, passive_skill_id);
        writer.String(6, small_icon);
        writer.String(7, big_img);
        writer.Records(8, passive_effect);
        writer.Int32(9, extern_view_attr_id);
        writer.Bool(10, is_rarity);
        writer.Int32(11, star_attr_table_id);
        writer.Unknown(this);
    }
}

public partial class CfgMechaChipEffect : WireRecord
{
    public int level;
    public long power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: power = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int64(2, power);
        writer.Unknown(this);
    }
}

public partial class CfgMechaWing : WireRecord
{
    public EMechaWingType wing_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: wing_type = (EMechaWingType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)wing_type);
        writer.Unknown(this);
    }
}

public partial class CfgWordBasics : WireRecord
{
    public int word_id;
    public int word_level;
    public int attribute_sheet_id;
    public int attribute_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: word_id = reader.Int32(); break;
                case 2: word_level = reader.Int32(); break;
                case 3: attribute_sheet_id = reader.Int32(); break;
                case 4: attribute_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, word_id);
        writer.Int32(2, word_level);
        writer.Int32(3, attribute_sheet_id);
        writer.Int32(4, attribute_id);
        writer.Unknown(this);
    }
}

public partial class CfgUniverseEquipBasics : WireRecord
{
    public EUniverseEquipType equip_type;
    public int universe_id;
    public int base_attr_sheet_id;
    public int base_attr_id;
    public int universe_base_attr_id;
    public int jinhua_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_type = (EUniverseEquipType)reader.Int32(); break;
                case 2: universe_id = reader.Int32(); break;
                case 3: base_attr_sheet_id = reader.Int32(); break;
                case 4: base_attr_id = reader.Int32(); break;
                case 5: universe_base_attr_id = reader.Int32(); break;
                case 10: jinhua_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)equip_type);
        writer.Int32(2, universe_id);
        writer.Int32(3, base_attr_sheet_id);
        writer.Int32(4, base_attr_id);
        writer.Int32(5, universe_base_attr_id);
        writer.Int32(10, jinhua_level);
        writer.Unknown(this);
    }
}

public partial class CfgUniverseWuhunEquip : WireRecord
{
    public readonly List<CfgUniverseEquipWuHunBuff> wuhun_buff = [];
    public int jie;
    public int reinforce_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: wuhun_buff.Add(reader.Record(new CfgUniverseEquipWuHunBuff())); break;
                case 2: jie = reader.Int32(); break;
                case 10: reinforce_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, wuhun_buff);
        writer.Int32(2, jie);
        writer.Int32(10, reinforce_id);
        writer.Unknown(this);
    }
}

public partial class CfgUniverseEquipWuHunBuff : WireRecord
{
    public int buff_id;
    public int count;
    public long power;
    public string level_desc = "";
    public readonly List<CfgWuHunBuffKVNumberDesc> kv_number = [];
    public string show_name = "";
    public string show_icon = "";
    public long universe_off_power;
    public int skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: buff_id = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                case 3: power = reader.Int64(); break;
                case 4: level_desc = reader.String(); break;
                case 5: kv_number.Add(reader.Record(new CfgWuHunBuffKVNumberDesc())); break;
                case 6: show_name = reader.String(); break;
                case 7: show_icon = reader.String(); break;
                case 8: universe_off_power = reader.Int64(); break;
                case 9: skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, buff_id);
        writer.Int32(2, count);
        writer.Int64(3, power);
        writer.String(4, level_desc);
        writer.Records(5, kv_number);
        writer.String(6, show_name);
        writer.String(7, show_icon);
        writer.Int64(8, universe_off_power);
        writer.Int32(9, skill_id);
        writer.Unknown(this);
    }
}

public partial class CfgUniverseWordBasics : WireRecord
{
    public int universe_word_id;
    public int universe_id;
    public int universe_word_level;
    public int attribute_sheet_id;
    public int attribute_id;
    public int universe_attribute_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: universe_word_id = reader.Int32(); break;
                case 2: universe_id = reader.Int32(); break;
                case 3: universe_word_level = reader.Int32(); break;
                case 4: attribute_sheet_id = reader.Int32(); break;
                case 5: attribute_id = reader.Int32(); break;
                case 6: universe_attribute_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, universe_word_id);
        writer.Int32(2, universe_id);
        writer.Int32(3, universe_word_level);
        writer.Int32(4, attribute_sheet_id);
        writer.Int32(5, attribute_id);
        writer.Int32(6, universe_attribute_id);
        writer.Unknown(this);
    }
}

public partial class CfgJhwdEquipBasics : WireRecord
{
    public EJhwdEquipType equip_type;
    public int base_attr_sheet_id;
    public int base_attr_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_type = (EJhwdEquipType)reader.Int32(); break;
                case 2: base_attr_sheet_id = reader.Int32(); break;
                case 3: base_attr_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)equip_type);
        writer.Int32(2, base_attr_sheet_id);
        writer.Int32(3, base_attr_id);
        writer.Unknown(this);
    }
}

public partial class CfgMartialMiJiBasics : WireRecord
{
    public int jie;
    public EMartialMiJiType martial_type;
    public int martial_shi_id = -1;
    public EOccupationType juexue_occu_type;
    public int skill_prop_group;
    public int base_miji_attr_sheet_id;
    public int base_attr_id;
    public int level_miji_attr_sheet_id;
    public int break_miji_attr_sheet_id;
    public int miji_power_sheet_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: jie = reader.Int32(); break;
                case 2: martial_type = (EMartialMiJiType)reader.Int32(); break;
                case 3: martial_shi_id = reader.Int32(); break;
                case 4: juexue_occu_type = (EOccupationType)reader.Int32(); break;
                case 5: skill_prop_group = reader.Int32(); break;
                case 6: base_miji_attr_sheet_id = reader.Int32(); break;
                case 7: base_attr_id = reader.Int32(); break;
                case 8: level_miji_attr_sheet_id = reader.Int32(); break;
                case 9: break_miji_attr_sheet_id = reader.Int32(); break;
                case 10: miji_power_sheet_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, jie);
        writer.Int32(2, (int)martial_type);
        writer.Int32(3, martial_shi_id, -1);
        writer.Int32(4, (int)juexue_occu_type);
        writer.Int32(5, skill_prop_group);
        writer.Int32(6, base_miji_attr_sheet_id);
        writer.Int32(7, base_attr_id);
        writer.Int32(8, level_miji_attr_sheet_id);
        writer.Int32(9, break_miji_attr_sheet_id);
        writer.Int32(10, miji_power_sheet_id);
        writer.Unknown(this);
    }
}

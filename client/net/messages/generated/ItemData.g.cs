// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBEquipObj : WireRecord
{
    public int star;
    public int equip_level;
    public bool identify;
    public long equip_cur_exp;
    public readonly List<PBEquipAppendProperty> append = [];
    public int reinforce_level;
    public readonly List<PBEquipGem> normal_gem = [];
    public int hot_gem_id;
    public PBAttrList? attr;
    public long power;
    public PBEquipShuXingGem? shuxing_gem;
    public readonly List<PBEquipLuckValue> equip_luck_value = [];
    public int wuxun_equip_step;
    public readonly List<PBEquipWuXunZhuLin> wuxun_identify_attr = [];
    public PBEquipGemEx? gem_ex;
    public readonly List<PBEquipUnLuckValue> equip_unluck_value = [];
    public int menpai_equip_level;
    public int menpai_equip_star;
    public int equip_star;
    public int enhance_level;
    public readonly List<PBEquipUpGrowIdentify> upgrow_identify = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: equip_level = reader.Int32(); break;
                case 3: identify = reader.Bool(); break;
                case 4: equip_cur_exp = reader.Int64(); break;
                case 5: append.Add(reader.Record(new PBEquipAppendProperty())); break;
                case 6: reinforce_level = reader.Int32(); break;
                case 7: normal_gem.Add(reader.Record(new PBEquipGem())); break;
                case 8: hot_gem_id = reader.Int32(); break;
                case 9: attr = reader.Record(new PBAttrList()); break;
                case 10: power = reader.Int64(); break;
                case 11: shuxing_gem = reader.Record(new PBEquipShuXingGem()); break;
                case 12: equip_luck_value.Add(reader.Record(new PBEquipLuckValue())); break;
                case 13: wuxun_equip_step = reader.Int32(); break;
                case 14: wuxun_identify_attr.Add(reader.Record(new PBEquipWuXunZhuLin())); break;
                case 15: gem_ex = reader.Record(new PBEquipGemEx()); break;
                case 16: equip_unluck_value.Add(reader.Record(new PBEquipUnLuckValue())); break;
                case 17: menpai_equip_level = reader.Int32(); break;
                case 18: menpai_equip_star = reader.Int32(); break;
                case 19: equip_star = reader.Int32(); break;
                case 20: enhance_level = reader.Int32(); break;
                case 21: upgrow_identify.Add(reader.Record(new PBEquipUpGrowIdentify())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, equip_level);
        writer.Bool(3, identify);
        writer.Int64(4, equip_cur_exp);
        writer.Records(5, append);
        writer.Int32(6, reinforce_level);
        writer.Records(7, normal_gem);
        writer.Int32(8, hot_gem_id);
        writer.Record(9, attr);
        writer.Int64(10, power);
        writer.Record(11, shuxing_gem);
        writer.Records(12, equip_luck_value);
        writer.Int32(13, wuxun_equip_step);
        writer.Records(14, wuxun_identify_attr);
        writer.Record(15, gem_ex);
        writer.Records(16, equip_unluck_value);
        writer.Int32(17, menpai_equip_level);
        writer.Int32(18, menpai_equip_star);
        writer.Int32(19, equip_star);
        writer.Int32(20, enhance_level);
        writer.Records(21, upgrow_identify);
        writer.Unknown(this);
    }
}

public partial class PBEquipWuXunZhuLin : WireRecord
{
    public bool open;
    public EPropertyType property_type;
    public long property_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: open = reader.Bool(); break;
                case 2: property_type = (EPropertyType)reader.Int32(); break;
                case 3: property_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, open);
        writer.Int32(2, (int)property_type);
        writer.Int64(3, property_value);
        writer.Unknown(this);
    }
}

public partial class PBEquipGem : WireRecord
{
    public int pos;
    public int gem_id;
    public int last_try_gem_id;
    public int repeated_try_num;
    public int gem_bind;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: gem_id = reader.Int32(); break;
                case 3: last_try_gem_id = reader.Int32(); break;
                case 4: repeated_try_num = reader.Int32(); break;
                case 5: gem_bind = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, gem_id);
        writer.Int32(3, last_try_gem_id);
        writer.Int32(4, repeated_try_num);
        writer.Int32(5, gem_bind);
        writer.Unknown(this);
    }
}

public partial class PBEquipShuXingGem : WireRecord
{
    public int shuxing_gem_id;
    public int slot_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: shuxing_gem_id = reader.Int32(); break;
                case 2: slot_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, shuxing_gem_id);
        writer.Int32(2, slot_level);
        writer.Unknown(this);
    }
}

public partial class PBEquipGemEx : WireRecord
{
    public int gem_id;
    public int gem_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gem_id = reader.Int32(); break;
                case 2: gem_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, gem_id);
        writer.Int32(2, gem_level);
        writer.Unknown(this);
    }
}

public partial class PBEquipLuckValue : WireRecord
{
    public int level_span_id;
    public int luck_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level_span_id = reader.Int32(); break;
                case 2: luck_value = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level_span_id);
        writer.Int32(2, luck_value);
        writer.Unknown(this);
    }
}

public partial class PBEquipUnLuckValue : WireRecord
{
    public int level;
    public int luck_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: luck_value = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, luck_value);
        writer.Unknown(this);
    }
}

public partial class PBEquipAppendProperty : WireRecord
{
    public EPropertyType property_type = (EPropertyType)999999; // EProperty_Max
    public long property_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: property_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type, 999999);
        writer.Int64(2, property_value);
        writer.Unknown(this);
    }
}

public partial class PBEquipXiLian : WireRecord
{
    public int xilian_count;
    public PBEquipAttrList? xilian_prop;
    public bool has_xilian_result;
    public PBEquipXiLianResult? xilian_result;
    public readonly List<PBEquipXiLianColorData> equip_xilian_color_data = [];
    public PBEquipXiLianResult? xilian_result_low;
    public PBEquipXiLianResult? xilian_result_high;
    public PBEquipAttrList? xilian_prop_low;
    public PBEquipAttrList? xilian_prop_high;
    public bool has_xilian_result_low;
    public bool has_xilian_result_high;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: xilian_count = reader.Int32(); break;
                case 2: xilian_prop = reader.Record(new PBEquipAttrList()); break;
                case 3: has_xilian_result = reader.Bool(); break;
                case 4: xilian_result = reader.Record(new PBEquipXiLianResult()); break;
                case 10: equip_xilian_color_data.Add(reader.Record(new PBEquipXiLianColorData())); break;
                case 11: xilian_result_low = reader.Record(new PBEquipXiLianResult()); break;
                case 12: xilian_result_high = reader.Record(new PBEquipXiLianResult()); break;
                case 13: xilian_prop_low = reader.Record(new PBEquipAttrList()); break;
                case 14: xilian_prop_high = reader.Record(new PBEquipAttrList()); break;
                case 15: has_xilian_result_low = reader.Bool(); break;
                case 16: has_xilian_result_high = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, xilian_count);
        writer.Record(2, xilian_prop);
        writer.Bool(3, has_xilian_result);
        writer.Record(4, xilian_result);
        writer.Records(10, equip_xilian_color_data);
        writer.Record(11, xilian_result_low);
        writer.Record(12, xilian_result_high);
        writer.Record(13, xilian_prop_low);
        writer.Record(14, xilian_prop_high);
        writer.Bool(15, has_xilian_result_low);
        writer.Bool(16, has_xilian_result_high);
        writer.Unknown(this);
    }
}

public partial class PBEquipXiLianResult : WireRecord
{
    public PBEquipAttrList? xilian_prop;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: xilian_prop = reader.Record(new PBEquipAttrList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, xilian_prop);
        writer.Unknown(this);
    }
}

public partial class PBEquipAttrList : WireRecord
{
    public readonly List<PBEquipXiLianProperty> property = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property.Add(reader.Record(new PBEquipXiLianProperty())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, property);
        writer.Unknown(this);
    }
}

public partial class PBEquipXiLianProperty : WireRecord
{
    public EPropertyType property_type = (EPropertyType)999999; // EProperty_Max
    public long property_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: property_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type, 999999);
        writer.Int64(2, property_value);
        writer.Unknown(this);
    }
}

public partial class PBEquipXiLianColorData : WireRecord
{
    public EItemColorType color;
    public int xilian_count;
    public int baodi;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: color = (EItemColorType)reader.Int32(); break;
                case 2: xilian_count = reader.Int32(); break;
                case 3: baodi = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)color);
        writer.Int32(2, xilian_count);
        writer.Int32(3, baodi);
        writer.Unknown(this);
    }
}

public partial class PBEquipWordData : WireRecord
{
    public readonly List<PBEquipWordSlot> word_slot = [];
    public readonly List<PBEquipWordSuitInfo> active_suit = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: word_slot.Add(reader.Record(new PBEquipWordSlot())); break;
                case 2: active_suit.Add(reader.Record(new PBEquipWordSuitInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, word_slot);
        writer.Records(2, active_suit);
        writer.Unknown(this);
    }
}

public partial class PBEquipWordSuitInfo : WireRecord
{
    public int suit_id;
    public readonly List<PBEquipWordSubSuit> sub_suit = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: suit_id = reader.Int32(); break;
                case 2: sub_suit.Add(reader.Record(new PBEquipWordSubSuit())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, suit_id);
        writer.Records(2, sub_suit);
        writer.Unknown(this);
    }
}

public partial class PBEquipWordSubSuit : WireRecord
{
    public int sub_id;
    public int suit_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sub_id = reader.Int32(); break;
                case 2: suit_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sub_id);
        writer.Int32(2, suit_level);
        writer.Unknown(this);
    }
}

public partial class PBEquipWordSlot : WireRecord
{
    public int slot_id;
    public int tpl_id;
    public readonly List<PBEquipWordInsertLevel> insert_level = [];
    public int up_num;
    public int bind;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: tpl_id = reader.Int32(); break;
                case 3: insert_level.Add(reader.Record(new PBEquipWordInsertLevel())); break;
                case 4: up_num = reader.Int32(); break;
                case 5: bind = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Int32(2, tpl_id);
        writer.Records(3, insert_level);
        writer.Int32(4, up_num);
        writer.Int32(5, bind);
        writer.Unknown(this);
    }
}

public partial class PBEquipWordInsertLevel : WireRecord
{
    public int word_level;
    public int insert_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: word_level = reader.Int32(); break;
                case 2: insert_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, word_level);
        writer.Int32(2, insert_num);
        writer.Unknown(this);
    }
}

public partial class PBItemInfo : WireRecord
{
    public int tpl_id;
    public long item_num;
    public int item_bind;
    public int param1;
    public int param2;
    public int cast_type;
    public int trans_item_id;
    public long trans_item_num;
    public int notice_id1;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: tpl_id = reader.Int32(); break;
                case 2: item_num = reader.Int64(); break;
                case 3: item_bind = reader.Int32(); break;
                case 4: param1 = reader.Int32(); break;
                case 5: param2 = reader.Int32(); break;
                case 6: cast_type = reader.Int32(); break;
                case 7: trans_item_id = reader.Int32(); break;
                case 8: trans_item_num = reader.Int64(); break;
                case 9: notice_id1 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, tpl_id);
        writer.Int64(2, item_num);
        writer.Int32(3, item_bind);
        writer.Int32(4, param1);
        writer.Int32(5, param2);
        writer.Int32(6, cast_type);
        writer.Int32(7, trans_item_id);
        writer.Int64(8, trans_item_num);
        writer.Int32(9, notice_id1);
        writer.Unknown(this);
    }
}

public partial class PBItemInfoList : WireRecord
{
    public readonly List<PBItemInfo> iteminfo_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: iteminfo_list.Add(reader.Record(new PBItemInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, iteminfo_list);
        writer.Unknown(this);
    }
}

public partial class PBItemExtend : WireRecord
{
    public PBEquipObj? equip_obj;
    public PBItemInfoList? combine_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_obj = reader.Record(new PBEquipObj()); break;
                case 2: combine_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, equip_obj);
        writer.Record(2, combine_list);
        writer.Unknown(this);
    }
}

public partial class PBItemRepoInfo : WireRecord
{
    public int lose_time;
    public int lose_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: lose_time = reader.Int32(); break;
                case 2: lose_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, lose_time);
        writer.Int32(2, lose_type);
        writer.Unknown(this);
    }
}

public partial class PBZhanhunEquip : WireRecord
{
    public long base_score;
    public readonly List<PBZhanhunEquipProperty> zhanhun_equip_property = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: base_score = reader.Int64(); break;
                case 2: zhanhun_equip_property.Add(reader.Record(new PBZhanhunEquipProperty())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, base_score);
        writer.Records(2, zhanhun_equip_property);
        writer.Unknown(this);
    }
}

public partial class PBXuanjing : WireRecord
{
    public int xuanjing_level;
    public long xuanjing_exp;
    public long fenjie_exp;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: xuanjing_level = reader.Int32(); break;
                case 2: xuanjing_exp = reader.Int64(); break;
                case 3: fenjie_exp = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, xuanjing_level);
        writer.Int64(2, xuanjing_exp);
        writer.Int64(3, fenjie_exp);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipBreakRequest : WireRecord
{
    public readonly List<PBMsgItemBreakList> packs = [];
    public bool is_auto;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: packs.Add(reader.Record(new PBMsgItemBreakList())); break;
                case 2: is_auto = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, packs);
        writer.Bool(2, is_auto);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemBreakList : WireRecord
{
    public EPackageType package_type = (EPackageType)1; // EPackage_Main
    public readonly List<int> item_pos = [];
    public readonly List<int> item_check_tpl = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: package_type = (EPackageType)reader.Int32(); break;
                case 2: reader.Int32s(item_pos); break;
                case 3: reader.Int32s(item_check_tpl); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)package_type, 1);
        writer.Int32s(2, item_pos);
        writer.Int32s(3, item_check_tpl);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipBreakResponse : WireRecord
{
    public int return_code;
    public PBItemInfoList? item_list;
    public bool is_auto;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: item_list = reader.Record(new PBItemInfoList()); break;
                case 3: is_auto = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, item_list);
        writer.Bool(3, is_auto);
        writer.Unknown(this);
    }
}

public partial class PBLingshi : WireRecord
{
    public long base_score;
    public readonly List<PBLingshiProperty> base_property = [];
    public readonly List<PBLingshiProperty> good_property = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: base_score = reader.Int64(); break;
                case 2: base_property.Add(reader.Record(new PBLingshiProperty())); break;
                case 3: good_property.Add(reader.Record(new PBLingshiProperty())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, base_score);
        writer.Records(2, base_property);
        writer.Records(3, good_property);
        writer.Unknown(this);
    }
}

public partial class PBLingshiProperty : WireRecord
{
    public EPropertyType property_type = (EPropertyType)999999; // EProperty_Max
    public long property_value;
    public EItemColorType property_color = (EItemColorType)10; // EItemColor_Count
    public long min_value;
    public long max_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: property_value = reader.Int64(); break;
                case 3: property_color = (EItemColorType)reader.Int32(); break;
                case 4: min_value = reader.Int64(); break;
                case 5: max_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type, 999999);
        writer.Int64(2, property_value);
        writer.Int32(3, (int)property_color, 10);
        writer.Int64(4, min_value);
        writer.Int64(5, max_value);
        writer.Unknown(this);
    }
}

public partial class PBItem : WireRecord
{
    public long item_id;
    public int generate_time;
    public PBItemInfo? item_info;
    public PBItemExtend? item_extend;
    public PBItemRepoInfo? item_repo_info;
    public PBZhanhunEquip? zhanhun_equip;
    public PBXuanjing? xuanjing;
    public PBLingshi? lingshi;
    public long score;
    public int durability;
    public PBPetObj? pet;
    public PBPetEquipObj? pet_equip;
    public PBChariotCoreObj? chariot_core;
    public PBTankPartObj? tank_part;
    public int uesr_lock;
    public int sell_lock;
    public PBBaoXiangObj? baoxiang_obj;
    public PBQiBaoObj? qibao_obj;
    public PBQiBaoObj? roll_qibao_obj;
    public bool has_roll_qibao;
    public bool item_lock;
    public int item_from_type;
    public string maker_name = "";
    public int maker_role_id;
    public PBMechaObj? mecha;
    public PBMechaChipObj? mecha_chip;
    public PBMechaWingObj? mecha_wing;
    public PBUniverseEquipObj? universe_equip_obj;
    public PBMiJiObj? miji_obj;
    public PBCompanionCardObj? companion_card;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int64(); break;
                case 2: generate_time = reader.Int32(); break;
                case 3: item_info = reader.Record(new PBItemInfo()); break;
                case 4: item_extend = reader.Record(new PBItemExtend()); break;
                case 5: item_repo_info = reader.Record(new PBItemRepoInfo()); break;
                case 6: zhanhun_equip = reader.Record(new PBZhanhunEquip()); break;
                case 7: xuanjing = reader.Record(new PBXuanjing()); break;
                case 8: lingshi = reader.Record(new PBLingshi()); break;
                case 9: score = reader.Int64(); break;
                case 10: durability = reader.Int32(); break;
                case 11: pet = reader.Record(new PBPetObj()); break;
                case 12: pet_equip = reader.Record(new PBPetEquipObj()); break;
                case 13: chariot_core = reader.Record(new PBChariotCoreObj()); break;
                case 14: tank_part = reader.Record(new PBTankPartObj()); break;
                case 15: uesr_lock = reader.Int32(); break;
                case 16: sell_lock = reader.Int32(); break;
                case 17: baoxiang_obj = reader.Record(new PBBaoXiangObj()); break;
                case 18: qibao_obj = reader.Record(new PBQiBaoObj()); break;
                case 19: roll_qibao_obj = reader.Record(new PBQiBaoObj()); break;
                case 20: has_roll_qibao = reader.Bool(); break;
                case 21: item_lock = reader.Bool(); break;
                case 22: item_from_type = reader.Int32(); break;
                case 23: maker_name = reader.String(); break;
                case 24: maker_role_id = reader.Int32(); break;
                case 25: mecha = reader.Record(new PBMechaObj()); break;
                case 26: mecha_chip = reader.Record(new PBMechaChipObj()); break;
                case 27: mecha_wing = reader.Record(new PBMechaWingObj()); break;
                case 28: universe_equip_obj = reader.Record(new PBUniverseEquipObj()); break;
                case 29: miji_obj = reader.Record(new PBMiJiObj()); break;
                case 30: companion_card = reader.Record(new PBCompanionCardObj()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, item_id);
        writer.Int32(2, generate_time);
        writer.Record(3, item_info);
        writer.Record(4, item_extend);
        writer.Record(5, item_repo_info);
        writer.Record(6, zhanhun_equip);
        writer.Record(7, xuanjing);
        writer.Record(8, lingshi);
        writer.Int64(9, score);
        writer.Int32(10, durability);
        writer.Record(11, pet);
        writer.Record(12, pet_equip);
        writer.Record(13, chariot_core);
        writer.Record(14, tank_part);
        writer.Int32(15, uesr_lock);
        writer.Int32(16, sell_lock);
        writer.Record(17, baoxiang_obj);
        writer.Record(18, qibao_obj);
        writer.Record(19, roll_qibao_obj);
        writer.Bool(20, has_roll_qibao);
        writer.Bool(21, item_lock);
        writer.Int32(22, item_from_type);
        writer.String(23, maker_name);
        writer.Int32(24, maker_role_id);
        writer.Record(25, mecha);
        writer.Record(26, mecha_chip);
        writer.Record(27, mecha_wing);
        writer.Record(28, universe_equip_obj);
        writer.Record(29, miji_obj);
        writer.Record(30, companion_card);
        writer.Unknown(this);
    }
}

public partial class PBMechaObj : WireRecord
{
    public bool is_identify;
    public readonly List<PBMechaXiLianProperty> xilian_attr_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: is_identify = reader.Bool(); break;
                case 2: xilian_attr_list.Add(reader.Record(new PBMechaXiLianProperty())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, is_identify);
        writer.Records(2, xilian_attr_list);
        writer.Unknown(this);
    }
}

public partial class PBMechaXiLianProperty : WireRecord
{
    public EPropertyType property_type = (EPropertyType)999999; // EProperty_Max
    public long property_value;
    public EItemColorType property_color = (EItemColorType)10; // EItemColor_Count
    public int skill_id;
    public int skill_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: property_value = reader.Int64(); break;
                case 3: property_color = (EItemColorType)reader.Int32(); break;
                case 4: skill_id = reader.Int32(); break;
                case 5: skill_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type, 999999);
        writer.Int64(2, property_value);
        writer.Int32(3, (int)property_color, 10);
        writer.Int32(4, skill_id);
        writer.Int32(5, skill_level);
        writer.Unknown(this);
    }
}

public partial class PBMechaChipObj : WireRecord
{
    public int strengthen_level;
    public readonly List<PBMechaChipProperty> attr = [];
    public int extern_up_times;
    public int xilian_count;
    public int xilian_lucky_value;
    public readonly List<PBMechaChipProperty> xilian_attr = [];
    public int star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: strengthen_level = reader.Int32(); break;
                case 2: attr.Add(reader.Record(new PBMechaChipProperty())); break;
                case 3: extern_up_times = reader.Int32(); break;
                case 4: xilian_count = reader.Int32(); break;
                case 5: xilian_lucky_value = reader.Int32(); break;
                case 6: xilian_attr.Add(reader.Record(new PBMechaChipProperty())); break;
                case 7: star = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, strengthen_level);
        writer.Records(2, attr);
        writer.Int32(3, extern_up_times);
        writer.Int32(4, xilian_count);
        writer.Int32(5, xilian_lucky_value);
        writer.Records(6, xilian_attr);
        writer.Int32(7, star);
        writer.Unknown(this);
    }
}

public partial class PBMechaChipProperty : WireRecord
{
    public EPropertyType property_type = (EPropertyType)999999; // EProperty_Max
    public long property_value;
    public int star;
    public bool unlock;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: property_value = reader.Int64(); break;
                case 4: star = reader.Int32(); break;
                case 5: unlock = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type, 999999);
        writer.Int64(2, property_value);
        writer.Int32(4, star);
        writer.Bool(5, unlock);
        writer.Unknown(this);
    }
}

public partial class PBMechaWingObj : WireRecord
{
    public readonly List<PBMechaWingRevampStage> revamp_stage = [];
    public readonly List<PBMechaWingEvolveStage> evolve_stage = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: revamp_stage.Add(reader.Record(new PBMechaWingRevampStage())); break;
                case 2: evolve_stage.Add(reader.Record(new PBMechaWingEvolveStage())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, revamp_stage);
        writer.Records(2, evolve_stage);
        writer.Unknown(this);
    }
}

public partial class PBMechaWingRevampStage : WireRecord
{
    public int stage_index;
    public int node_level;
    public int fail_times;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stage_index = reader.Int32(); break;
                case 2: node_level = reader.Int32(); break;
                case 3: fail_times = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stage_index);
        writer.Int32(2, node_level);
        writer.Int32(3, fail_times);
        writer.Unknown(this);
    }
}

public partial class PBMechaWingRevampSubNode : WireRecord
{
    public int node_id;
    public bool is_unlock;
    public int fail_times;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: node_id = reader.Int32(); break;
                case 2: is_unlock = reader.Bool(); break;
                case 3: fail_times = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, node_id);
        writer.Bool(2, is_unlock);
        writer.Int32(3, fail_times);
        writer.Unknown(this);
    }
}

public partial class PBMechaWingEvolveStage : WireRecord
{
    public int stage_index;
    public bool is_unlock;
    public readonly List<int> node_index = [];
    public int rebuild_times;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: stage_index = reader.Int32(); break;
                case 2: is_unlock = reader.Bool(); break;
                case 3: reader.Int32s(node_index); break;
                case 4: rebuild_times = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, stage_index);
        writer.Bool(2, is_unlock);
        writer.Int32s(3, node_index);
        writer.Int32(4, rebuild_times);
        writer.Unknown(this);
    }
}

public partial class PBBaoXiangObj : WireRecord
{
    public readonly List<PBBXLevel> baoxiang_level_count = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: baoxiang_level_count.Add(reader.Record(new PBBXLevel())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, baoxiang_level_count);
        writer.Unknown(this);
    }
}

public partial class PBBXLevel : WireRecord
{
    public int level;
    public int count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, count);
        writer.Unknown(this);
    }
}

public partial class PBTankPartObj : WireRecord
{
    public int star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Unknown(this);
    }
}

public partial class PBChariotCoreObj : WireRecord
{
    public int level;
    public int point;
    public PBChariotPropertyList? property_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: point = reader.Int32(); break;
                case 3: property_list = reader.Record(new PBChariotPropertyList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, point);
        writer.Record(3, property_list);
        writer.Unknown(this);
    }
}

public partial class PBChariotProperty : WireRecord
{
    public EPropertyType property_type = (EPropertyType)999999; // EProperty_Max
    public int property_value;
    public int suit_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: property_value = reader.Int32(); break;
                case 3: suit_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type, 999999);
        writer.Int32(2, property_value);
        writer.Int32(3, suit_id);
        writer.Unknown(this);
    }
}

public partial class PBChariotPropertyList : WireRecord
{
    public int random_number;
    public readonly List<PBChariotProperty> now_property = [];
    public readonly List<PBChariotProperty> clean_property = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: random_number = reader.Int32(); break;
                case 2: now_property.Add(reader.Record(new PBChariotProperty())); break;
                case 3: clean_property.Add(reader.Record(new PBChariotProperty())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, random_number);
        writer.Records(2, now_property);
        writer.Records(3, clean_property);
        writer.Unknown(this);
    }
}

public partial class PBItemPosCount : WireRecord
{
    public int pos;
    public int count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, count);
        writer.Unknown(this);
    }
}

public partial class PBPetEquipObj : WireRecord
{
    public int star;
    public int jie;
    public int level;
    public long exp;
    public long max_exp;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: jie = reader.Int32(); break;
                case 3: level = reader.Int32(); break;
                case 4: exp = reader.Int64(); break;
                case 5: max_exp = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32(2, jie);
        writer.Int32(3, level);
        writer.Int64(4, exp);
        writer.Int64(5, max_exp);
        writer.Unknown(this);
    }
}

public partial class PBPetObj : WireRecord
{
    public int level;
    public int star;
    public int break_level;
    public readonly List<PBPetXiSuiProp> xisui = [];
    public long base_score;
    public long xisui_score;
    public readonly List<PBPetXiSuiRecord> xisui_record = [];
    public int skin_index = 1;
    public readonly List<PBPetSkillSlot> skill_slot = [];
    public readonly List<int> skill_slot_open_index = [];
    public PBAttrList? attr;
    public readonly List<int> active_skin = [];
    public long support_score;
    public readonly List<PBPetNewSkillSlotData> new_skill_slot = [];
    public int msg_count;
    public PBAttrList? skill_attr;
    public int fail_unlock_skill_slot_times;
    public int mutate_level;
    public readonly List<PBPetXiSuiProp> new_xisui = [];
    public int xisui_times;
    public int all_xisui_times;
    public int link_pos;
    public int talent_power;
    public int extreme_xisui_times;
    public bool is_extreme_xisui;
    public PBAttrList? main_attr;
    public long passive_score;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 4: star = reader.Int32(); break;
                case 5: break_level = reader.Int32(); break;
                case 6: xisui.Add(reader.Record(new PBPetXiSuiProp())); break;
                case 7: base_score = reader.Int64(); break;
                case 8: xisui_score = reader.Int64(); break;
                case 9: xisui_record.Add(reader.Record(new PBPetXiSuiRecord())); break;
                case 10: skin_index = reader.Int32(); break;
                case 11: skill_slot.Add(reader.Record(new PBPetSkillSlot())); break;
                case 12: reader.Int32s(skill_slot_open_index); break;
                case 13: attr = reader.Record(new PBAttrList()); break;
                case 14: reader.Int32s(active_skin); break;
                case 15: support_score = reader.Int64(); break;
                case 16: new_skill_slot.Add(reader.Record(new PBPetNewSkillSlotData())); break;
                case 17: msg_count = reader.Int32(); break;
                case 18: skill_attr = reader.Record(new PBAttrList()); break;
                case 19: fail_unlock_skill_slot_times = reader.Int32(); break;
                case 20: mutate_level = reader.Int32(); break;
                case 21: new_xisui.Add(reader.Record(new PBPetXiSuiProp())); break;
                case 22: xisui_times = reader.Int32(); break;
                case 23: all_xisui_times = reader.Int32(); break;
                case 24: link_pos = reader.Int32(); break;
                case 25: talent_power = reader.Int32(); break;
                case 26: extreme_xisui_times = reader.Int32(); break;
                case 27: is_extreme_xisui = reader.Bool(); break;
                case 28: main_attr = reader.Record(new PBAttrList()); break;
                case 29: passive_score = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(4, star);
        writer.Int32(5, break_level);
        writer.Records(6, xisui);
        writer.Int64(7, base_score);
        writer.Int64(8, xisui_score);
        writer.Records(9, xisui_record);
        writer.Int32(10, skin_index, 1);
        writer.Records(11, skill_slot);
        writer.Int32s(12, skill_slot_open_index);
        writer.Record(13, attr);
        writer.Int32s(14, active_skin);
        writer.Int64(15, support_score);
        writer.Records(16, new_skill_slot);
        writer.Int32(17, msg_count);
        writer.Record(18, skill_attr);
        writer.Int32(19, fail_unlock_skill_slot_times);
        writer.Int32(20, mutate_level);
        writer.Records(21, new_xisui);
        writer.Int32(22, xisui_times);
        writer.Int32(23, all_xisui_times);
        writer.Int32(24, link_pos);
        writer.Int32(25, talent_power);
        writer.Int32(26, extreme_xisui_times);
        writer.Bool(27, is_extreme_xisui);
        writer.Record(28, main_attr);
        writer.Int64(29, passive_score);
        writer.Unknown(this);
    }
}

public partial class PBPetNewSkillSlotData : WireRecord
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

public partial class PBPetSkillSlot : WireRecord
{
    public int index;
    public int skill_id;
    public bool open;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: skill_id = reader.Int32(); break;
                case 3: open = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.Int32(2, skill_id);
        writer.Bool(3, open);
        writer.Unknown(this);
    }
}

public partial class PBPetXiSuiRecord : WireRecord
{
    public int break_level;
    public int count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: break_level = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, break_level);
        writer.Int32(2, count);
        writer.Unknown(this);
    }
}

public partial class PBPetXiSuiProp : WireRecord
{
    public EPetZiZhi type;
    public long value;
    public long replace_value;
    public EPropertyType prop_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: type = (EPetZiZhi)reader.Int32(); break;
                case 2: value = reader.Int64(); break;
                case 3: replace_value = reader.Int64(); break;
                case 4: prop_type = (EPropertyType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)type);
        writer.Int64(2, value);
        writer.Int64(3, replace_value);
        writer.Int32(4, (int)prop_type);
        writer.Unknown(this);
    }
}

public partial class PBItemGrid : WireRecord
{
    public int pos;
    public PBItem? pb_item;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: pb_item = reader.Record(new PBItem()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Record(2, pb_item);
        writer.Unknown(this);
    }
}

public partial class PBItemList : WireRecord
{
    public readonly List<PBItem> item_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_list.Add(reader.Record(new PBItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, item_list);
        writer.Unknown(this);
    }
}

public enum ITEM_MOD_MSGID
{
    MSGID_MODULE_ITEM_BEGIN = 458752,
    MSGID_ITEM_PACKAGE_EXPAND_REQUEST = 458769,
    MSGID_ITEM_PACKAGE_EXPAND_RESPONSE = 458770,
    MSGID_ITEM_PACKAGE_INIT_NOTIFY = 458784,
    MSGID_ITEM_PACKAGE_UPDATE_NOTIFY = 458800,
    MSGID_EQUIP_PACKAGE_UPDATE_NOTIFY = 458816,
    MSGID_ITEM_SELL_SYS_REQUEST = 458833,
    MSGID_ITEM_SELL_SYS_RESPONSE = 458834,
    MSGID_ITEM_USE_REQUEST = 458849,
    MSGID_ITEM_USE_RESPONSE = 458850,
    MSGID_ITEM_HANDIN_REQUEST = 458865,
    MSGID_ITEM_HANDIN_RESPONSE = 458866,
    MSGID_EQUIP_TAKEOFF_REQUEST = 458881,
    MSGID_EQUIP_TAKEOFF_RESPONSE = 458882,
    MSGID_ITEM_PACKAGE_INIT_NOTIFY2 = 458896,
    MSGID_EQUIP_PUTON_REQUEST = 458897,
    MSGID_EQUIP_PUTON_RESPONSE = 458898,
    MSGID_OPTIONAL_GIFT_USE_REQUEST = 459009,
    MSGID_OPTIONAL_GIFT_USE_RESPONSE = 459010,
    MSGID_XILIAN_OPEN_SLOT_REQUEST = 459041,
    MSGID_XILIAN_OPEN_SLOT_RESPONSE = 459042,
    MSGID_XILIAN_REQUEST = 459057,
    MSGID_XILIAN_RESPONSE = 459058,
    MSGID_XILIAN_REPLACE_REQUEST = 459059,
    MSGID_XILIAN_REPLACE_RESPONSE = 459060,
    MSGID_XILIAN_FREETIME_NOTIFY = 459072,
    MSGID_EQUIP_EXCHANGE_REQUEST = 459089,
    MSGID_EQUIP_EXCHANGE_RESPONSE = 459090,
    MSGID_EQUIP_UPGRADE_REQUEST = 459091,
    MSGID_EQUIP_UPGRADE_RESPONSE = 459092,
    MSGID_ZHENYAN_TEARDOWN_REQUEST = 459105,
    MSGID_ZHENYAN_TEARDOWN_RESPONSE = 459106,
    MSGID_ZHENYAN_INLAY_REQUEST = 459121,
    MSGID_ZHENYAN_INLAY_RESPONSE = 459122,
    MSGID_ZHENYAN_COMBINE_REQUEST = 459137,
    MSGID_ZHENYAN_COMBINE_RESPONSE = 459138,
    MSGID_ZHENYAN_UPGRADE_REQUEST = 459153,
    MSGID_ZHENYAN_UPGRADE_RESPONSE = 459154,
    MSGID_BOX_PREVIEW_REQUEST = 459169,
    MSGID_BOX_PREVIEW_RESPONSE = 459170,
    MSGID_BOX_OPEN_REQUEST = 459185,
    MSGID_BOX_OPEN_RESPONSE = 459186,
    MSGID_BOX_OPTION_REQUEST = 459201,
    MSGID_BOX_OPTION_RESPONSE = 459202,
    MSGID_ITEM_EXCHANGE_REQUEST = 459217,
    MSGID_ITEM_EXCHANGE_RESPONSE = 459218,
    MSGID_ITEM_SCORE_CHANGE_NOTIFY = 459232,
    MSGID_ITEM_RESOLVE_EQUIP_REQUEST = 459249,
    MSGID_ITEM_RESOLVE_EQUIP_RESPONSE = 459250,
    MSGID_EQUIP_REFINE_REQUEST = 459265,
    MSGID_EQUIP_REFINE_RESPONSE = 459266,
    MSGID_EQUIP_FORGE_REQUEST = 459281,
    MSGID_EQUIP_FORGE_RESPONSE = 459282,
    MSGID_ADVANCED_XILIAN_OPEN_NOTIFY = 459328,
    MSGID_FIXED_BOX_OPEN_REQUEST = 459361,
    MSGID_FIXED_BOX_OPEN_RESPONSE = 459362,
    MSGID_ITEM_UNBIND_REQUEST = 459377,
    MSGID_ITEM_UNBIND_RESPONSE = 459378,
    MSGID_ITEM_DOWNGRADE_REQUEST = 459393,
    MSGID_ITEM_DOWNGRADE_RESPONSE = 459394,
    MSGID_ITEM_CANGKU_INIT_NOTIFY = 459424,
    MSGID_ITEM_CANGKU_PUT_IN_REQUEST = 459441,
    MSGID_ITEM_CANGKU_PUT_IN_RESPONSE = 459442,
    MSGID_ITEM_CANGKU_TAKE_OUT_REQUEST = 459457,
    MSGID_ITEM_CANGKU_TAKE_OUT_RESPONSE = 459458,
    MSGID_ITEM_CANGKU_UNLOCK_REQUEST = 459473,
    MSGID_ITEM_CANGKU_UNLOCK_RESPONSE = 459474,
    MSGID_ITEM_CANGKU_EXPAND_REQUEST = 459489,
    MSGID_ITEM_CANGKU_EXPAND_RESPONSE = 459490,
    MSGID_ITEM_CANGKU_RENAME_REQUEST = 459505,
    MSGID_ITEM_CANGKU_RENAME_RESPONSE = 459506,
    MSGID_ITEM_CANGKU_UPDATE_NOTIFY = 459520,
    MSGID_EQUIP_OPEN_ZHULING_CHANGE_NOTIFY = 459536,
    MSGID_EQUIP_ZHULING_REQUEST = 459537,
    MSGID_EQUIP_ZHULING_RESPONSE = 459538,
    MSGID_ITEM_EVENT_BOX_SHOW_NOTIFY = 459552,
    MSGID_ITEM_SLOT_REPLACE_POWER_REQUEST = 459569,
    MSGID_ITEM_SLOT_REPLACE_POWER_RESPONSE = 459570,
    MSGID_EQUIP_BREAK_REQUEST = 459585,
    MSGID_EQUIP_BREAK_RESPONSE = 459586,
    MSGID_EQUIP_BUTIANSHI_INLAY_REQUEST = 460033,
    MSGID_EQUIP_BUTIANSHI_INLAY_RESPONSE = 460034,
    MSGID_EQUIP_BUTIANSHI_TEARDOWN_REQUEST = 460049,
    MSGID_EQUIP_BUTIANSHI_TEARDOWN_RESPONSE = 460050,
    MSGID_EQUIP_BUTIANSHI_REFORGE_REQUEST = 460065,
    MSGID_EQUIP_BUTIANSHI_REFORGE_RESPONSE = 460066,
    MSGID_EQUIP_BUTIANSHI_UPGRADE_REQUEST = 460081,
    MSGID_EQUIP_BUTIANSHI_UPGRADE_RESPONSE = 460082,
    MSGID_EQUIP_BUTIANSHI_QIANGHUA_REQUEST = 460097,
    MSGID_EQUIP_BUTIANSHI_QIANGHUA_RESPONSE = 460098,
    MSGID_EQUIP_BUTIANSHI_TUPO_REQUEST = 460113,
    MSGID_EQUIP_BUTIANSHI_TUPO_RESPONSE = 460114,
    MSGID_EQUIP_BUTIANSHI_XILIAN_REQUEST = 460129,
    MSGID_EQUIP_BUTIANSHI_XILIAN_RESPONSE = 460130,
    MSGID_EQUIP_BUTIANSHI_ACTIVE_BIG_SUIT_REQUEST = 460145,
    MSGID_EQUIP_BUTIANSHI_ACTIVE_BIG_SUIT_RESPONSE = 460146,
    MSGID_EQUIP_BUTIANSHI_JIANDING_REQUEST = 460161,
    MSGID_EQUIP_BUTIANSHI_JIANDING_RESPONSE = 460162,
    MSGID_EQUIP_BUTIANSHI_XILIAN_FREETIME_NOTIFY = 460176,
    MSGID_EQUIP_BUTIANSHI_BIG_SUIT_UPDATE_NOTIFY = 460192,
    MSGID_EQUIP_BUTIANSHI_XILIAN_REPLACE_REQUEST = 460209,
    MSGID_EQUIP_BUTIANSHI_XILIAN_REPLACE_RESPONSE = 460210,
    MSGID_EQUIP_BUTIANSHI_XILIAN_REPLACE_POWER_REQUEST = 460225,
    MSGID_EQUIP_BUTIANSHI_XILIAN_REPLACE_POWER_RESPONSE = 460226,
    MSGID_RESOLVE_INTEGRAL_REQUEST = 460241,
    MSGID_RESOLVE_INTEGRAL_RESPONSE = 460242,
    MSGID_ITEM_PACKAGE_INIT_NOTIFY3 = 460256,
    MSGID_EQUIP_STRENGTHEN_REQUEST = 460289,
    MSGID_EQUIP_STRENGTHEN_RESPONSE = 460290,
    MSGID_ITEM_USE_SKILL_REQUEST = 460369,
    MSGID_ITEM_USE_SKILL_RESPONSE = 460370,
    MSGID_DAZAO_ITEM_REQUEST = 460673,
    MSGID_DAZAO_ITEM_RESPONSE = 460674,
    MSGID_PACK_AUTO_SORT_REQUEST = 460753,
    MSGID_PACK_AUTO_SORT_RESPONSE = 460754,
    MSGID_PACK_All_USE_REQUEST = 460769,
    MSGID_PACK_All_USE_RESPONSE = 460770,
    MSGID_DAZAO_INFO_REQUEST = 460785,
    MSGID_DAZAO_INFO_RESPONSE = 460786,
    MSGID_DAZAO_JEWELRY_REQUEST = 460801,
    MSGID_DAZAO_JEWELRY_RESPONSE = 460802,
    MSGID_EQUIP_REFINE_GONGMING_ACTIVE_REQUEST = 460817,
    MSGID_EQUIP_REFINE_GONGMING_ACTIVE_RESPONSE = 460818,
    MSGID_EQUIP_STRENGTHEN_GONGMING_ACTIVE_REQUEST = 460865,
    MSGID_EQUIP_STRENGTHEN_GONGMING_ACTIVE_RESPONSE = 460866,
    MSGID_ITEM_ADD_USER_LOCK_REQUEST = 460881,
    MSGID_ITEM_ADD_USER_LOCK_RESPONSE = 460882,
    MSGID_ITEM_EXCHANGE_GROUP_REQUEST = 460897,
    MSGID_ITEM_EXCHANGE_GROUP_RESPONSE = 460898,
    MSGID_RETRIEVE_ITEM_REQUEST = 460913,
    MSGID_RETRIEVE_ITEM_RESPONSE = 460914,
    MSGID_RETRIEVE_INFO_NOTIFY = 460928,
    MSGID_DYNAMIC_SALE_INFO_NOTIFY = 460944,
    MSGID_ITEM_USE_RECORD_INIT_REQUEST = 460961,
    MSGID_ITEM_USE_RECORD_INIT_RESPONSE = 460962,
    MSGID_ITEM_USE_RECORD_CHANGE_NOTIFY = 460976,
    MSGID_EQUIP_IDENTIFY_ATTRIBUTE_REQUEST = 460993,
    MSGID_EQUIP_IDENTIFY_ATTRIBUTE_RESPONSE = 460994,
}

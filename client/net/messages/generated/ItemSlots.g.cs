// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBEquipProperty : WireRecord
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

public partial class PBItemPackage : WireRecord
{
    public EPackageType package_type;
    public int package_capacity;
    public readonly List<PBItemGrid> grid_list = [];
    public int pack_id;
    public string pack_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: package_type = (EPackageType)reader.Int32(); break;
                case 2: package_capacity = reader.Int32(); break;
                case 3: grid_list.Add(reader.Record(new PBItemGrid())); break;
                case 4: pack_id = reader.Int32(); break;
                case 5: pack_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)package_type);
        writer.Int32(2, package_capacity);
        writer.Records(3, grid_list);
        writer.Int32(4, pack_id);
        writer.String(5, pack_name);
        writer.Unknown(this);
    }
}

public partial class PBSlotXiLian : WireRecord
{
    public int pos;
    public bool locked;
    public PBEquipProperty? property;
    public PBEquipProperty? roll_property;
    public bool can_unlock = true;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: locked = reader.Bool(); break;
                case 3: property = reader.Record(new PBEquipProperty()); break;
                case 4: roll_property = reader.Record(new PBEquipProperty()); break;
                case 5: can_unlock = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Bool(2, locked);
        writer.Record(3, property);
        writer.Record(4, roll_property);
        writer.Bool(5, can_unlock, true);
        writer.Unknown(this);
    }
}

public partial class PBSlotXiLianData : WireRecord
{
    public readonly List<PBSlotXiLian> list = [];
    public long lianqi_score;
    public readonly List<PBSlotXiLian> advanced_list = [];
    public int xilian_cnt;
    public long gaoji_lianqi_power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: list.Add(reader.Record(new PBSlotXiLian())); break;
                case 2: lianqi_score = reader.Int64(); break;
                case 3: advanced_list.Add(reader.Record(new PBSlotXiLian())); break;
                case 4: xilian_cnt = reader.Int32(); break;
                case 5: gaoji_lianqi_power = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, list);
        writer.Int64(2, lianqi_score);
        writer.Records(3, advanced_list);
        writer.Int32(4, xilian_cnt);
        writer.Int64(5, gaoji_lianqi_power);
        writer.Unknown(this);
    }
}

public partial class PBEquipZhulingData : WireRecord
{
    public readonly List<PBEquipZhulingLevel> zhuling_data = [];
    public long score;
    public int zhuiling_lv;
    public bool open_zhuling;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: zhuling_data.Add(reader.Record(new PBEquipZhulingLevel())); break;
                case 2: score = reader.Int64(); break;
                case 3: zhuiling_lv = reader.Int32(); break;
                case 4: open_zhuling = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, zhuling_data);
        writer.Int64(2, score);
        writer.Int32(3, zhuiling_lv);
        writer.Bool(4, open_zhuling);
        writer.Unknown(this);
    }
}

public partial class PBUniverseEquipObj : WireRecord
{
    public PBEquipUVStar? star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Record(new PBEquipUVStar()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, star);
        writer.Unknown(this);
    }
}

public partial class PBEquipUVStar : WireRecord
{
    public int star;
    public readonly List<int> universe_property_id = [];
    public readonly List<int> common_property_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: star = reader.Int32(); break;
                case 2: reader.Int32s(universe_property_id); break;
                case 3: reader.Int32s(common_property_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, star);
        writer.Int32s(2, universe_property_id);
        writer.Int32s(3, common_property_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipOpenZhulingChangeNotify : WireRecord
{
    public int slot_id;
    public PBEquipZhulingData? zhuling_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = reader.Int32(); break;
                case 2: zhuling_data = reader.Record(new PBEquipZhulingData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_id);
        writer.Record(2, zhuling_data);
        writer.Unknown(this);
    }
}

public partial class PBEquipZhulingLevel : WireRecord
{
    public int zhuling_lv;
    public long step;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: zhuling_lv = reader.Int32(); break;
                case 2: step = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, zhuling_lv);
        writer.Int64(2, step);
        writer.Unknown(this);
    }
}

public partial class PBEquipRefineData : WireRecord
{
    public int refine_lv;
    public int forge_lv;
    public long exp;
    public long refine_score;
    public long forge_score;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: refine_lv = reader.Int32(); break;
                case 2: forge_lv = reader.Int32(); break;
                case 3: exp = reader.Int64(); break;
                case 4: refine_score = reader.Int64(); break;
                case 5: forge_score = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, refine_lv);
        writer.Int32(2, forge_lv);
        writer.Int64(3, exp);
        writer.Int64(4, refine_score);
        writer.Int64(5, forge_score);
        writer.Unknown(this);
    }
}

public partial class PBSlotData : WireRecord
{
    public PBGemData? gem;
    public PBEquipXiLian? xilian;
    public PBZhenYanData? zhenyan_list;
    public PBEquipRefineData? equip_refine;
    public PBEquipZhulingData? zhuling;
    public PBButianshiData? butianshi;
    public int wuxun_equip_level;
    public PBEquipGemEx? gem_ex;
    public readonly List<PBEquipGem> normal_gem = [];
    public int menpai_equip_level;
    public int menpai_equip_star;
    public PBEquipWordData? equip_word_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gem = reader.Record(new PBGemData()); break;
                case 2: xilian = reader.Record(new PBEquipXiLian()); break;
                case 4: zhenyan_list = reader.Record(new PBZhenYanData()); break;
                case 5: equip_refine = reader.Record(new PBEquipRefineData()); break;
                case 7: zhuling = reader.Record(new PBEquipZhulingData()); break;
                case 8: butianshi = reader.Record(new PBButianshiData()); break;
                case 20: wuxun_equip_level = reader.Int32(); break;
                case 21: gem_ex = reader.Record(new PBEquipGemEx()); break;
                case 22: normal_gem.Add(reader.Record(new PBEquipGem())); break;
                case 30: menpai_equip_level = reader.Int32(); break;
                case 31: menpai_equip_star = reader.Int32(); break;
                case 40: equip_word_data = reader.Record(new PBEquipWordData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, gem);
        writer.Record(2, xilian);
        writer.Record(4, zhenyan_list);
        writer.Record(5, equip_refine);
        writer.Record(7, zhuling);
        writer.Record(8, butianshi);
        writer.Int32(20, wuxun_equip_level);
        writer.Record(21, gem_ex);
        writer.Records(22, normal_gem);
        writer.Int32(30, menpai_equip_level);
        writer.Int32(31, menpai_equip_star);
        writer.Record(40, equip_word_data);
        writer.Unknown(this);
    }
}

public partial class PBButianshiData : WireRecord
{
    public int qianghua_lv;
    public int tupo_lv;
    public PBItemPackage? butianshi_list;
    public long qianghua_exp;
    public long next_qianghua_exp;
    public long score;
    public PBButianshiSuit? butianshi_suit;
    public PBButianshiSlotXiLianData? xilian;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: qianghua_lv = reader.Int32(); break;
                case 2: tupo_lv = reader.Int32(); break;
                case 3: butianshi_list = reader.Record(new PBItemPackage()); break;
                case 4: qianghua_exp = reader.Int64(); break;
                case 5: next_qianghua_exp = reader.Int64(); break;
                case 6: score = reader.Int64(); break;
                case 9: butianshi_suit = reader.Record(new PBButianshiSuit()); break;
                case 10: xilian = reader.Record(new PBButianshiSlotXiLianData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, qianghua_lv);
        writer.Int32(2, tupo_lv);
        writer.Record(3, butianshi_list);
        writer.Int64(4, qianghua_exp);
        writer.Int64(5, next_qianghua_exp);
        writer.Int64(6, score);
        writer.Record(9, butianshi_suit);
        writer.Record(10, xilian);
        writer.Unknown(this);
    }
}

public partial class PBButianshiSlotXiLian : WireRecord
{
    public int pos;
    public bool locked;
    public PBEquipProperty? property;
    public PBEquipProperty? roll_property;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: locked = reader.Bool(); break;
                case 3: property = reader.Record(new PBEquipProperty()); break;
                case 4: roll_property = reader.Record(new PBEquipProperty()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Bool(2, locked);
        writer.Record(3, property);
        writer.Record(4, roll_property);
        writer.Unknown(this);
    }
}

public partial class PBButianshiSlotXiLianData : WireRecord
{
    public readonly List<PBButianshiSlotXiLian> list = [];
    public int xilian_times;
    public long lianqi_power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: list.Add(reader.Record(new PBButianshiSlotXiLian())); break;
                case 2: xilian_times = reader.Int32(); break;
                case 3: lianqi_power = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, list);
        writer.Int32(2, xilian_times);
        writer.Int64(3, lianqi_power);
        writer.Unknown(this);
    }
}

public partial class PBButianshiSuit : WireRecord
{
    public readonly List<PBButianshiSuitPropList> prop_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prop_list.Add(reader.Record(new PBButianshiSuitPropList())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, prop_list);
        writer.Unknown(this);
    }
}

public partial class PBButianshiSuitPropList : WireRecord
{
    public int suit_id;
    public readonly List<PBEffectButianshiSuitProp> suit_prop = [];
    public int suit_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: suit_id = reader.Int32(); break;
                case 2: suit_prop.Add(reader.Record(new PBEffectButianshiSuitProp())); break;
                case 3: suit_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, suit_id);
        writer.Records(2, suit_prop);
        writer.Int32(3, suit_count);
        writer.Unknown(this);
    }
}

public partial class PBButianshiBigSuit : WireRecord
{
    public readonly List<PBButianshiBigSuitPropList> prop_list = [];
    public long score;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prop_list.Add(reader.Record(new PBButianshiBigSuitPropList())); break;
                case 2: score = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, prop_list);
        writer.Int64(2, score);
        writer.Unknown(this);
    }
}

public partial class PBButianshiBigSuitPropList : WireRecord
{
    public int first_name_id;
    public readonly List<PBEffectButianshiSuitProp> suit_prop = [];
    public int suit_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: first_name_id = reader.Int32(); break;
                case 2: suit_prop.Add(reader.Record(new PBEffectButianshiSuitProp())); break;
                case 3: suit_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, first_name_id);
        writer.Records(2, suit_prop);
        writer.Int32(3, suit_count);
        writer.Unknown(this);
    }
}

public partial class PBEffectButianshiSuitProp : WireRecord
{
    public EItemColorType property_color = (EItemColorType)10; // EItemColor_Count
    public int prop_id;
    public int suit_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_color = (EItemColorType)reader.Int32(); break;
                case 2: prop_id = reader.Int32(); break;
                case 3: suit_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_color, 10);
        writer.Int32(2, prop_id);
        writer.Int32(3, suit_count);
        writer.Unknown(this);
    }
}

public partial class PBGemData : WireRecord
{
    public PBItemPackage? gem_list;
    public long gem_power;
    public readonly List<PBGemLockData> lock_data = [];
    public PBGemSlotGongming? gem_gongming;
    public PBGemSlotGongming? duocai_gem_gongming;
    public int gem_lv;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gem_list = reader.Record(new PBItemPackage()); break;
                case 2: gem_power = reader.Int64(); break;
                case 3: lock_data.Add(reader.Record(new PBGemLockData())); break;
                case 4: gem_gongming = reader.Record(new PBGemSlotGongming()); break;
                case 5: duocai_gem_gongming = reader.Record(new PBGemSlotGongming()); break;
                case 6: gem_lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, gem_list);
        writer.Int64(2, gem_power);
        writer.Records(3, lock_data);
        writer.Record(4, gem_gongming);
        writer.Record(5, duocai_gem_gongming);
        writer.Int32(6, gem_lv);
        writer.Unknown(this);
    }
}

public partial class PBGemLockData : WireRecord
{
    public int pos;
    public bool locked;
    public bool open_unlocked;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: locked = reader.Bool(); break;
                case 3: open_unlocked = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Bool(2, locked);
        writer.Bool(3, open_unlocked);
        writer.Unknown(this);
    }
}

public partial class PBGemSlotGongming : WireRecord
{
    public int gem_lv;
    public int gongming_lv;
    public long score;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gem_lv = reader.Int32(); break;
                case 2: gongming_lv = reader.Int32(); break;
                case 3: score = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, gem_lv);
        writer.Int32(2, gongming_lv);
        writer.Int64(3, score);
        writer.Unknown(this);
    }
}

public partial class PBGemGongming : WireRecord
{
    public int gem_gongming;
    public int color_gem_gongming;
    public int max_gem_gongming;
    public int max_color_gem_gongming;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gem_gongming = reader.Int32(); break;
                case 2: color_gem_gongming = reader.Int32(); break;
                case 3: max_gem_gongming = reader.Int32(); break;
                case 4: max_color_gem_gongming = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, gem_gongming);
        writer.Int32(2, color_gem_gongming);
        writer.Int32(3, max_gem_gongming);
        writer.Int32(4, max_color_gem_gongming);
        writer.Unknown(this);
    }
}

public partial class PBZhenyanLockData : WireRecord
{
    public int pos;
    public bool locked;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: locked = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Bool(2, locked);
        writer.Unknown(this);
    }
}

public partial class PBZhenYanData : WireRecord
{
    public PBItemPackage? zhenyan_list;
    public long zhenyan_score;
    public readonly List<PBZhenyanLockData> lock_data = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: zhenyan_list = reader.Record(new PBItemPackage()); break;
                case 2: zhenyan_score = reader.Int64(); break;
                case 3: lock_data.Add(reader.Record(new PBZhenyanLockData())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, zhenyan_list);
        writer.Int64(2, zhenyan_score);
        writer.Records(3, lock_data);
        writer.Unknown(this);
    }
}

public partial class PBEffectZhenYanSuitProp : WireRecord
{
    public int count;
    public EItemColorType property_color = (EItemColorType)10; // EItemColor_Count
    public int prop_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: count = reader.Int32(); break;
                case 2: property_color = (EItemColorType)reader.Int32(); break;
                case 3: prop_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, count);
        writer.Int32(2, (int)property_color, 10);
        writer.Int32(3, prop_id);
        writer.Unknown(this);
    }
}

public partial class PBEffectZhanYanSuitItem : WireRecord
{
    public int index;
    public EItemColorType best_color = (EItemColorType)10; // EItemColor_Count

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: best_color = (EItemColorType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.Int32(2, (int)best_color, 10);
        writer.Unknown(this);
    }
}

public partial class PBZhenYanSuitPropList : WireRecord
{
    public int suit_id;
    public readonly List<PBEffectZhenYanSuitProp> suit_prop = [];
    public readonly List<PBEffectZhanYanSuitItem> suit_item = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: suit_id = reader.Int32(); break;
                case 2: suit_prop.Add(reader.Record(new PBEffectZhenYanSuitProp())); break;
                case 3: suit_item.Add(reader.Record(new PBEffectZhanYanSuitItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, suit_id);
        writer.Records(2, suit_prop);
        writer.Records(3, suit_item);
        writer.Unknown(this);
    }
}

public partial class PBZhenYanSuitProp : WireRecord
{
    public readonly List<PBZhenYanSuitPropList> prop_list = [];
    public long score;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: prop_list.Add(reader.Record(new PBZhenYanSuitPropList())); break;
                case 2: score = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, prop_list);
        writer.Int64(2, score);
        writer.Unknown(this);
    }
}

public partial class PBEquipSlot : WireRecord
{
    public EEquipSlotType slot_id = (EEquipSlotType)29; // EEquipSlot_PosCount
    public PBSlotData? slot_data;
    public PBItem? equip;
    public long power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = (EEquipSlotType)reader.Int32(); break;
                case 2: slot_data = reader.Record(new PBSlotData()); break;
                case 3: equip = reader.Record(new PBItem()); break;
                case 4: power = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)slot_id, 29);
        writer.Record(2, slot_data);
        writer.Record(3, equip);
        writer.Int64(4, power);
        writer.Unknown(this);
    }
}

public partial class PBSuitPower : WireRecord
{
    public int suit_id;
    public int suit_power;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: suit_id = reader.Int32(); break;
                case 2: suit_power = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, suit_id);
        writer.Int32(2, suit_power);
        writer.Unknown(this);
    }
}

public partial class PBEquipPackage : WireRecord
{
    public readonly List<PBEquipSlot> slot_list = [];
    public PBGemGongming? gem_gongming;
    public EEquipSlotType weapon_slot;
    public long power;
    public int equip_strengthen_gongming_level;
    public int equip_refine_gongming_level;
    public int equip_reinforce_gongming_level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_list.Add(reader.Record(new PBEquipSlot())); break;
                case 2: gem_gongming = reader.Record(new PBGemGongming()); break;
                case 3: weapon_slot = (EEquipSlotType)reader.Int32(); break;
                case 4: equip_refine_gongming_level = reader.Int32(); break;
                case 5: power = reader.Int64(); break;
                case 6: equip_reinforce_gongming_level = reader.Int32(); break;
                case 8: equip_strengthen_gongming_level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, slot_list);
        writer.Record(2, gem_gongming);
        writer.Int32(3, (int)weapon_slot);
        writer.Int32(4, equip_refine_gongming_level);
        writer.Int64(5, power);
        writer.Int32(6, equip_reinforce_gongming_level);
        writer.Int32(8, equip_strengthen_gongming_level);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemPackageInitNotify : WireRecord
{
    public readonly List<PBItemPackage> item_pack = [];
    public PBEquipPackage? equip_pack;
    public long homeland_cangku_limit_expand;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_pack.Add(reader.Record(new PBItemPackage())); break;
                case 2: equip_pack = reader.Record(new PBEquipPackage()); break;
                case 3: homeland_cangku_limit_expand = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, item_pack);
        writer.Record(2, equip_pack);
        writer.Int64(3, homeland_cangku_limit_expand);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemPackageInitNotify2 : WireRecord
{
    public readonly List<PBItemPackage> item_pack = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_pack.Add(reader.Record(new PBItemPackage())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, item_pack);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemPackageInitNotify3 : WireRecord
{
    public readonly List<PBItemPackage> item_pack = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_pack.Add(reader.Record(new PBItemPackage())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, item_pack);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemPackageUpdateNotify : WireRecord
{
    public readonly List<PBItemUpdate> update_list = [];
    public int reason;
    public int reason_param;
    public int pack_slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: update_list.Add(reader.Record(new PBItemUpdate())); break;
                case 2: reason = reader.Int32(); break;
                case 3: reason_param = reader.Int32(); break;
                case 4: pack_slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, update_list);
        writer.Int32(2, reason);
        writer.Int32(3, reason_param);
        writer.Int32(4, pack_slot_id);
        writer.Unknown(this);
    }
}

public partial class PBItemUpdate : WireRecord
{
    public EPackageType pack_type;
    public EPackageUpdateType update_type;
    public PBItemGrid? item_grid;
    public bool is_new;
    public int pack_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: update_type = (EPackageUpdateType)reader.Int32(); break;
                case 3: item_grid = reader.Record(new PBItemGrid()); break;
                case 4: is_new = reader.Bool(); break;
                case 5: pack_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type);
        writer.Int32(2, (int)update_type);
        writer.Record(3, item_grid);
        writer.Bool(4, is_new);
        writer.Int32(5, pack_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipPackageUpdateNotify : WireRecord
{
    public PBEquipPackage? pack_update;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_update = reader.Record(new PBEquipPackage()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, pack_update);
        writer.Unknown(this);
    }
}

// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBResolveIntegralInfo : WireRecord
{
    public int item_pos;
    public int num;
    public EPackageType pack_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_pos = reader.Int32(); break;
                case 2: num = reader.Int32(); break;
                case 3: pack_type = (EPackageType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_pos);
        writer.Int32(2, num);
        writer.Int32(3, (int)pack_type);
        writer.Unknown(this);
    }
}

public partial class PBResolveIntegralRequest : WireRecord
{
    public readonly List<PBResolveIntegralInfo> resolve_integral_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: resolve_integral_info.Add(reader.Record(new PBResolveIntegralInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, resolve_integral_info);
        writer.Unknown(this);
    }
}

public partial class PBResolveIntegralResponse : WireRecord
{
    public long return_code;
    public long integral_sum;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int64(); break;
                case 2: integral_sum = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, return_code);
        writer.Int64(2, integral_sum);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipStrengthenRequest : WireRecord
{
    public EEquipSlotType slot_id = (EEquipSlotType)29; // EEquipSlot_PosCount
    public readonly List<PBItemPosCount> item_pos_count = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = (EEquipSlotType)reader.Int32(); break;
                case 2: item_pos_count.Add(reader.Record(new PBItemPosCount())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)slot_id, 29);
        writer.Records(2, item_pos_count);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipStrengthenResponse : WireRecord
{
    public int return_code;
    public EEquipSlotType slot_id = (EEquipSlotType)29; // EEquipSlot_PosCount
    public bool success;
    public PBEquipSlot? equip_slot;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: slot_id = (EEquipSlotType)reader.Int32(); break;
                case 3: success = reader.Bool(); break;
                case 4: equip_slot = reader.Record(new PBEquipSlot()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)slot_id, 29);
        writer.Bool(3, success);
        writer.Record(4, equip_slot);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemUseSkillRequest : WireRecord
{
    public EPackageType pack_type;
    public int pack_pos;
    public int skill_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: pack_pos = reader.Int32(); break;
                case 3: skill_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type);
        writer.Int32(2, pack_pos);
        writer.Int32(3, skill_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemUseSkillResponse : WireRecord
{
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgDaZaoItemRequest : WireRecord
{
    public EDaZaoType dazao_type;
    public int dazao_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: dazao_type = (EDaZaoType)reader.Int32(); break;
                case 2: dazao_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)dazao_type);
        writer.Int32(2, dazao_count);
        writer.Unknown(this);
    }
}

public partial class PBMsgDaZaoItemResponse : WireRecord
{
    public int return_code;
    public readonly List<int> item_id = [];
    public int chuilian_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: reader.Int32s(item_id); break;
                case 3: chuilian_value = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32s(2, item_id);
        writer.Int32(3, chuilian_value);
        writer.Unknown(this);
    }
}

public partial class PBMsgPackAllUseRequest : WireRecord
{
    public PBAutoUseTable? use_table;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: use_table = reader.Record(new PBAutoUseTable()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, use_table);
        writer.Unknown(this);
    }
}

public partial class PBMsgPackAllUseResponse : WireRecord
{
    public int return_code;
    public PBItemInfoList? item_list;
    public PBItemDropResultList? result_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: item_list = reader.Record(new PBItemInfoList()); break;
                case 3: result_list = reader.Record(new PBItemDropResultList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, item_list);
        writer.Record(3, result_list);
        writer.Unknown(this);
    }
}

public partial class PBAutoUseTable : WireRecord
{
    public readonly List<PBAutoUseItem> use_item = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: use_item.Add(reader.Record(new PBAutoUseItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, use_item);
        writer.Unknown(this);
    }
}

public partial class PBAutoUseItem : WireRecord
{
    public int pos;
    public int item_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: item_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, item_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgPackAutoSortRequest : WireRecord
{

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            reader.Keep(this);
    }

    public override void Write(WireWriter writer)
    {
        writer.Unknown(this);
    }
}

public partial class PBMsgPackAutoSortResponse : WireRecord
{
    public int return_code;
    public readonly List<PBItemGrid> grid_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: grid_list.Add(reader.Record(new PBItemGrid())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, grid_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgDaZaoInfoRequest : WireRecord
{

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            reader.Keep(this);
    }

    public override void Write(WireWriter writer)
    {
        writer.Unknown(this);
    }
}

public partial class PBMsgDaZaoInfoResponse : WireRecord
{
    public int chuilian_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: chuilian_value = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, chuilian_value);
        writer.Unknown(this);
    }
}

public partial class PBMsgDaZaoJewelryRequest : WireRecord
{
    public int pool_id;
    public int dazao_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pool_id = reader.Int32(); break;
                case 2: dazao_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pool_id);
        writer.Int32(2, dazao_count);
        writer.Unknown(this);
    }
}

public partial class PBMsgDaZaoJewelryResponse : WireRecord
{
    public int return_code;
    public readonly List<int> item_id = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: reader.Int32s(item_id); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32s(2, item_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipStrengthenGongmingActiveRequest : WireRecord
{
    public int level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipStrengthenGongmingActiveResponse : WireRecord
{
    public int return_code;
    public int level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, level);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipRefineGongmingActiveRequest : WireRecord
{
    public int level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipRefineGongmingActiveResponse : WireRecord
{
    public int return_code;
    public int level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, level);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemAddUserLockRequest : WireRecord
{
    public EPackageType pack_type;
    public int pack_pos;
    public bool item_lock;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: pack_pos = reader.Int32(); break;
                case 3: item_lock = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type);
        writer.Int32(2, pack_pos);
        writer.Bool(3, item_lock);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemAddUserLockResponse : WireRecord
{
    public int return_code;
    public EPackageType pack_type;
    public int pack_pos;
    public bool item_lock;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: pack_type = (EPackageType)reader.Int32(); break;
                case 3: pack_pos = reader.Int32(); break;
                case 4: item_lock = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)pack_type);
        writer.Int32(3, pack_pos);
        writer.Bool(4, item_lock);
        writer.Unknown(this);
    }
}

public partial class PBItemDropExternQiBao : WireRecord
{
    public bool active;
    public PBItemGrid? qibao_grid;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: active = reader.Bool(); break;
                case 2: qibao_grid = reader.Record(new PBItemGrid()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, active);
        writer.Record(2, qibao_grid);
        writer.Unknown(this);
    }
}

public partial class PBItemDropExternEquip : WireRecord
{
    public bool active;
    public PBItemGrid? equip_grid;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: active = reader.Bool(); break;
                case 2: equip_grid = reader.Record(new PBItemGrid()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, active);
        writer.Record(2, equip_grid);
        writer.Unknown(this);
    }
}

public partial class PBItemDropExternPetResolve : WireRecord
{
    public bool active;
    public PBItemInfo? prop;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: active = reader.Bool(); break;
                case 2: prop = reader.Record(new PBItemInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, active);
        writer.Record(2, prop);
        writer.Unknown(this);
    }
}

public partial class PBItemDropExternWuHunResolve : WireRecord
{
    public bool active;
    public PBItemInfoList? prop_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: active = reader.Bool(); break;
                case 2: prop_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, active);
        writer.Record(2, prop_list);
        writer.Unknown(this);
    }
}

public partial class PBItemDropExternEquipResolve : WireRecord
{
    public bool active;
    public PBItemInfoList? prop_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: active = reader.Bool(); break;
                case 2: prop_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, active);
        writer.Record(2, prop_list);
        writer.Unknown(this);
    }
}

public partial class PBItemDropExtern : WireRecord
{
    public PBItemDropExternPetResolve? pet_resolved;
    public PBItemDropExternEquip? equip;
    public PBItemDropExternWuHunResolve? wuhun_resolve;
    public PBItemDropExternQiBao? qibao;
    public PBItemDropExternEquipResolve? equip_resolve;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pet_resolved = reader.Record(new PBItemDropExternPetResolve()); break;
                case 2: equip = reader.Record(new PBItemDropExternEquip()); break;
                case 3: wuhun_resolve = reader.Record(new PBItemDropExternWuHunResolve()); break;
                case 4: qibao = reader.Record(new PBItemDropExternQiBao()); break;
                case 5: equip_resolve = reader.Record(new PBItemDropExternEquipResolve()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, pet_resolved);
        writer.Record(2, equip);
        writer.Record(3, wuhun_resolve);
        writer.Record(4, qibao);
        writer.Record(5, equip_resolve);
        writer.Unknown(this);
    }
}

public partial class PBItemDropResultList : WireRecord
{
    public readonly List<PBItemInfo> iteminfo_list = [];
    public readonly List<PBItemDropExtern> @extern = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: iteminfo_list.Add(reader.Record(new PBItemInfo())); break;
                case 2: @extern.Add(reader.Record(new PBItemDropExtern())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, iteminfo_list);
        writer.Records(2, @extern);
        writer.Unknown(this);
    }
}

public partial class PBQiBaoObj : WireRecord
{
    public PBAttrList? base_attr_factor;
    public bool awake;
    public readonly List<PBQiBaoPassiveSlot> passive_skill_slot = [];
    public PBQiBaoAttrList? base_prop;
    public PBQiBaoAttrList? xilian_prop;
    public int xilian_count;
    public bool identified;
    public int star;
    public bool has_roll_qibao;
    public PBQiBaoRoll? roll_result;
    public int roll_xingyun_value;
    public bool has_xilian_qibao;
    public PBQiBaoXiLian? xilian_result;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: base_attr_factor = reader.Record(new PBAttrList()); break;
                case 2: awake = reader.Bool(); break;
                case 3: passive_skill_slot.Add(reader.Record(new PBQiBaoPassiveSlot())); break;
                case 4: base_prop = reader.Record(new PBQiBaoAttrList()); break;
                case 5: xilian_prop = reader.Record(new PBQiBaoAttrList()); break;
                case 6: xilian_count = reader.Int32(); break;
                case 8: identified = reader.Bool(); break;
                case 9: star = reader.Int32(); break;
                case 50: has_roll_qibao = reader.Bool(); break;
                case 51: roll_result = reader.Record(new PBQiBaoRoll()); break;
                case 52: roll_xingyun_value = reader.Int32(); break;
                case 70: has_xilian_qibao = reader.Bool(); break;
                case 71: xilian_result = reader.Record(new PBQiBaoXiLian()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, base_attr_factor);
        writer.Bool(2, awake);
        writer.Records(3, passive_skill_slot);
        writer.Record(4, base_prop);
        writer.Record(5, xilian_prop);
        writer.Int32(6, xilian_count);
        writer.Bool(8, identified);
        writer.Int32(9, star);
        writer.Bool(50, has_roll_qibao);
        writer.Record(51, roll_result);
        writer.Int32(52, roll_xingyun_value);
        writer.Bool(70, has_xilian_qibao);
        writer.Record(71, xilian_result);
        writer.Unknown(this);
    }
}

public partial class PBQiBaoAttrList : WireRecord
{
    public readonly List<PBQiBaoProperty> property = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property.Add(reader.Record(new PBQiBaoProperty())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, property);
        writer.Unknown(this);
    }
}

public partial class PBQiBaoMingwen : WireRecord
{
    public bool has_mingwen_result;
    public readonly List<PBQiBaoMingwenCitiao> citiao = [];
    public readonly List<PBQiBaoMingwenCitiao> citiao_result = [];
    public int mingwen_rand_count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: has_mingwen_result = reader.Bool(); break;
                case 2: citiao.Add(reader.Record(new PBQiBaoMingwenCitiao())); break;
                case 3: citiao_result.Add(reader.Record(new PBQiBaoMingwenCitiao())); break;
                case 4: mingwen_rand_count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, has_mingwen_result);
        writer.Records(2, citiao);
        writer.Records(3, citiao_result);
        writer.Int32(4, mingwen_rand_count);
        writer.Unknown(this);
    }
}

public partial class PBQiBaoMingwenCitiao : WireRecord
{
    public int id;
    public int param;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: param = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, param);
        writer.Unknown(this);
    }
}

public partial class PBQiBaoMingwenLuck : WireRecord
{
    public long luck_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: luck_value = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, luck_value);
        writer.Unknown(this);
    }
}

public partial class PBQiBaoProperty : WireRecord
{
    public EPropertyType property_type;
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
        writer.Int32(1, (int)property_type);
        writer.Int64(2, property_value);
        writer.Unknown(this);
    }
}

public partial class PBQiBaoRoll : WireRecord
{
    public readonly List<PBQiBaoPassiveSlot> passive_skill_slot = [];
    public readonly List<PBQiBaoPassiveSlot> passive_skill_slot2 = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: passive_skill_slot.Add(reader.Record(new PBQiBaoPassiveSlot())); break;
                case 2: passive_skill_slot2.Add(reader.Record(new PBQiBaoPassiveSlot())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, passive_skill_slot);
        writer.Records(2, passive_skill_slot2);
        writer.Unknown(this);
    }
}

public partial class PBQiBaoXiLian : WireRecord
{
    public PBQiBaoAttrList? base_prop;
    public PBQiBaoAttrList? xilian_prop;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 4: base_prop = reader.Record(new PBQiBaoAttrList()); break;
                case 5: xilian_prop = reader.Record(new PBQiBaoAttrList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(4, base_prop);
        writer.Record(5, xilian_prop);
        writer.Unknown(this);
    }
}

public partial class PBQiBaoPassiveSlot : WireRecord
{
    public int slot_index;
    public int passive_skill_id;
    public bool open;
    public bool skill_enable;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_index = reader.Int32(); break;
                case 2: passive_skill_id = reader.Int32(); break;
                case 3: open = reader.Bool(); break;
                case 4: skill_enable = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, slot_index);
        writer.Int32(2, passive_skill_id);
        writer.Bool(3, open);
        writer.Bool(4, skill_enable);
        writer.Unknown(this);
    }
}

public partial class PBRetrieveItem : WireRecord
{
    public string uuid = "";
    public string need_cost = "";
    public PBItem? pb_item;
    public int add_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: uuid = reader.String(); break;
                case 2: need_cost = reader.String(); break;
                case 3: pb_item = reader.Record(new PBItem()); break;
                case 4: add_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, uuid);
        writer.String(2, need_cost);
        writer.Record(3, pb_item);
        writer.Int32(4, add_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgRetrieveItemRequest : WireRecord
{
    public string uuid = "";
    public long count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: uuid = reader.String(); break;
                case 2: count = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, uuid);
        writer.Int64(2, count);
        writer.Unknown(this);
    }
}

public partial class PBMsgRetrieveItemResponse : WireRecord
{
    public int return_code;
    public readonly List<PBRetrieveItem> retrieve_item = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: retrieve_item.Add(reader.Record(new PBRetrieveItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, retrieve_item);
        writer.Unknown(this);
    }
}

public partial class PBMsgRetrieveInfoNotify : WireRecord
{
    public readonly List<PBRetrieveItem> retrieve_item = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: retrieve_item.Add(reader.Record(new PBRetrieveItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, retrieve_item);
        writer.Unknown(this);
    }
}

public partial class PBMsgDynamicSaleInfoNotify : WireRecord
{
    public readonly List<int> dis_sale_tag = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(dis_sale_tag); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, dis_sale_tag);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemUseRecordInitRequest : WireRecord
{

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            reader.Keep(this);
    }

    public override void Write(WireWriter writer)
    {
        writer.Unknown(this);
    }
}

public partial class PBMsgItemUseRecordInitResponse : WireRecord
{
    public readonly List<PBMsgItemUseRecordInfo> day = [];
    public readonly List<PBMsgItemUseRecordInfo> week = [];
    public readonly List<PBMsgItemUseRecordInfo> month = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: day.Add(reader.Record(new PBMsgItemUseRecordInfo())); break;
                case 2: week.Add(reader.Record(new PBMsgItemUseRecordInfo())); break;
                case 3: month.Add(reader.Record(new PBMsgItemUseRecordInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, day);
        writer.Records(2, week);
        writer.Records(3, month);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemUseRecordInfo : WireRecord
{
    public int record_id;
    public long count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: record_id = reader.Int32(); break;
                case 2: count = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, record_id);
        writer.Int64(2, count);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemUseRecordChangeNotify : WireRecord
{
    public EItemUseRecordType record_type;
    public PBMsgItemUseRecordInfo? info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: record_type = (EItemUseRecordType)reader.Int32(); break;
                case 2: info = reader.Record(new PBMsgItemUseRecordInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)record_type);
        writer.Record(2, info);
        writer.Unknown(this);
    }
}

public partial class PBCompanionCardObj : WireRecord
{
    public int id;
    public int jie;
    public readonly List<PBCompanionCardCiZu> cizu = [];
    public readonly List<PBCompanionCardCiZu> xilian_cizu = [];
    public int x;
    public int lucky_value;
    public int suit_id;
    public int xilian_suit_id;
    public int skill_level;
    public int xilian_skill_level;
    public int xilian_times;
    public long score;
    public long max_score;
    public PBItemInfoList? xilian_cost_item_list;
    public int suit_xilian_lucky;
    public int min_x;
    public int min_suit_xilian_lucky;
    public int suit_xilian_times;
    public int jie_score;
    public bool awoken;
    public int super_advance_star;
    public int super_advance_lucky;
    public int super_advance_score;
    public int refine_x;
    public int refine_times;
    public readonly List<PBSuperSoulRefineEntry> refine_entry = [];
    public readonly List<PBSuperSoulRefineEntry> refine_wait_entry = [];
    public PBItemInfoList? refine_cost;
    public readonly List<PBSuperSoulFusionEntry> fusion_entry = [];
    public readonly List<int> polish_suit_history = [];
    public int skin_index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 5: jie = reader.Int32(); break;
                case 7: cizu.Add(reader.Record(new PBCompanionCardCiZu())); break;
                case 8: xilian_cizu.Add(reader.Record(new PBCompanionCardCiZu())); break;
                case 9: x = reader.Int32(); break;
                case 10: lucky_value = reader.Int32(); break;
                case 11: suit_id = reader.Int32(); break;
                case 12: xilian_suit_id = reader.Int32(); break;
                case 13: skill_level = reader.Int32(); break;
                case 14: xilian_skill_level = reader.Int32(); break;
                case 15: xilian_times = reader.Int32(); break;
                case 16: score = reader.Int64(); break;
                case 17: max_score = reader.Int64(); break;
                case 18: xilian_cost_item_list = reader.Record(new PBItemInfoList()); break;
                case 19: suit_xilian_lucky = reader.Int32(); break;
                case 20: min_x = reader.Int32(); break;
                case 21: min_suit_xilian_lucky = reader.Int32(); break;
                case 22: suit_xilian_times = reader.Int32(); break;
                case 23: jie_score = reader.Int32(); break;
                case 24: awoken = reader.Bool(); break;
                case 25: super_advance_star = reader.Int32(); break;
                case 26: super_advance_lucky = reader.Int32(); break;
                case 27: super_advance_score = reader.Int32(); break;
                case 28: refine_x = reader.Int32(); break;
                case 29: refine_times = reader.Int32(); break;
                case 30: refine_entry.Add(reader.Record(new PBSuperSoulRefineEntry())); break;
                case 31: refine_wait_entry.Add(reader.Record(new PBSuperSoulRefineEntry())); break;
                case 32: refine_cost = reader.Record(new PBItemInfoList()); break;
                case 33: fusion_entry.Add(reader.Record(new PBSuperSoulFusionEntry())); break;
                case 34: reader.Int32s(polish_suit_history); break;
                case 35: skin_index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(5, jie);
        writer.Records(7, cizu);
        writer.Records(8, xilian_cizu);
        writer.Int32(9, x);
        writer.Int32(10, lucky_value);
        writer.Int32(11, suit_id);
        writer.Int32(12, xilian_suit_id);
        writer.Int32(13, skill_level);
        writer.Int32(14, xilian_skill_level);
        writer.Int32(15, xilian_times);
        writer.Int64(16, score);
        writer.Int64(17, max_score);
        writer.Record(18, xilian_cost_item_list);
        writer.Int32(19, suit_xilian_lucky);
        writer.Int32(20, min_x);
        writer.Int32(21, min_suit_xilian_lucky);
        writer.Int32(22, suit_xilian_times);
        writer.Int32(23, jie_score);
        writer.Bool(24, awoken);
        writer.Int32(25, super_advance_star);
        writer.Int32(26, super_advance_lucky);
        writer.Int32(27, super_advance_score);
        writer.Int32(28, refine_x);
        writer.Int32(29, refine_times);
        writer.Records(30, refine_entry);
        writer.Records(31, refine_wait_entry);
        writer.Record(32, refine_cost);
        writer.Records(33, fusion_entry);
        writer.Int32s(34, polish_suit_history);
        writer.Int32(35, skin_index);
        writer.Unknown(this);
    }
}

public partial class PBCompanionCardCiZu : WireRecord
{
    public int unlock_jie;
    public readonly List<PBBasicProperty> property = [];
    public int skill_lv;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: unlock_jie = reader.Int32(); break;
                case 2: property.Add(reader.Record(new PBBasicProperty())); break;
                case 3: skill_lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, unlock_jie);
        writer.Records(2, property);
        writer.Int32(3, skill_lv);
        writer.Unknown(this);
    }
}

public partial class PBSuperSoulRefineEntry : WireRecord
{
    public int unlock_stage;
    public readonly List<PBBasicProperty> attr = [];
    public int skill_lv;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: unlock_stage = reader.Int32(); break;
                case 2: attr.Add(reader.Record(new PBBasicProperty())); break;
                case 3: skill_lv = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, unlock_stage);
        writer.Records(2, attr);
        writer.Int32(3, skill_lv);
        writer.Unknown(this);
    }
}

public partial class PBSuperSoulFusionEntry : WireRecord
{
    public bool is_refine;
    public int index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: is_refine = reader.Bool(); break;
                case 2: index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, is_refine);
        writer.Int32(2, index);
        writer.Unknown(this);
    }
}

public partial class PBMiJiObj : WireRecord
{
    public int level;
    public int break_level;
    public readonly List<PBMiJiConsume> break_consume_record = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: level = reader.Int32(); break;
                case 2: break_level = reader.Int32(); break;
                case 100: break_consume_record.Add(reader.Record(new PBMiJiConsume())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, level);
        writer.Int32(2, break_level);
        writer.Records(100, break_consume_record);
        writer.Unknown(this);
    }
}

public partial class PBMiJiConsume : WireRecord
{
    public int tpl_id;
    public int num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: tpl_id = reader.Int32(); break;
                case 2: num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, tpl_id);
        writer.Int32(2, num);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipIdentifyAttributeRequest : WireRecord
{
    public int from;
    public readonly List<PBIndetifyItem> identify_wuxun = [];
    public readonly List<PBIndetifyItem> identify_upgrow = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: from = reader.Int32(); break;
                case 2: identify_wuxun.Add(reader.Record(new PBIndetifyItem())); break;
                case 3: identify_upgrow.Add(reader.Record(new PBIndetifyItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, from);
        writer.Records(2, identify_wuxun);
        writer.Records(3, identify_upgrow);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipIdentifyAttributeResponse : WireRecord
{
    public int return_code;
    public int from;
    public PBItemDropResultList? result_wuxun;
    public PBItemDropResultList? result_upgrow;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: from = reader.Int32(); break;
                case 3: result_wuxun = reader.Record(new PBItemDropResultList()); break;
                case 4: result_upgrow = reader.Record(new PBItemDropResultList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, from);
        writer.Record(3, result_wuxun);
        writer.Record(4, result_upgrow);
        writer.Unknown(this);
    }
}

public partial class PBIndetifyItem : WireRecord
{
    public int pos;
    public int tpl_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: tpl_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, tpl_id);
        writer.Unknown(this);
    }
}

public partial class PBEquipUpGrowIdentify : WireRecord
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

public enum EPackageType
{
    EPackage_Null = 0,
    EPackage_Main = 1,
    EPackage_Repo = 2,
    EPackage_Material = 3,
    EPackage_Card = 4,
    EPackage_BangPaiTask = 5,
    EPackage_Homeland = 6,
    EPackage_HomelandCangku = 7,
    EPackage_Pet = 8,
    EPackage_PetEquip = 9,
    EPackage_CompanionGift = 10,
    EPackage_CangKu = 11,
    EPackage_Equip = 12,
    EPackage_Gem = 13,
    EPackage_Tank = 14,
    EPackage_BaoXiang = 15,
    EPackage_Chariot = 16,
    EPackage_QiBao = 17,
    EPackage_QiBaoEquip = 18,
    EPackage_Mecha = 19,
    EPackage_MechaSlot = 20,
    EPackage_MechaChip = 21,
    EPackage_MechaWingSlot = 22,
    EPackage_Word = 23,
    EPackage_MechaWingHeartSlot = 24,
    EPackage_UniverseMain = 25,
    EPackage_UniverseEquip = 26,
    EPackage_UniverseWord = 27,
    EPackage_Tarkov = 28,
    EPackage_MiJi = 29,
    EPackage_MiJiEquip = 30,
    EPackage_CompanionCardPage = 31,
    EPackage_CompanionCard = 32,
    EPackage_JhwdEquip = 33,
    EPackage_All = 99,
}

public enum EItemLoseType
{
    EItemLose_Invalid = 0,
    EItemLose_Sell = 1,
}

public enum EPackageUpdateType
{
    EPackageUpdate_Update = 0,
    EPackageUpdate_Add = 1,
    EPackageUpdate_Delete = 2,
}

public enum EXiLianType
{
    EXilian_Base = 0,
    EXilian_Purple = 1,
    EXilian_Orange = 2,
    EXilian_Red = 3,
    EXilian_Pink = 4,
}

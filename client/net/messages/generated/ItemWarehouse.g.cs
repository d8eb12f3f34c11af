// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgItemExchangeRequest : WireRecord
{
    public int id;
    public int times;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: times = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, times);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemExchangeResponse : WireRecord
{
    public int id;
    public int times;
    public int return_code;
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: times = reader.Int32(); break;
                case 3: return_code = reader.Int32(); break;
                case 4: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, times);
        writer.Int32(3, return_code);
        writer.Record(4, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemExchangeGroupRequest : WireRecord
{
    public int id;
    public EPackageType pack_type;
    public readonly List<PBtemExchangeGroupConsume> consumes = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: pack_type = (EPackageType)reader.Int32(); break;
                case 3: consumes.Add(reader.Record(new PBtemExchangeGroupConsume())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Int32(2, (int)pack_type);
        writer.Records(3, consumes);
        writer.Unknown(this);
    }
}

public partial class PBtemExchangeGroupConsume : WireRecord
{
    public int pos;
    public int num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, num);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemExchangeGroupResponse : WireRecord
{
    public int return_code;
    public int id;
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: id = reader.Int32(); break;
                case 3: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, id);
        writer.Record(3, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemScoreChangeNotify : WireRecord
{
    public long strengthPower;
    public long refinePower;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: strengthPower = reader.Int64(); break;
                case 2: refinePower = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int64(1, strengthPower);
        writer.Int64(2, refinePower);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemResolveEquipRequest : WireRecord
{
    public EPackageType pack_type = (EPackageType)1; // EPackage_Main
    public int pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type, 1);
        writer.Int32(2, pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemResolveEquipResponse : WireRecord
{
    public EPackageType pack_type = (EPackageType)1; // EPackage_Main
    public int pos;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: pos = reader.Int32(); break;
                case 3: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type, 1);
        writer.Int32(2, pos);
        writer.Int32(3, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipRefineRequest : WireRecord
{
    public int equip_slot;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipRefineResponse : WireRecord
{
    public int equip_slot;
    public int return_code;
    public PBEquipRefineData? qianghua_data;
    public bool baoji;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = reader.Int32(); break;
                case 2: return_code = reader.Int32(); break;
                case 3: qianghua_data = reader.Record(new PBEquipRefineData()); break;
                case 4: baoji = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot);
        writer.Int32(2, return_code);
        writer.Record(3, qianghua_data);
        writer.Bool(4, baoji);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipForgeRequest : WireRecord
{
    public int equip_slot;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipForgeResponse : WireRecord
{
    public int equip_slot;
    public int return_code;
    public PBEquipRefineData? qianghua_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = reader.Int32(); break;
                case 2: return_code = reader.Int32(); break;
                case 3: qianghua_data = reader.Record(new PBEquipRefineData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot);
        writer.Int32(2, return_code);
        writer.Record(3, qianghua_data);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemUnbindRequest : WireRecord
{
    public EPackageType pack_type;
    public int pos;
    public int unbind_num;
    public int item_tpl_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: pos = reader.Int32(); break;
                case 3: unbind_num = reader.Int32(); break;
                case 4: item_tpl_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type);
        writer.Int32(2, pos);
        writer.Int32(3, unbind_num);
        writer.Int32(4, item_tpl_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemUnbindResponse : WireRecord
{
    public int return_code;
    public EPackageType pack_type;
    public int pos;
    public int item_tpl_id;
    public int unbind_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: pack_type = (EPackageType)reader.Int32(); break;
                case 3: pos = reader.Int32(); break;
                case 4: item_tpl_id = reader.Int32(); break;
                case 5: unbind_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)pack_type);
        writer.Int32(3, pos);
        writer.Int32(4, item_tpl_id);
        writer.Int32(5, unbind_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemDowngradeRequest : WireRecord
{
    public EPackageType pack_type;
    public int pos;
    public int item_num;
    public int item_tpl_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: pos = reader.Int32(); break;
                case 3: item_num = reader.Int32(); break;
                case 4: item_tpl_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type);
        writer.Int32(2, pos);
        writer.Int32(3, item_num);
        writer.Int32(4, item_tpl_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemDowngradeResponse : WireRecord
{
    public int return_code;
    public EPackageType pack_type;
    public int pos;
    public int item_tpl_id;
    public int item_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: pack_type = (EPackageType)reader.Int32(); break;
                case 3: pos = reader.Int32(); break;
                case 4: item_tpl_id = reader.Int32(); break;
                case 5: item_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)pack_type);
        writer.Int32(3, pos);
        writer.Int32(4, item_tpl_id);
        writer.Int32(5, item_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemCangKuInitNotify : WireRecord
{
    public readonly List<PBItemPackage> cangku = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cangku.Add(reader.Record(new PBItemPackage())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, cangku);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemCangKuPutInRequest : WireRecord
{
    public EPackageType pack_type;
    public int pack_pos;
    public int cangku_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: pack_pos = reader.Int32(); break;
                case 3: cangku_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type);
        writer.Int32(2, pack_pos);
        writer.Int32(3, cangku_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemCangKuPutInResponse : WireRecord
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

public partial class PBMsgItemCangKuTakeOutRequest : WireRecord
{
    public int cangku_id;
    public int pack_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cangku_id = reader.Int32(); break;
                case 2: pack_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, cangku_id);
        writer.Int32(2, pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemCangKuTakeOutResponse : WireRecord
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

public partial class PBMsgItemCangKuUnlockReuest : WireRecord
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

public partial class PBMsgItemCangKuUnlockResponse : WireRecord
{
    public int return_code;
    public PBItemPackage? cangku;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: cangku = reader.Record(new PBItemPackage()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, cangku);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemCangKuExpandRequest : WireRecord
{
    public int cangku_id;
    public int expand_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cangku_id = reader.Int32(); break;
                case 2: expand_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, cangku_id);
        writer.Int32(2, expand_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemCangKuExpandResponse : WireRecord
{
    public int return_code;
    public int cangku_id;
    public int expand_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: cangku_id = reader.Int32(); break;
                case 3: expand_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, cangku_id);
        writer.Int32(3, expand_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemCangKuRenameRequest : WireRecord
{
    public int cangku_id;
    public string cangku_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: cangku_id = reader.Int32(); break;
                case 2: cangku_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, cangku_id);
        writer.String(2, cangku_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemCangKuRenameResponse : WireRecord
{
    public int return_code;
    public int cangku_id;
    public string cangku_name = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: cangku_id = reader.Int32(); break;
                case 3: cangku_name = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, cangku_id);
        writer.String(3, cangku_name);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemCangKuUpdateNotify : WireRecord
{
    public readonly List<PBItemUpdate> update_list = [];
    public int reason;
    public int reason_param;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: update_list.Add(reader.Record(new PBItemUpdate())); break;
                case 2: reason = reader.Int32(); break;
                case 3: reason_param = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, update_list);
        writer.Int32(2, reason);
        writer.Int32(3, reason_param);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemSlotReplacePowerRequest : WireRecord
{
    public EEquipSlotType slot_id = (EEquipSlotType)29; // EEquipSlot_PosCount

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = (EEquipSlotType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)slot_id, 29);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemSlotReplacePowerResponse : WireRecord
{
    public EEquipSlotType slot_id = (EEquipSlotType)29; // EEquipSlot_PosCount
    public long gaoji_lianqi_power;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: slot_id = (EEquipSlotType)reader.Int32(); break;
                case 2: gaoji_lianqi_power = reader.Int64(); break;
                case 3: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)slot_id, 29);
        writer.Int64(2, gaoji_lianqi_power);
        writer.Int32(3, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipZhulingRequest : WireRecord
{
    public int equip_slot;
    public int level;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = reader.Int32(); break;
                case 2: level = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot);
        writer.Int32(2, level);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipZhulingResponse : WireRecord
{
    public int equip_slot;
    public int level;
    public int return_code;
    public PBEquipZhulingData? zhuling;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = reader.Int32(); break;
                case 2: level = reader.Int32(); break;
                case 3: return_code = reader.Int32(); break;
                case 5: zhuling = reader.Record(new PBEquipZhulingData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot);
        writer.Int32(2, level);
        writer.Int32(3, return_code);
        writer.Record(5, zhuling);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiInlayRequest : WireRecord
{
    public int equip_slot_id;
    public int slot_id;
    public int pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: slot_id = reader.Int32(); break;
                case 3: pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Int32(2, slot_id);
        writer.Int32(3, pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiInlayResponse : WireRecord
{
    public int equip_slot_id;
    public int slot_id;
    public int pos;
    public PBButianshiData? butianshi;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: slot_id = reader.Int32(); break;
                case 3: pos = reader.Int32(); break;
                case 4: butianshi = reader.Record(new PBButianshiData()); break;
                case 10: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Int32(2, slot_id);
        writer.Int32(3, pos);
        writer.Record(4, butianshi);
        writer.Int32(10, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiTeardownRequest : WireRecord
{
    public int equip_slot_id;
    public int slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Int32(2, slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiTeardownResponse : WireRecord
{
    public int equip_slot_id;
    public int slot_id;
    public PBButianshiData? butianshi;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: slot_id = reader.Int32(); break;
                case 3: butianshi = reader.Record(new PBButianshiData()); break;
                case 10: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Int32(2, slot_id);
        writer.Record(3, butianshi);
        writer.Int32(10, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiReForgeRequest : WireRecord
{
    public readonly List<int> cost_item_pos = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(cost_item_pos); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, cost_item_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiReForgeResponse : WireRecord
{
    public readonly List<int> cost_item_pos = [];
    public PBItemInfoList? item_list;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(cost_item_pos); break;
                case 2: item_list = reader.Record(new PBItemInfoList()); break;
                case 3: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, cost_item_pos);
        writer.Record(2, item_list);
        writer.Int32(3, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiUpgradeRequest : WireRecord
{
    public readonly List<int> cost_item_pos = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(cost_item_pos); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, cost_item_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiUpgradeResponse : WireRecord
{
    public readonly List<int> cost_item_pos = [];
    public PBItemInfoList? item_list;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(cost_item_pos); break;
                case 2: item_list = reader.Record(new PBItemInfoList()); break;
                case 3: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, cost_item_pos);
        writer.Record(2, item_list);
        writer.Int32(3, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiQianghuaRequest : WireRecord
{
    public int equip_slot_id;
    public readonly List<PBEquipButianshiQianghuaList> equip_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 3: equip_list.Add(reader.Record(new PBEquipButianshiQianghuaList())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Records(3, equip_list);
        writer.Unknown(this);
    }
}

public partial class PBEquipButianshiQianghuaList : WireRecord
{
    public int item_pos;
    public int item_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_pos = reader.Int32(); break;
                case 2: item_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_pos);
        writer.Int32(2, item_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiQianghuaResponse : WireRecord
{
    public int equip_slot_id;
    public PBButianshiData? butianshi;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: butianshi = reader.Record(new PBButianshiData()); break;
                case 3: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Record(2, butianshi);
        writer.Int32(3, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiTupoRequest : WireRecord
{
    public int equip_slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiTupoResponse : WireRecord
{
    public int equip_slot_id;
    public PBButianshiData? butianshi;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: butianshi = reader.Record(new PBButianshiData()); break;
                case 3: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Record(2, butianshi);
        writer.Int32(3, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiXilianRequest : WireRecord
{
    public int equip_slot_id;
    public readonly List<int> lock_prop_slot = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 3: reader.Int32s(lock_prop_slot); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Int32s(3, lock_prop_slot);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiXilianResponse : WireRecord
{
    public int equip_slot_id;
    public PBButianshiSlotXiLianData? xilian;
    public int return_code;
    public int xilian_free;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 3: xilian = reader.Record(new PBButianshiSlotXiLianData()); break;
                case 4: return_code = reader.Int32(); break;
                case 5: xilian_free = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Record(3, xilian);
        writer.Int32(4, return_code);
        writer.Int32(5, xilian_free);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiXilianReplaceRequest : WireRecord
{
    public int equip_slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiXilianReplaceResponse : WireRecord
{
    public int equip_slot_id;
    public PBButianshiData? butianshi;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: butianshi = reader.Record(new PBButianshiData()); break;
                case 4: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Record(2, butianshi);
        writer.Int32(4, return_code);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiActiveBigSuitRequest : WireRecord
{
    public int first_name_id;
    public int count;
    public EItemColorType property_color = (EItemColorType)10; // EItemColor_Count

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: first_name_id = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                case 3: property_color = (EItemColorType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, first_name_id);
        writer.Int32(2, count);
        writer.Int32(3, (int)property_color, 10);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiActiveBigSuitResponse : WireRecord
{
    public int first_name_id;
    public int count;
    public int return_code;
    public EItemColorType property_color = (EItemColorType)10; // EItemColor_Count

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: first_name_id = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                case 3: return_code = reader.Int32(); break;
                case 4: property_color = (EItemColorType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, first_name_id);
        writer.Int32(2, count);
        writer.Int32(3, return_code);
        writer.Int32(4, (int)property_color, 10);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiJiandingRequest : WireRecord
{
    public int item_id;
    public int count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, count);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiJiandingResponse : WireRecord
{
    public int item_id;
    public int count;
    public int return_code;
    public PBItemInfoList? item_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_id = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                case 3: return_code = reader.Int32(); break;
                case 4: item_list = reader.Record(new PBItemInfoList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_id);
        writer.Int32(2, count);
        writer.Int32(3, return_code);
        writer.Record(4, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiXilianFreeTimeNotify : WireRecord
{
    public int butianshi_xilian_free;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: butianshi_xilian_free = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, butianshi_xilian_free);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiBigSuigUpdateNotify : WireRecord
{
    public PBButianshiBigSuit? butianshi_big_suit;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: butianshi_big_suit = reader.Record(new PBButianshiBigSuit()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, butianshi_big_suit);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemEventBoxShowNotify : WireRecord
{
    public int item_tpl_id;
    public int use_num;
    public PBItemInfoList? item_list;
    public int from;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_tpl_id = reader.Int32(); break;
                case 2: use_num = reader.Int32(); break;
                case 3: item_list = reader.Record(new PBItemInfoList()); break;
                case 4: from = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_tpl_id);
        writer.Int32(2, use_num);
        writer.Record(3, item_list);
        writer.Int32(4, from);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiXilianReplacePowerRequest : WireRecord
{
    public int equip_slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipButianshiXilianReplacePowerResponse : WireRecord
{
    public int equip_slot_id;
    public long power;
    public int return_code;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: power = reader.Int64(); break;
                case 3: return_code = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Int64(2, power);
        writer.Int32(3, return_code);
        writer.Unknown(this);
    }
}

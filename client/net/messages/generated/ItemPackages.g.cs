// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgItemSellSysRequest : WireRecord
{
    public EPackageType pack_type;
    public readonly List<PBItemSellSys> sell_pos_list = [];
    public bool is_auto;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: sell_pos_list.Add(reader.Record(new PBItemSellSys())); break;
                case 3: is_auto = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type);
        writer.Records(2, sell_pos_list);
        writer.Bool(3, is_auto);
        writer.Unknown(this);
    }
}

public partial class PBItemSellSys : WireRecord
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

public partial class PBMsgItemSellSysResonse : WireRecord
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

public partial class PBMsgItemUseRequest : WireRecord
{
    public EPackageType pack_type;
    public int pos;
    public int use_num;
    public int item_tpl_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: pos = reader.Int32(); break;
                case 3: use_num = reader.Int32(); break;
                case 4: item_tpl_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type);
        writer.Int32(2, pos);
        writer.Int32(3, use_num);
        writer.Int32(4, item_tpl_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemUseRespone : WireRecord
{
    public int return_code;
    public EPackageType pack_type;
    public int pos;
    public int item_tpl_id;
    public int use_num;
    public PBItemInfoList? item_list;
    public int cd;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: pack_type = (EPackageType)reader.Int32(); break;
                case 3: pos = reader.Int32(); break;
                case 4: item_tpl_id = reader.Int32(); break;
                case 5: use_num = reader.Int32(); break;
                case 6: item_list = reader.Record(new PBItemInfoList()); break;
                case 7: cd = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)pack_type);
        writer.Int32(3, pos);
        writer.Int32(4, item_tpl_id);
        writer.Int32(5, use_num);
        writer.Record(6, item_list);
        writer.Int32(7, cd);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemHandInRequest : WireRecord
{
    public int item_pos;
    public int item_count;
    public int pack_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_pos = reader.Int32(); break;
                case 2: item_count = reader.Int32(); break;
                case 3: pack_type = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, item_pos);
        writer.Int32(2, item_count);
        writer.Int32(3, pack_type);
        writer.Unknown(this);
    }
}

public partial class PBMsgItemHandInResponse : WireRecord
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

public partial class PBMsgPackageExpandRequest : WireRecord
{
    public int expand_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: expand_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, expand_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgPackageExpandResponse : WireRecord
{
    public int return_code;
    public int expand_num;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: expand_num = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, expand_num);
        writer.Unknown(this);
    }
}

public partial class PBMsgUseOptionalGiftRequest : WireRecord
{
    public EPackageType pack_type;
    public int pos;
    public int use_num;
    public int item_tpl_id;
    public readonly List<int> drop_pos = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pack_type = (EPackageType)reader.Int32(); break;
                case 2: pos = reader.Int32(); break;
                case 3: use_num = reader.Int32(); break;
                case 4: item_tpl_id = reader.Int32(); break;
                case 5: reader.Int32s(drop_pos); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)pack_type);
        writer.Int32(2, pos);
        writer.Int32(3, use_num);
        writer.Int32(4, item_tpl_id);
        writer.Int32s(5, drop_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgUseOptionalGiftRespone : WireRecord
{
    public int return_code;
    public EPackageType pack_type;
    public int pos;
    public int item_tpl_id;
    public int use_num;
    public readonly List<int> drop_pos = [];
    public PBItemInfoList? item_list;
    public int cd;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: pack_type = (EPackageType)reader.Int32(); break;
                case 3: pos = reader.Int32(); break;
                case 4: item_tpl_id = reader.Int32(); break;
                case 5: use_num = reader.Int32(); break;
                case 6: reader.Int32s(drop_pos); break;
                case 7: item_list = reader.Record(new PBItemInfoList()); break;
                case 8: cd = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)pack_type);
        writer.Int32(3, pos);
        writer.Int32(4, item_tpl_id);
        writer.Int32(5, use_num);
        writer.Int32s(6, drop_pos);
        writer.Record(7, item_list);
        writer.Int32(8, cd);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipTakeOffRequest : WireRecord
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

public partial class PBMsgEquipTakeOffResponse : WireRecord
{
    public int return_code;
    public EEquipSlotType slot_id = (EEquipSlotType)29; // EEquipSlot_PosCount

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: slot_id = (EEquipSlotType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)slot_id, 29);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipPutOnRequest : WireRecord
{
    public int pos;
    public EEquipSlotType slot_id = (EEquipSlotType)29; // EEquipSlot_PosCount

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: slot_id = (EEquipSlotType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, (int)slot_id, 29);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipPutOnResponse : WireRecord
{
    public int return_code;
    public int pos;
    public PBEquipSlot? equip_slot;
    public EEquipSlotType slot_id = (EEquipSlotType)29; // EEquipSlot_PosCount
    public bool powerful;
    public PBEquipSlot? old_equip_slot;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: pos = reader.Int32(); break;
                case 3: equip_slot = reader.Record(new PBEquipSlot()); break;
                case 4: slot_id = (EEquipSlotType)reader.Int32(); break;
                case 5: powerful = reader.Bool(); break;
                case 6: old_equip_slot = reader.Record(new PBEquipSlot()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, pos);
        writer.Record(3, equip_slot);
        writer.Int32(4, (int)slot_id, 29);
        writer.Bool(5, powerful);
        writer.Record(6, old_equip_slot);
        writer.Unknown(this);
    }
}

public partial class PBZhanhunEquipProperty : WireRecord
{
    public EPropertyType property_type = (EPropertyType)999999; // EProperty_Max
    public long property_value;
    public EItemColorType property_color = (EItemColorType)10; // EItemColor_Count

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: property_type = (EPropertyType)reader.Int32(); break;
                case 2: property_value = reader.Int64(); break;
                case 3: property_color = (EItemColorType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)property_type, 999999);
        writer.Int64(2, property_value);
        writer.Int32(3, (int)property_color, 10);
        writer.Unknown(this);
    }
}

public partial class PBMsgXilianOpenSlotRequest : WireRecord
{
    public int equip_slot;
    public int prop_slot;
    public bool advanced_xilian;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = reader.Int32(); break;
                case 2: prop_slot = reader.Int32(); break;
                case 3: advanced_xilian = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot);
        writer.Int32(2, prop_slot);
        writer.Bool(3, advanced_xilian);
        writer.Unknown(this);
    }
}

public partial class PBMsgXilianOpenSlotResponse : WireRecord
{
    public int return_code;
    public int equip_slot;
    public int prop_slot;
    public PBSlotXiLianData? xilian_data;
    public bool advanced_xilian;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: equip_slot = reader.Int32(); break;
                case 3: prop_slot = reader.Int32(); break;
                case 4: xilian_data = reader.Record(new PBSlotXiLianData()); break;
                case 5: advanced_xilian = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, equip_slot);
        writer.Int32(3, prop_slot);
        writer.Record(4, xilian_data);
        writer.Bool(5, advanced_xilian);
        writer.Unknown(this);
    }
}

public partial class PBMsgXiLianRequest : WireRecord
{
    public int equip_slot;
    public readonly List<int> lock_prop_slot = [];
    public int use_type;
    public bool advanced_xilian;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = reader.Int32(); break;
                case 2: reader.Int32s(lock_prop_slot); break;
                case 3: use_type = reader.Int32(); break;
                case 4: advanced_xilian = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot);
        writer.Int32s(2, lock_prop_slot);
        writer.Int32(3, use_type);
        writer.Bool(4, advanced_xilian);
        writer.Unknown(this);
    }
}

public partial class PBMsgXiLianResponse : WireRecord
{
    public int return_code;
    public int equip_slot;
    public PBSlotXiLianData? xilian_data;
    public int xilian_free;
    public int xilian_advanced_free;
    public bool advanced_xilian;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: equip_slot = reader.Int32(); break;
                case 3: xilian_data = reader.Record(new PBSlotXiLianData()); break;
                case 4: xilian_free = reader.Int32(); break;
                case 5: xilian_advanced_free = reader.Int32(); break;
                case 6: advanced_xilian = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, equip_slot);
        writer.Record(3, xilian_data);
        writer.Int32(4, xilian_free);
        writer.Int32(5, xilian_advanced_free);
        writer.Bool(6, advanced_xilian);
        writer.Unknown(this);
    }
}

public partial class PBMsgAdvancedXiLianOpenNotify : WireRecord
{
    public int equip_slot;
    public PBSlotXiLianData? xilian_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = reader.Int32(); break;
                case 2: xilian_data = reader.Record(new PBSlotXiLianData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot);
        writer.Record(2, xilian_data);
        writer.Unknown(this);
    }
}

public partial class PBMsgXiLianReplaceRequest : WireRecord
{
    public int equip_slot;
    public bool advanced_xilian;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot = reader.Int32(); break;
                case 2: advanced_xilian = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot);
        writer.Bool(2, advanced_xilian);
        writer.Unknown(this);
    }
}

public partial class PBMsgXiLianReplaceResponse : WireRecord
{
    public int return_code;
    public int equip_slot;
    public PBSlotXiLianData? xilian_data;
    public bool advanced_xilian;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: equip_slot = reader.Int32(); break;
                case 3: xilian_data = reader.Record(new PBSlotXiLianData()); break;
                case 4: advanced_xilian = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, equip_slot);
        writer.Record(3, xilian_data);
        writer.Bool(4, advanced_xilian);
        writer.Unknown(this);
    }
}

public partial class PBMsgXiLianFreeTimeNotify : WireRecord
{
    public int free_time;
    public int advanced_free_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: free_time = reader.Int32(); break;
                case 2: advanced_free_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, free_time);
        writer.Int32(2, advanced_free_time);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipExchangeRequest : WireRecord
{
    public readonly List<int> pack_pos = [];
    public int star;
    public int jie;
    public EItemColorType color = (EItemColorType)10; // EItemColor_Count
    public EEquipType target_type = (EEquipType)29; // EEquip_PosCount
    public int special_id;
    public bool replace_consume;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Int32s(pack_pos); break;
                case 2: star = reader.Int32(); break;
                case 3: jie = reader.Int32(); break;
                case 4: color = (EItemColorType)reader.Int32(); break;
                case 5: target_type = (EEquipType)reader.Int32(); break;
                case 6: special_id = reader.Int32(); break;
                case 7: replace_consume = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32s(1, pack_pos);
        writer.Int32(2, star);
        writer.Int32(3, jie);
        writer.Int32(4, (int)color, 10);
        writer.Int32(5, (int)target_type, 29);
        writer.Int32(6, special_id);
        writer.Bool(7, replace_consume);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipExchangeResponse : WireRecord
{
    public int return_code;
    public int target_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: target_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, target_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipUpgradeRequest : WireRecord
{
    public int equip_pos;
    public readonly List<int> pack_pos = [];
    public int star;
    public int jie;
    public EItemColorType color = (EItemColorType)10; // EItemColor_Count
    public int special_id;
    public bool replace_consume;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_pos = reader.Int32(); break;
                case 2: reader.Int32s(pack_pos); break;
                case 3: star = reader.Int32(); break;
                case 4: jie = reader.Int32(); break;
                case 5: color = (EItemColorType)reader.Int32(); break;
                case 6: special_id = reader.Int32(); break;
                case 7: replace_consume = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_pos);
        writer.Int32s(2, pack_pos);
        writer.Int32(3, star);
        writer.Int32(4, jie);
        writer.Int32(5, (int)color, 10);
        writer.Int32(6, special_id);
        writer.Bool(7, replace_consume);
        writer.Unknown(this);
    }
}

public partial class PBMsgEquipUpgradeResponse : WireRecord
{
    public int return_code;
    public int equip_pack_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: equip_pack_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, equip_pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhenYanUpgradeRequest : WireRecord
{
    public int equip_slot_id;
    public int zhenyan_slot_id;
    public readonly List<int> pack_pos = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: zhenyan_slot_id = reader.Int32(); break;
                case 3: reader.Int32s(pack_pos); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Int32(2, zhenyan_slot_id);
        writer.Int32s(3, pack_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhenYanUpgradeResponse : WireRecord
{
    public int return_code;
    public int equip_slot_id;
    public int zhenyan_slot_id;
    public PBItemGrid? zhenyan_slot;
    public PBZhenYanData? zhenyan_data;
    public PBZhenYanSuitProp? zhenyan_suit;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: equip_slot_id = reader.Int32(); break;
                case 3: zhenyan_slot_id = reader.Int32(); break;
                case 4: zhenyan_slot = reader.Record(new PBItemGrid()); break;
                case 5: zhenyan_data = reader.Record(new PBZhenYanData()); break;
                case 6: zhenyan_suit = reader.Record(new PBZhenYanSuitProp()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, equip_slot_id);
        writer.Int32(3, zhenyan_slot_id);
        writer.Record(4, zhenyan_slot);
        writer.Record(5, zhenyan_data);
        writer.Record(6, zhenyan_suit);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhenYanTakeOffRequest : WireRecord
{
    public int equip_slot_id;
    public int zhenyan_slot_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: zhenyan_slot_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Int32(2, zhenyan_slot_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhenYanTakeOffResponse : WireRecord
{
    public int return_code;
    public int equip_slot_id;
    public int zhenyan_slot_id;
    public PBZhenYanData? zhenyan_data;
    public PBZhenYanSuitProp? zhenyan_suit;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: equip_slot_id = reader.Int32(); break;
                case 3: zhenyan_slot_id = reader.Int32(); break;
                case 4: zhenyan_data = reader.Record(new PBZhenYanData()); break;
                case 5: zhenyan_suit = reader.Record(new PBZhenYanSuitProp()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, equip_slot_id);
        writer.Int32(3, zhenyan_slot_id);
        writer.Record(4, zhenyan_data);
        writer.Record(5, zhenyan_suit);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhenYanInlayRequest : WireRecord
{
    public int equip_slot_id;
    public int zhenyan_slot_id;
    public int zhenyan_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: equip_slot_id = reader.Int32(); break;
                case 2: zhenyan_slot_id = reader.Int32(); break;
                case 3: zhenyan_pos = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, equip_slot_id);
        writer.Int32(2, zhenyan_slot_id);
        writer.Int32(3, zhenyan_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgZhenYanInlayResponse : WireRecord
{
    public int return_code;
    public int equip_slot_id;
    public int zhenyan_slot_id;
    public PBZhenYanData? zhenyan_data;
    public PBZhenYanSuitProp? zhenyan_suit;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: equip_slot_id = reader.Int32(); break;
                case 3: zhenyan_slot_id = reader.Int32(); break;
                case 4: zhenyan_data = reader.Record(new PBZhenYanData()); break;
                case 5: zhenyan_suit = reader.Record(new PBZhenYanSuitProp()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, equip_slot_id);
        writer.Int32(3, zhenyan_slot_id);
        writer.Record(4, zhenyan_data);
        writer.Record(5, zhenyan_suit);
        writer.Unknown(this);
    }
}

public partial class PBMsgCombineZhenYanRequest : WireRecord
{
    public int zhenyan_id;
    public readonly List<int> cost_zhenyan_pos = [];
    public int count = 1;
    public readonly List<int> zhenyan_pos = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: zhenyan_id = reader.Int32(); break;
                case 2: reader.Int32s(cost_zhenyan_pos); break;
                case 3: count = reader.Int32(); break;
                case 4: reader.Int32s(zhenyan_pos); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, zhenyan_id);
        writer.Int32s(2, cost_zhenyan_pos);
        writer.Int32(3, count, 1);
        writer.Int32s(4, zhenyan_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgCombineZhenYanResponse : WireRecord
{
    public int return_code;
    public int zhenyan_id;
    public int count;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: zhenyan_id = reader.Int32(); break;
                case 3: count = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, zhenyan_id);
        writer.Int32(3, count);
        writer.Unknown(this);
    }
}

public partial class PBMsgBoxPreviewRequest : WireRecord
{
    public int sheet_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sheet_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sheet_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgBoxPreviewResponse : WireRecord
{
    public int sheet_id;
    public int return_code;
    public PBMsgBoxPreview? preview;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sheet_id = reader.Int32(); break;
                case 2: return_code = reader.Int32(); break;
                case 3: preview = reader.Record(new PBMsgBoxPreview()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sheet_id);
        writer.Int32(2, return_code);
        writer.Record(3, preview);
        writer.Unknown(this);
    }
}

public partial class PBMsgBoxPreview : WireRecord
{
    public readonly List<PBMsgBoxPreviewInfo> one = [];
    public PBItemInfoList? @fixed;
    public PBMsgBoxPreviewInfo? random;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: one.Add(reader.Record(new PBMsgBoxPreviewInfo())); break;
                case 2: @fixed = reader.Record(new PBItemInfoList()); break;
                case 3: random = reader.Record(new PBMsgBoxPreviewInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, one);
        writer.Record(2, @fixed);
        writer.Record(3, random);
        writer.Unknown(this);
    }
}

public partial class PBMsgBoxPreviewInfo : WireRecord
{
    public readonly List<PBMsgBoxPreviewInfoItem> item_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_list.Add(reader.Record(new PBMsgBoxPreviewInfoItem())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, item_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgBoxPreviewInfoItem : WireRecord
{
    public PBItemInfo? item_info;
    public int rate;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: item_info = reader.Record(new PBItemInfo()); break;
                case 2: rate = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, item_info);
        writer.Int32(2, rate);
        writer.Unknown(this);
    }
}

public partial class PBMsgBoxOpenRequest : WireRecord
{
    public int pos;
    public int count = 1;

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
        writer.Int32(2, count, 1);
        writer.Unknown(this);
    }
}

public partial class PBMsgBoxOpenResponse : WireRecord
{
    public int pos;
    public int count = 1;
    public int return_code;
    public PBItemInfoList? item_list;
    public PBItemDropResultList? result_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                case 3: return_code = reader.Int32(); break;
                case 4: item_list = reader.Record(new PBItemInfoList()); break;
                case 5: result_list = reader.Record(new PBItemDropResultList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, count, 1);
        writer.Int32(3, return_code);
        writer.Record(4, item_list);
        writer.Record(5, result_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgFixedBoxOpenRequest : WireRecord
{
    public int pos;
    public int count = 1;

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
        writer.Int32(2, count, 1);
        writer.Unknown(this);
    }
}

public partial class PBMsgFixedBoxOpenResponse : WireRecord
{
    public int pos;
    public int count = 1;
    public int return_code;
    public PBItemInfoList? item_list;
    public int item_id;
    public PBItemDropResultList? result_list;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                case 3: return_code = reader.Int32(); break;
                case 4: item_list = reader.Record(new PBItemInfoList()); break;
                case 5: item_id = reader.Int32(); break;
                case 6: result_list = reader.Record(new PBItemDropResultList()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, count, 1);
        writer.Int32(3, return_code);
        writer.Record(4, item_list);
        writer.Int32(5, item_id);
        writer.Record(6, result_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgBoxOptionRequest : WireRecord
{
    public int pos;
    public int count = 1;
    public int index;
    public readonly List<PBBoxOptionInfo> info = [];
    public EPackageType pack_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                case 3: index = reader.Int32(); break;
                case 4: info.Add(reader.Record(new PBBoxOptionInfo())); break;
                case 5: pack_type = (EPackageType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, count, 1);
        writer.Int32(3, index);
        writer.Records(4, info);
        writer.Int32(5, (int)pack_type);
        writer.Unknown(this);
    }
}

public partial class PBMsgBoxOptionResponse : WireRecord
{
    public int pos;
    public int count = 1;
    public int return_code;
    public int index;
    public PBItemInfoList? item_list;
    public readonly List<PBBoxOptionInfo> info = [];
    public EPackageType pack_type;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: pos = reader.Int32(); break;
                case 2: count = reader.Int32(); break;
                case 3: return_code = reader.Int32(); break;
                case 4: index = reader.Int32(); break;
                case 5: item_list = reader.Record(new PBItemInfoList()); break;
                case 6: info.Add(reader.Record(new PBBoxOptionInfo())); break;
                case 7: pack_type = (EPackageType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, pos);
        writer.Int32(2, count, 1);
        writer.Int32(3, return_code);
        writer.Int32(4, index);
        writer.Record(5, item_list);
        writer.Records(6, info);
        writer.Int32(7, (int)pack_type);
        writer.Unknown(this);
    }
}

public partial class PBBoxOptionInfo : WireRecord
{
    public int count = 1;
    public int index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: count = reader.Int32(); break;
                case 2: index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, count, 1);
        writer.Int32(2, index);
        writer.Unknown(this);
    }
}

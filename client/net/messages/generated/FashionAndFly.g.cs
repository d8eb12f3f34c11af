// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBModuleFashionBegin : WireRecord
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

public partial class PBFashionBrief : WireRecord
{
    public bool is_open;
    public readonly List<PBDressFashion> dress_fashions = [];
    public readonly List<PBDressFashion> use_prop_fashions = [];
    public readonly List<PBMsgFashionStarList> fashion_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: is_open = reader.Bool(); break;
                case 2: dress_fashions.Add(reader.Record(new PBDressFashion())); break;
                case 3: use_prop_fashions.Add(reader.Record(new PBDressFashion())); break;
                case 5: fashion_list.Add(reader.Record(new PBMsgFashionStarList())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, is_open);
        writer.Records(2, dress_fashions);
        writer.Records(3, use_prop_fashions);
        writer.Records(5, fashion_list);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionStarList : WireRecord
{
    public int id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Unknown(this);
    }
}

public partial class PBFashionShowData : WireRecord
{
    public int id;
    public readonly List<PBFashionColor> color = [];
    public int star;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 6: color.Add(reader.Record(new PBFashionColor())); break;
                case 7: star = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Records(6, color);
        writer.Int32(7, star);
        writer.Unknown(this);
    }
}

public partial class PBRoleFashionShow : WireRecord
{
    public readonly List<PBFashionShowData> show_data = [];
    public readonly List<PBFigureData> figure_data = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: show_data.Add(reader.Record(new PBFashionShowData())); break;
                case 2: figure_data.Add(reader.Record(new PBFigureData())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, show_data);
        writer.Records(2, figure_data);
        writer.Unknown(this);
    }
}

public partial class PBDressFashion : WireRecord
{
    public EFashionPosType fashion_pos;
    public int fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_pos = (EFashionPosType)reader.Int32(); break;
                case 2: fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)fashion_pos);
        writer.Int32(2, fashion_id);
        writer.Unknown(this);
    }
}

public partial class PBFashionBase : WireRecord
{
    public readonly List<PBDressFashion> dress_fashions = [];
    public bool is_open;
    public long power;
    public readonly List<PBDressFashion> use_prop_fashions = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: dress_fashions.Add(reader.Record(new PBDressFashion())); break;
                case 2: is_open = reader.Bool(); break;
                case 3: power = reader.Int64(); break;
                case 4: use_prop_fashions.Add(reader.Record(new PBDressFashion())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, dress_fashions);
        writer.Bool(2, is_open);
        writer.Int64(3, power);
        writer.Records(4, use_prop_fashions);
        writer.Unknown(this);
    }
}

public partial class PBFashionInfo : WireRecord
{
    public int sheet_id;
    public int expire_time;
    public bool expire;
    public readonly List<PBFashionColor> color = [];
    public int star;
    public int stage;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sheet_id = reader.Int32(); break;
                case 2: expire_time = reader.Int32(); break;
                case 3: expire = reader.Bool(); break;
                case 4: color.Add(reader.Record(new PBFashionColor())); break;
                case 5: star = reader.Int32(); break;
                case 6: stage = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sheet_id);
        writer.Int32(2, expire_time);
        writer.Bool(3, expire);
        writer.Records(4, color);
        writer.Int32(5, star);
        writer.Int32(6, stage);
        writer.Unknown(this);
    }
}

public partial class PBFashionColor : WireRecord
{
    public float r = -1f;
    public float g = -1f;
    public float b = -1f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: r = reader.Float(); break;
                case 2: g = reader.Float(); break;
                case 3: b = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, r, -1f);
        writer.Float(2, g, -1f);
        writer.Float(3, b, -1f);
        writer.Unknown(this);
    }
}

public partial class PBFashionData : WireRecord
{
    public PBFashionBase? fashion_base;
    public readonly List<PBFashionInfo> fashions = [];
    public readonly List<PBDressFashion> fashion_default = [];
    public int charm_level;
    public long charm_point;
    public long max_charm_point;
    public readonly List<PBFigureData> figure_data = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_base = reader.Record(new PBFashionBase()); break;
                case 2: fashions.Add(reader.Record(new PBFashionInfo())); break;
                case 3: fashion_default.Add(reader.Record(new PBDressFashion())); break;
                case 4: charm_level = reader.Int32(); break;
                case 5: charm_point = reader.Int64(); break;
                case 6: max_charm_point = reader.Int64(); break;
                case 7: figure_data.Add(reader.Record(new PBFigureData())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, fashion_base);
        writer.Records(2, fashions);
        writer.Records(3, fashion_default);
        writer.Int32(4, charm_level);
        writer.Int64(5, charm_point);
        writer.Int64(6, max_charm_point);
        writer.Records(7, figure_data);
        writer.Unknown(this);
    }
}

public partial class PBFigureData : WireRecord
{
    public int part_index;
    public float part_scale;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: part_index = reader.Int32(); break;
                case 2: part_scale = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, part_index);
        writer.Float(2, part_scale);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionInitNotify : WireRecord
{
    public PBFashionData? data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: data = reader.Record(new PBFashionData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, data);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionBaseNotify : WireRecord
{
    public PBFashionBase? fashion_base;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_base = reader.Record(new PBFashionBase()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, fashion_base);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionSwitchNotify : WireRecord
{
    public int entity_id;
    public PBRoleFashionShow? fashion_show;
    public bool refresh_figure;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: fashion_show = reader.Record(new PBRoleFashionShow()); break;
                case 3: refresh_figure = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Record(2, fashion_show);
        writer.Bool(3, refresh_figure);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionOpenNotify : WireRecord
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

public partial class PBMsgFashionDressRequest : WireRecord
{
    public int fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fashion_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionDressResponse : WireRecord
{
    public int return_code;
    public int fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, fashion_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionUnDressRequest : WireRecord
{
    public EFashionPosType fashion_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_pos = (EFashionPosType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)fashion_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionUnDressResponse : WireRecord
{
    public int return_code;
    public EFashionPosType fashion_pos;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: fashion_pos = (EFashionPosType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)fashion_pos);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionUnlockRequest : WireRecord
{
    public int fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fashion_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionUnlockResponse : WireRecord
{
    public int return_code;
    public int fashion_id;
    public PBFashionInfo? fashion;
    public int item_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: fashion_id = reader.Int32(); break;
                case 3: fashion = reader.Record(new PBFashionInfo()); break;
                case 4: item_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, fashion_id);
        writer.Record(3, fashion);
        writer.Int32(4, item_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionStarRequest : WireRecord
{
    public int fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fashion_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionStarResponse : WireRecord
{
    public int return_code;
    public PBFashionInfo? fashion;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: fashion = reader.Record(new PBFashionInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, fashion);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionExpireNotify : WireRecord
{
    public int fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fashion_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionUpdateNotify : WireRecord
{
    public PBFashionInfo? fashion;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion = reader.Record(new PBFashionInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, fashion);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionUnlockNotify : WireRecord
{
    public PBFashionInfo? fashion;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion = reader.Record(new PBFashionInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, fashion);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionDyeRequest : WireRecord
{
    public int fashion_id;
    public readonly List<PBFashionColor> color = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_id = reader.Int32(); break;
                case 2: color.Add(reader.Record(new PBFashionColor())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fashion_id);
        writer.Records(2, color);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionDyeResponse : WireRecord
{
    public int return_code;
    public int fashion_id;
    public readonly List<PBFashionColor> color = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: fashion_id = reader.Int32(); break;
                case 3: color.Add(reader.Record(new PBFashionColor())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, fashion_id);
        writer.Records(3, color);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionLevelExpNotify : WireRecord
{
    public int charm_level;
    public long charm_point;
    public long max_charm_point;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: charm_level = reader.Int32(); break;
                case 2: charm_point = reader.Int64(); break;
                case 3: max_charm_point = reader.Int64(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, charm_level);
        writer.Int64(2, charm_point);
        writer.Int64(3, max_charm_point);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionUsePropRequest : WireRecord
{
    public int fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fashion_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionUsePropResponse : WireRecord
{
    public int return_code;
    public int fashion_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: fashion_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, fashion_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionDyeResetRequest : WireRecord
{
    public int fashion_id;
    public int part_index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_id = reader.Int32(); break;
                case 2: part_index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, fashion_id);
        writer.Int32(2, part_index);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionDyeResetResponse : WireRecord
{
    public int return_code;
    public int fashion_id;
    public readonly List<PBFashionColor> color = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: fashion_id = reader.Int32(); break;
                case 3: color.Add(reader.Record(new PBFashionColor())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, fashion_id);
        writer.Records(3, color);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionChangeFaceRequest : WireRecord
{
    public PBRoleFashionShow? fashion_view;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fashion_view = reader.Record(new PBRoleFashionShow()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, fashion_view);
        writer.Unknown(this);
    }
}

public partial class PBMsgFashionChangeFaceResponse : WireRecord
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

public partial class PBMsgFlyChangeStateRequest : WireRecord
{
    public EFlyStateType fly_state;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fly_state = (EFlyStateType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)fly_state);
        writer.Unknown(this);
    }
}

public partial class PBMsgFlyChangeStateResponse : WireRecord
{
    public int return_code;
    public EFlyStateType fly_state;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: fly_state = (EFlyStateType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, (int)fly_state);
        writer.Unknown(this);
    }
}

public partial class PBMsgFlyChangeStateNotify : WireRecord
{
    public int entity_id;
    public EFlyStateType fly_state;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: fly_state = (EFlyStateType)reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Int32(2, (int)fly_state);
        writer.Unknown(this);
    }
}

public partial class PBMsgFlyInitNotify : WireRecord
{
    public PBFlyData? fly_data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: fly_data = reader.Record(new PBFlyData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, fly_data);
        writer.Unknown(this);
    }
}

public partial class PBFlyData : WireRecord
{
    public bool is_open;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: is_open = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, is_open);
        writer.Unknown(this);
    }
}

public partial class PBMsgFlyOpenNotify : WireRecord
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

public enum FASHION_MOD_MSGID
{
    MSGID_MODULE_FASHION_BEGIN = 2097152,
    MSGID_FASHION_INIT_NOTIFY = 2097168,
    MSGID_FASHION_FASHION_BASE_NOTIFY = 2097184,
    MSGID_FASHION_DRESS_REQUEST = 2097201,
    MSGID_FASHION_DRESS_RESPONSE = 2097202,
    MSGID_FASHION_UNDRESS_REQUEST = 2097217,
    MSGID_FASHION_UNDRESS_RESPONSE = 2097218,
    MSGID_FASHION_SWITCH_NOTIFY = 2097232,
    MSGID_FASHION_FASHION_OPEN_NOTIFY = 2097248,
    MSGID_FASHION_UNLOCK_REQUEST = 2097265,
    MSGID_FASHION_UNLOCK_RESPONSE = 2097266,
    MSGID_FASHION_STAR_REQUEST = 2097281,
    MSGID_FASHION_STAR_RESPONSE = 2097282,
    MSGID_FASHION_EXPIRE_NOTIFY = 2097312,
    MSGID_FASHION_UPDATE_NOTIFY = 2097328,
    MSGID_FASHION_UNLOCK_NOTIFY = 2097344,
    MSGID_FASHION_DYE_REQUEST = 2097361,
    MSGID_FASHION_DYE_RESPONSE = 2097362,
    MSGID_FASHION_LEVEL_EXP_NOTIFY = 2097376,
    MSGID_FASHION_USE_PROP_REQUEST = 2097393,
    MSGID_FASHION_USE_PROP_RESPONSE = 2097394,
    MSGID_FASHION_DYE_RESET_REQUEST = 2097409,
    MSGID_FASHION_DYE_RESET_RESPONSE = 2097410,
    MSGID_FASHION_CHANGE_FACE_REQUEST = 2097425,
    MSGID_FASHION_CHANGE_FACE_RESPONSE = 2097426,
}

public enum FLY_MOD_MSGID
{
    MSGID_FLY_CHANGE_STATE_REQUEST = 983041,
    MSGID_FLY_CHANGE_STATE_RESPONSE = 983042,
    MSGID_FLY_CHANGE_STATE_NOTIFY = 983056,
    MSGID_FLY_INIT_NOTIFY = 983072,
    MSGID_FLY_OPEN_NOTIFY = 983088,
}

public enum EFashionPosType
{
    EFashionPos_Weapon = 0,
    EFashionPos_Dress = 1,
    EFashionPos_Hair = 2,
    EFashionPos_Head = 3,
    EFashionPos_Brow = 4,
    EFashionPos_Eye = 5,
    EFashionPos_Mouth = 6,
    EFashionPos_Nose = 7,
    EFashionPos_Pupil = 8,
    EFashionPos_MechaShoulder = 9,
    EFashionPos_MechaHeart = 10,
    EFashionPos_MechaLeg = 11,
    EFashionPos_Max = 12,
}

public enum EFlyStateType
{
    EFlyState_Normal = 0,
    EFlyState_Fly = 1,
    EFlyState_Skill = 2,
    EFlyState_Drop = 3,
    EFlyState_Gliding = 4,
}

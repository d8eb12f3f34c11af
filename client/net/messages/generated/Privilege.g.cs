// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBPrivilegeSetting : WireRecord
{
    public string key = "";
    public string string_value = "";
    public int int_value;
    public float float_value;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: key = reader.String(); break;
                case 10: string_value = reader.String(); break;
                case 11: int_value = reader.Int32(); break;
                case 12: float_value = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, key);
        writer.String(10, string_value);
        writer.Int32(11, int_value);
        writer.Float(12, float_value);
        writer.Unknown(this);
    }
}

public partial class PBSubPrivilege : WireRecord
{
    public int sub_id;
    public int end_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sub_id = reader.Int32(); break;
                case 2: end_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, sub_id);
        writer.Int32(2, end_time);
        writer.Unknown(this);
    }
}

public partial class PBPrivilege : WireRecord
{
    public EPrivilegeType privilege_type;
    public int start_time;
    public int end_time;
    public readonly List<PBSubPrivilege> active_sub = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: privilege_type = (EPrivilegeType)reader.Int32(); break;
                case 2: start_time = reader.Int32(); break;
                case 3: end_time = reader.Int32(); break;
                case 10: active_sub.Add(reader.Record(new PBSubPrivilege())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, (int)privilege_type);
        writer.Int32(2, start_time);
        writer.Int32(3, end_time);
        writer.Records(10, active_sub);
        writer.Unknown(this);
    }
}

public partial class PBMsgPrivilegeInfoNotify : WireRecord
{
    public readonly List<PBPrivilege> info = [];
    public readonly List<PBPrivilegeSetting> setting = [];
    public bool enter_game;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: info.Add(reader.Record(new PBPrivilege())); break;
                case 2: setting.Add(reader.Record(new PBPrivilegeSetting())); break;
                case 3: enter_game = reader.Bool(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, info);
        writer.Records(2, setting);
        writer.Bool(3, enter_game);
        writer.Unknown(this);
    }
}

public partial class PBMsgPrivilegeChangeNotify : WireRecord
{
    public PBPrivilege? info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: info = reader.Record(new PBPrivilege()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, info);
        writer.Unknown(this);
    }
}

public partial class PBMsgPrivilegeSettingRequest : WireRecord
{
    public PBPrivilegeSetting? setting;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: setting = reader.Record(new PBPrivilegeSetting()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, setting);
        writer.Unknown(this);
    }
}

public partial class PBMsgPrivilegeSettingResponse : WireRecord
{
    public int return_code;
    public PBPrivilegeSetting? setting;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: setting = reader.Record(new PBPrivilegeSetting()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Record(2, setting);
        writer.Unknown(this);
    }
}

public partial class PBMsgPrivilegeSceneChangeNotify : WireRecord
{
    public int entity_id;
    public readonly List<PBPrivilege> info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: entity_id = reader.Int32(); break;
                case 2: info.Add(reader.Record(new PBPrivilege())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, entity_id);
        writer.Records(2, info);
        writer.Unknown(this);
    }
}

public partial class PBMsgPrivilegeCrossServerLineActiveRequest : WireRecord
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

public partial class PBMsgPrivilegeCrossServerLineActiveResponse : WireRecord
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

public enum PRIVILEGE_MOD_MSGID
{
    MSGID_PRIVILEGE_INFO_NOTIFY = 13893632,
    MSGID_PRIVILEGE_CHANGE_NOTIFY = 13893648,
    MSGID_PRIVILEGE_SETTING_REQUEST = 13893665,
    MSGID_PRIVILEGE_SETTING_RESPONSE = 13893666,
    MSGID_PRIVILEGE_SCENE_CHANGE_NOTIFY = 13893680,
    MSGID_PRIVILEGE_CROSS_SERVER_LINE_ACTIVE_REQUEST = 13893697,
    MSGID_PRIVILEGE_CROSS_SERVER_LINE_ACTIVE_RESPONSE = 13893698,
}

// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBMsgHonorInfoRequest : WireRecord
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

public partial class PBMsgHonorInfoResponse : WireRecord
{
    public PBRoleHonorInfo? info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: info = reader.Record(new PBRoleHonorInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, info);
        writer.Unknown(this);
    }
}

public partial class PBMsgHonorInfoUpdateNotify : WireRecord
{
    public PBRoleHonorInfo? info;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: info = reader.Record(new PBRoleHonorInfo()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, info);
        writer.Unknown(this);
    }
}

public partial class PBMsgHonorWearRequest : WireRecord
{
    public int uid;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: uid = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, uid);
        writer.Unknown(this);
    }
}

public partial class PBMsgHonorWearResponse : WireRecord
{
    public int return_code;
    public int uid;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: uid = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Int32(2, uid);
        writer.Unknown(this);
    }
}

public partial class PBMsgHonorUnloadRequest : WireRecord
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

public partial class PBMsgHonorUnloadResponse : WireRecord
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

public partial class PBMsgHonorRefreshNewRequest : WireRecord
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

public partial class PBMsgHonorRefreshNewResponse : WireRecord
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

public partial class PBMsgHonorPlayerInfoRequest : WireRecord
{
    public int target_role_id;
    public int target_gateway_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: target_role_id = reader.Int32(); break;
                case 2: target_gateway_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, target_role_id);
        writer.Int32(2, target_gateway_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHonorPlayerInfoResponse : WireRecord
{
    public int target_role_id;
    public PBRoleHonorInfo? honor_badge;
    public int target_gateway_id;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: target_role_id = reader.Int32(); break;
                case 2: honor_badge = reader.Record(new PBRoleHonorInfo()); break;
                case 3: target_gateway_id = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, target_role_id);
        writer.Record(2, honor_badge);
        writer.Int32(3, target_gateway_id);
        writer.Unknown(this);
    }
}

public partial class PBMsgHonorNewBadgeNotify : WireRecord
{
    public int uid;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: uid = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, uid);
        writer.Unknown(this);
    }
}

public partial class PBRoleHonorInfo : WireRecord
{
    public int wear_uid;
    public readonly List<PBHonorBadge> badge_info = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: wear_uid = reader.Int32(); break;
                case 2: badge_info.Add(reader.Record(new PBHonorBadge())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, wear_uid);
        writer.Records(2, badge_info);
        writer.Unknown(this);
    }
}

public partial class PBHonorBadge : WireRecord
{
    public int uid;
    public bool can_expire;
    public int expire_time;
    public bool acquired;
    public bool is_new;
    public int arg1;
    public int arg2;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: uid = reader.Int32(); break;
                case 2: can_expire = reader.Bool(); break;
                case 3: expire_time = reader.Int32(); break;
                case 4: acquired = reader.Bool(); break;
                case 5: is_new = reader.Bool(); break;
                case 6: arg1 = reader.Int32(); break;
                case 7: arg2 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, uid);
        writer.Bool(2, can_expire);
        writer.Int32(3, expire_time);
        writer.Bool(4, acquired);
        writer.Bool(5, is_new);
        writer.Int32(6, arg1);
        writer.Int32(7, arg2);
        writer.Unknown(this);
    }
}

public partial class PBRoleHonorBrief : WireRecord
{
    public int uid;
    public int expire_time;
    public int arg1;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: uid = reader.Int32(); break;
                case 2: expire_time = reader.Int32(); break;
                case 3: arg1 = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, uid);
        writer.Int32(2, expire_time);
        writer.Int32(3, arg1);
        writer.Unknown(this);
    }
}

public enum HONOR_MOD_MSGID
{
    MSGID_HONOR_INFO_REQUEST = 16842753,
    MSGID_HONOR_INFO_RESPONSE = 16842754,
    MSGID_HONOR_INFO_UPDATE_NOTIFY = 16842768,
    MSGID_HONOR_WEAR_REQUEST = 16842785,
    MSGID_HONOR_WEAR_RESPONSE = 16842786,
    MSGID_HONOR_UNLOAD_REQUEST = 16842801,
    MSGID_HONOR_UNLOAD_RESPONSE = 16842802,
    MSGID_HONOR_REFRESH_NEW_REQUEST = 16842817,
    MSGID_HONOR_REFRESH_NEW_RESPONSE = 16842818,
    MSGID_HONOR_PLAYER_INFO_REQUEST = 16842833,
    MSGID_HONOR_PLAYER_INFO_RESPONSE = 16842834,
    MSGID_HONOR_NEW_BADGE_NOTIFY = 16842848,
}

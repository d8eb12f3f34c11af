// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Client.Config;

public partial class ServerZoneList : WireRecord
{
    public string m_ServerListVersion = "";
    public string m_RandRecommendedCount = "";
    public string m_AllServerClosed = "";
    public string m_LoginAddr = "";
    public string m_CloudDataAddr = "";
    public List<ZoneInfo> m_ZoneList = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_ServerListVersion = reader.String(); break;
                case 2: m_RandRecommendedCount = reader.String(); break;
                case 3: m_AllServerClosed = reader.String(); break;
                case 4: m_LoginAddr = reader.String(); break;
                case 5: m_CloudDataAddr = reader.String(); break;
                case 6: m_ZoneList.Add(reader.Record(new ZoneInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_ServerListVersion);
        writer.String(2, m_RandRecommendedCount);
        writer.String(3, m_AllServerClosed);
        writer.String(4, m_LoginAddr);
        writer.String(5, m_CloudDataAddr);
        writer.Records(6, m_ZoneList);
        writer.Unknown(this);
    }
}

public partial class ZoneInfo : WireRecord
{
    public string m_ZoneID = "";
    public string m_ZoneName = "";
    public string m_ZoneType = "";
    public List<ServerInfo> m_ServerList = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_ZoneID = reader.String(); break;
                case 2: m_ZoneName = reader.String(); break;
                case 3: m_ZoneType = reader.String(); break;
                case 4: m_ServerList.Add(reader.Record(new ServerInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_ZoneID);
        writer.String(2, m_ZoneName);
        writer.String(3, m_ZoneType);
        writer.Records(4, m_ServerList);
        writer.Unknown(this);
    }
}

public partial class ServerInfo : WireRecord
{
    public string m_ServerID = "";
    public string m_GatewayID = "";
    public string m_ShardID = "";
    public string m_ServerState = "";
    public string m_ServerName = "";
    public string m_LoginAddr = "";
    public string m_NoticeUrl = "";
    public string m_GameID = "";
    public string m_ServerNew = "";
    public string m_ServerOpen = "";
    public bool m_MergeFlag;
    public string m_ServerType = "";
    public string m_ServerLoad = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_ServerID = reader.String(); break;
                case 2: m_GatewayID = reader.String(); break;
                case 3: m_ShardID = reader.String(); break;
                case 4: m_ServerState = reader.String(); break;
                case 5: m_ServerName = reader.String(); break;
                case 6: m_LoginAddr = reader.String(); break;
                case 7: m_NoticeUrl = reader.String(); break;
                case 8: m_GameID = reader.String(); break;
                case 9: m_ServerNew = reader.String(); break;
                case 10: m_ServerOpen = reader.String(); break;
                case 11: m_MergeFlag = reader.Bool(); break;
                case 12: m_ServerType = reader.String(); break;
                case 13: m_ServerLoad = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_ServerID);
        writer.String(2, m_GatewayID);
        writer.String(3, m_ShardID);
        writer.String(4, m_ServerState);
        writer.String(5, m_ServerName);
        writer.String(6, m_LoginAddr);
        writer.String(7, m_NoticeUrl);
        writer.String(8, m_GameID);
        writer.String(9, m_ServerNew);
        writer.String(10, m_ServerOpen);
        writer.Bool(11, m_MergeFlag);
        writer.String(12, m_ServerType);
        writer.String(13, m_ServerLoad);
        writer.Unknown(this);
    }
}

public partial class PlayerSrvInfos : WireRecord
{
    public int return_code;
    public readonly List<PlayerSrvRoleInfo> role_list = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: return_code = reader.Int32(); break;
                case 2: role_list.Add(reader.Record(new PlayerSrvRoleInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, return_code);
        writer.Records(2, role_list);
        writer.Unknown(this);
    }
}

public partial class PlayerSrvRoleInfo : WireRecord
{
    public int game_id;
    public int gateway_id;
    public int role_id;
    public string role_name = "";
    public int role_level;
    public int role_occup;
    public int login_time;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: game_id = reader.Int32(); break;
                case 2: gateway_id = reader.Int32(); break;
                case 3: role_id = reader.Int32(); break;
                case 4: role_name = reader.String(); break;
                case 5: role_level = reader.Int32(); break;
                case 6: role_occup = reader.Int32(); break;
                case 7: login_time = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, game_id);
        writer.Int32(2, gateway_id);
        writer.Int32(3, role_id);
        writer.String(4, role_name);
        writer.Int32(5, role_level);
        writer.Int32(6, role_occup);
        writer.Int32(7, login_time);
        writer.Unknown(this);
    }
}

public partial class Customer : WireRecord
{
    public int state;
    public string msg = "";
    public CustomerData? data;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: state = reader.Int32(); break;
                case 2: msg = reader.String(); break;
                case 3: data = reader.Record(data ?? new CustomerData()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, state);
        writer.String(2, msg);
        writer.Record(3, data);
        writer.Unknown(this);
    }
}

public partial class CustomerData : WireRecord
{
    public int userId;
    public int channelId;
    public string userLevel = "";
    public int statisMoney;
    public string lastOrderTime = "";
    public int lastOrderMoney;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: userId = reader.Int32(); break;
                case 2: channelId = reader.Int32(); break;
                case 3: userLevel = reader.String(); break;
                case 4: statisMoney = reader.Int32(); break;
                case 5: lastOrderTime = reader.String(); break;
                case 6: lastOrderMoney = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, userId);
        writer.Int32(2, channelId);
        writer.String(3, userLevel);
        writer.Int32(4, statisMoney);
        writer.String(5, lastOrderTime);
        writer.Int32(6, lastOrderMoney);
        writer.Unknown(this);
    }
}

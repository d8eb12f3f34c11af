// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgUpdateConfig : WireRecord
{
    public CfgVersionControl? version_control;
    public readonly List<CfgSpecialInfo> special_server = [];
    public readonly List<CfgPlatformInfo> platform = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: version_control = reader.Record(version_control ?? new CfgVersionControl()); break;
                case 2: special_server.Add(reader.Record(new CfgSpecialInfo())); break;
                case 3: platform.Add(reader.Record(new CfgPlatformInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Record(1, version_control);
        writer.Records(2, special_server);
        writer.Records(3, platform);
        writer.Unknown(this);
    }
}

public partial class CfgVersionControl : WireRecord
{
    public int latest_version;
    public readonly List<int> examine_version = [];
    public string res_url = "";
    public string standy_res_url = "";
    public int update_mode = 2;
    public int download_size_warn;
    public bool enable_mini;
    public bool close_mini;
    public readonly List<CfgVersionInfo> version = [];
    public int retry_times;
    public bool enable_update_app;
    public int real_latest_version;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: latest_version = reader.Int32(); break;
                case 2: reader.Int32s(examine_version); break;
                case 3: res_url = reader.String(); break;
                case 4: standy_res_url = reader.String(); break;
                case 5: update_mode = reader.Int32(); break;
                case 6: download_size_warn = reader.Int32(); break;
                case 7: enable_mini = reader.Bool(); break;
                case 8: close_mini = reader.Bool(); break;
                case 9: version.Add(reader.Record(new CfgVersionInfo())); break;
                case 10: retry_times = reader.Int32(); break;
                case 11: enable_update_app = reader.Bool(); break;
                case 12: real_latest_version = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, latest_version);
        writer.Int32s(2, examine_version);
        writer.String(3, res_url);
        writer.String(4, standy_res_url);
        writer.Int32(5, update_mode, 2);
        writer.Int32(6, download_size_warn);
        writer.Bool(7, enable_mini);
        writer.Bool(8, close_mini);
        writer.Records(9, version);
        writer.Int32(10, retry_times);
        writer.Bool(11, enable_update_app);
        writer.Int32(12, real_latest_version);
        writer.Unknown(this);
    }
}

public partial class CfgVersionInfo : WireRecord
{
    public int client_version;
    public int res_version;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: client_version = reader.Int32(); break;
                case 2: res_version = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, client_version);
        writer.Int32(2, res_version);
        writer.Unknown(this);
    }
}

public partial class CfgSpecialInfo : WireRecord
{
    public int gw_id;
    public int res_version;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: gw_id = reader.Int32(); break;
                case 2: res_version = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, gw_id);
        writer.Int32(2, res_version);
        writer.Unknown(this);
    }
}

public partial class CfgPlatformInfo : WireRecord
{
    public string key = "";
    public string notice_url = "";
    public readonly List<CfgChannelInfo> channel = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: key = reader.String(); break;
                case 2: notice_url = reader.String(); break;
                case 3: channel.Add(reader.Record(new CfgChannelInfo())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, key);
        writer.String(2, notice_url);
        writer.Records(3, channel);
        writer.Unknown(this);
    }
}

public partial class CfgChannelInfo : WireRecord
{
    public string key = "";
    public bool enable_update = true;
    public int client_version;
    public readonly List<int> examine_version = [];
    public int compatible_version;
    public int update_size;
    public bool copy_res;
    public string update_url = "";
    public string notice_url = "";
    public int latest_version;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: key = reader.String(); break;
                case 2: enable_update = reader.Bool(); break;
                case 3: client_version = reader.Int32(); break;
                case 4: reader.Int32s(examine_version); break;
                case 5: compatible_version = reader.Int32(); break;
                case 6: update_size = reader.Int32(); break;
                case 7: copy_res = reader.Bool(); break;
                case 8: update_url = reader.String(); break;
                case 9: notice_url = reader.String(); break;
                case 10: latest_version = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, key);
        writer.Bool(2, enable_update, true);
        writer.Int32(3, client_version);
        writer.Int32s(4, examine_version);
        writer.Int32(5, compatible_version);
        writer.Int32(6, update_size);
        writer.Bool(7, copy_res);
        writer.String(8, update_url);
        writer.String(9, notice_url);
        writer.Int32(10, latest_version);
        writer.Unknown(this);
    }
}

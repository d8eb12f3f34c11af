// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace PBProto;

public partial class PBRobotSendingRecord : WireRecord
{
    public readonly List<PBRobotSendingPacket> packet = [];

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: packet.Add(reader.Record(new PBRobotSendingPacket())); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, packet);
        writer.Unknown(this);
    }
}

public partial class PBRobotSendingPacket : WireRecord
{
    public float sending_time;
    public byte[]? sending_data;
    public int switch_scene_cnt;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: sending_time = reader.Float(); break;
                case 2: sending_data = reader.Bytes(); break;
                case 3: switch_scene_cnt = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, sending_time);
        writer.Bytes(2, sending_data);
        writer.Int32(3, switch_scene_cnt);
        writer.Unknown(this);
    }
}

public partial class PBRobotAccount : WireRecord
{
    public string account = "";
    public string password = "";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: account = reader.String(); break;
                case 2: password = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, account);
        writer.String(2, password);
        writer.Unknown(this);
    }
}

public partial class CfgRobotRecord : WireRecord
{
    public int record_id;
    public string record_file = "";
    public int face_id;
    public int gender;
    public int occu;
    public int style;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: record_id = reader.Int32(); break;
                case 2: record_file = reader.String(); break;
                case 3: face_id = reader.Int32(); break;
                case 4: gender = reader.Int32(); break;
                case 5: occu = reader.Int32(); break;
                case 6: style = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, record_id);
        writer.String(2, record_file);
        writer.Int32(3, face_id);
        writer.Int32(4, gender);
        writer.Int32(5, occu);
        writer.Int32(6, style);
        writer.Unknown(this);
    }
}

public partial class CfgRobotConfig : WireRecord
{
    public int count = 100;
    public int interval = 1000;
    public CfgRobotRecord? record;
    public string host = "";
    public int port;
    public string account = "";
    public string conf_path = "../../../conf";

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: count = reader.Int32(); break;
                case 2: interval = reader.Int32(); break;
                case 3: record = reader.Record(new CfgRobotRecord()); break;
                case 4: host = reader.String(); break;
                case 5: port = reader.Int32(); break;
                case 6: account = reader.String(); break;
                case 7: conf_path = reader.String(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, count, 100);
        writer.Int32(2, interval, 1000);
        writer.Record(3, record);
        writer.String(4, host);
        writer.Int32(5, port);
        writer.String(6, account);
        writer.String(7, conf_path, "../../../conf");
        writer.Unknown(this);
    }
}

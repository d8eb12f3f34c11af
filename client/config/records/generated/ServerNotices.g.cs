// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace GameClient;

public partial class ServerNotice : WireRecord
{
    public List<ServerNoticeMainTitle>? m_MainTitle;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: (m_MainTitle ??= []).Add(reader.Record(new ServerNoticeMainTitle())); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, m_MainTitle);
    }
}

public partial class ServerNoticeMainTitle : WireRecord
{
    public string? m_Id;
    public string? m_Name;
    public List<ServerNoticeTitle>? m_Title;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_Id = reader.String(); break;
                case 2: m_Name = reader.String(); break;
                case 3: (m_Title ??= []).Add(reader.Record(new ServerNoticeTitle())); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_Id, null);
        writer.String(2, m_Name, null);
        writer.Records(3, m_Title);
    }
}

public partial class ServerNoticeTitle : WireRecord
{
    public string? m_Id;
    public string? m_Name;
    public ServerNoticeContent? m_Content;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_Id = reader.String(); break;
                case 2: m_Name = reader.String(); break;
                case 3: m_Content = reader.Record(m_Content ?? new ServerNoticeContent()); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_Id, null);
        writer.String(2, m_Name, null);
        writer.Record(3, m_Content);
    }
}

public partial class ServerNoticeContent : WireRecord
{
    public List<ServerNoticeTextItem>? m_Item;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: (m_Item ??= []).Add(reader.Record(new ServerNoticeTextItem())); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Records(1, m_Item);
    }
}

public partial class ServerNoticeTextItem : WireRecord
{
    public string? m_Title;
    public string? m_Text;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: m_Title = reader.String(); break;
                case 2: m_Text = reader.String(); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.String(1, m_Title, null);
        writer.String(2, m_Text, null);
    }
}

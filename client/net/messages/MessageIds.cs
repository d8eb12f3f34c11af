using System.Globalization;
using Client.Config;

namespace Client.Net;

/// <summary>A message id with its name and, where the client itself uses the id, its message class.</summary>
public sealed record MessageId(int Id, string Name, string Kind, SchemaClass? Class);

/// <summary>Tells what a message id stands for. Read from the table of ids on first use.</summary>
public static class MessageIds
{
    private static readonly Lazy<Dictionary<int, MessageId>> s_Ids = new(Read);

    public static IReadOnlyCollection<MessageId> All => s_Ids.Value.Values;

    public static MessageId? Find(int id) => s_Ids.Value.GetValueOrDefault(id);

    private static Dictionary<int, MessageId> Read()
    {
        using var text = new StreamReader(typeof(MessageIds).Assembly.GetManifestResourceStream("message_ids.txt")!);
        var ids = new Dictionary<int, MessageId>();
        while (text.ReadLine() is { } line)
        {
            if (line.StartsWith('#'))
                continue;

            string[] columns = line.Split('\t');
            int id = int.Parse(columns[1], CultureInfo.InvariantCulture);
            ids.Add(id, new MessageId(id, columns[2], columns[3], columns.Length > 4 ? Schema.Shared.FindClass(columns[4]) : null));
        }

        return ids;
    }
}

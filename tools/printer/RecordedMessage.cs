using System.Globalization;
using Client.Net;

namespace Tools.Printer;

/// <summary>
/// A message that was sent or received. In a recording, each message has its own line: ">" for sent or "&lt;" for received, then the id and the body
/// in hexadecimal digits.
/// </summary>
public readonly record struct RecordedMessage(bool IsSent, int Id, byte[] Body)
{
    public static RecordedMessage Parse(string line)
    {
        string[] parts = line.Split(' ');
        if (parts is not [">" or "<", ['0', 'x', .. var id], var body])
            throw new FormatException($"No recorded message: {line}");
        return new RecordedMessage(parts[0] == ">", int.Parse(id, NumberStyles.HexNumber), Convert.FromHexString(body));
    }

    public override string ToString() => $"{(IsSent ? '>' : '<')} 0x{Id:x} {Convert.ToHexStringLower(Body)}";

    /// <summary>
    /// Returns the message in readable form. Messages that only scripts use have no class, so their values are shown with numbers instead of names.
    /// </summary>
    public string Print()
    {
        MessageId? id = MessageIds.Find(Id);
        return $"{(IsSent ? "sent" : "received")} 0x{Id:x} {id?.Name ?? "unknown"}\n{RecordPrinter.Print(id?.Class, Body)}";
    }
}

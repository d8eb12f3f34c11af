using System.Globalization;

namespace Client.Update;

/// <summary>Reads the numbers of the server list. A text that isn't a number counts as 0.</summary>
internal static class ServerNumber
{
    public static int Read(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return 0;
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
            return number;
        Log.Error($"\"{text}\" in the list of servers is no number");
        return 0;
    }
}

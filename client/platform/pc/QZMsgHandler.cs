/*
 * Splits each process argument at '&' and '=' and stores the values of known names in the
 * QZGameInfo singleton. PcEditions.Choose makes one object and drops it, since the result lives in
 * the singleton, which SDKInterfacePC reads at login and when reporting.
 */
namespace QZGameMsg;

/// <summary>Reads the launcher's login from the command line into <see cref="QZGameInfo"/>. The token never reaches the log.</summary>
public sealed class QZMsgHandler
{
    private const string TokenPiece = "token=";

    public QZMsgHandler() : this(Environment.GetCommandLineArgs()) { }

    public QZMsgHandler(string[] arguments)
    {
        // Only a piece with exactly one '=' is taken: "uid=7&adv=x" sets uid to 7 and ext to x,
        // while a bare path is passed over. A later piece overwrites an earlier one.
        foreach (string piece in arguments.SelectMany(argument => argument.Split('&')))
            if (piece.Split('=') is [var name, var value])
                Take(name, value);
        Log.Info($"命令行参数：{arguments.Length}, cmd:{string.Concat(arguments.Select(argument => " " + WithoutToken(argument)))}");
    }

    private static QZGameInfo Info => QZGameInfo.Instance;

    public void debug() => Log.Info($"命令行参数：uid:{Info.uid}, openid:{Info.openid}, token:, ext:{Info.ext}");

    private static void Take(string name, string value)
    {
        switch (name)
        {
            case "uid": Info.uid = value; break;
            case "openid": Info.openid = value; break;
            case "token": Info.token = value; break;
            case "adv": Info.ext = value; break;
        }
    }

    /// <summary>
    /// Keeps the name and blanks the value: "uid=7&amp;token=abc" is logged as "uid=7&amp;token=".
    /// </summary>
    private static string WithoutToken(string argument)
        => string.Join('&', argument.Split('&').Select(piece => piece.StartsWith(TokenPiece, StringComparison.Ordinal) ? TokenPiece : piece));
}

using Engine.Web;

namespace Watched;

/// <summary>
/// The first request of a process compiles much code. On a busy machine that alone can take longer than the updater gives a server,
/// so programs that look at something else make one beforehand.
/// </summary>
public static class FirstRequest
{
    private const double Patience = 300;

    public static void Make(string address) => WebRequest.Get(address, Patience).Send().WaitUntilDone();
}

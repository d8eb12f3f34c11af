using System.Net.NetworkInformation;

namespace Engine.Device;

/// <summary>Tells whether and how the computer is connected to a network. It can be queried in every frame and on any thread.</summary>
public static class Network
{
    private const long MillisecondsBetweenLooks = 2000;
    private static readonly Lock s_gate = new();
    private static long s_nextLook = long.MinValue;
    private static NetworkKind s_seen;

    /// <summary>When set, this is returned instead of the real state, to test the game without a network.</summary>
    public static NetworkKind? Pretended { get; set; }

    public static NetworkKind Kind
    {
        get
        {
            if (Pretended is { } pretended)
                return pretended;
            lock (s_gate)
            {
                if (Environment.TickCount64 >= s_nextLook)
                {
                    s_seen = Look();
                    s_nextLook = Environment.TickCount64 + MillisecondsBetweenLooks;
                }
                return s_seen;
            }
        }
    }

    private static NetworkKind Look()
    {
        try
        {
            var best = NetworkKind.None;
            foreach (NetworkInterface card in NetworkInterface.GetAllNetworkInterfaces())
            {
                if (card.NetworkInterfaceType == NetworkInterfaceType.Loopback || !IsUp(card))
                    continue;
                bool carrier = card.Name.StartsWith("ww", StringComparison.Ordinal) || card.NetworkInterfaceType == NetworkInterfaceType.Ppp;
                best = (NetworkKind)Math.Max((int)best, (int)(carrier ? NetworkKind.Carrier : NetworkKind.Local));
            }
            return best;
        }
        catch (NetworkInformationException e)
        {
            // If the system can't list its network devices, a connection is assumed.
            Log.Exception(e, "reading the network cards");
            return NetworkKind.Local;
        }
    }

    // Tunnels and some virtual devices never report that they are up. They count as connected when they have an address.
    private static bool IsUp(NetworkInterface card) =>
        card.OperationalStatus == OperationalStatus.Up
        || (card.OperationalStatus == OperationalStatus.Unknown && card.GetIPProperties().UnicastAddresses.Count > 0);
}

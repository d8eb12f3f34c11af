using System.Net.NetworkInformation;

namespace Engine.Device;

/// <summary>Tells whether and how the machine is connected. Cheap to ask every frame, from any thread.</summary>
public static class Network
{
    private const long MillisecondsBetweenLooks = 2000;
    private static readonly Lock s_gate = new();
    private static long s_nextLook = long.MinValue;
    private static NetworkKind s_seen;

    /// <summary>Answered in place of the truth while set, for trying out what the game does without a network.</summary>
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
            // A system that does not list its cards says nothing about whether they work.
            Log.Exception(e, "reading the network cards");
            return NetworkKind.Local;
        }
    }

    // Tunnels and some virtual cards never say "up"; an address of their own shows that they are in use.
    private static bool IsUp(NetworkInterface card) =>
        card.OperationalStatus == OperationalStatus.Up
        || (card.OperationalStatus == OperationalStatus.Unknown && card.GetIPProperties().UnicastAddresses.Count > 0);
}

using System.Net.NetworkInformation;

namespace Engine.Device;

/// <summary>Tells whether and how the computer is connected to a network. It can be queried in every frame and on any thread.</summary>
public static class Network
{
    private const int MillisecondsBetweenLooks = 2000;
    private const int LongestFirstLook = 500;

    // While a connection changes, the system may take seconds to list the network devices. No frame waits for that.
    private static volatile NetworkKind s_seen = FirstLook();
    private static readonly System.Threading.Timer s_looks = new(LookAgain, null, MillisecondsBetweenLooks, Timeout.Infinite);

    /// <summary>When set, this is returned instead of the real state, to test the game without a network.</summary>
    public static NetworkKind? Pretended { get; set; }

    /// <summary>The state some seconds ago at most, unless the system itself is slow to tell it.</summary>
    public static NetworkKind Kind => Pretended ?? s_seen;

    private static NetworkKind FirstLook()
    {
        // This runs while the class is being initialized, so the other thread may not use its static fields.
        var look = Task.Run(Look);
        return look.Wait(LongestFirstLook) ? look.Result : NetworkKind.Local;
    }

    private static void LookAgain(object? state)
    {
        s_seen = Look();
        s_looks.Change(MillisecondsBetweenLooks, Timeout.Infinite);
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
        catch (Exception e) when (e is NetworkInformationException or IOException)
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

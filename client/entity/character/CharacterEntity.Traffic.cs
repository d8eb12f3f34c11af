/*
 * Hands a character's traffic riding to one module that is created on demand. Starting a ride, or
 * giving inTraffic a value it does not have yet, creates it. Reads, stops and pauses never do:
 * without a module the flags read false, the camera offset reads 0 and the calls do nothing.
 */
namespace Client.Entity;

// Riding a traffic line. Few characters ever do: the module that knows how is made for the first ride.
public abstract partial class CharacterEntity
{
    public bool inTraffic
    {
        get => m_InTraffic;
        set
        {
            // Setting false on a character without a module matches the current value, so no
            // module is created for it.
            if (value != m_InTraffic)
                MadeTrafficModule.inTraffic = value;
        }
    }

    public bool m_InTraffic => m_TrafficModule is { inTraffic: true };

    public bool m_InTrafficPath => m_TrafficModule is { m_InTrafficPath: true };

    public float trafficCameraPivotOffsetY => m_TrafficModule?.trafficCameraPivotOffsetY ?? 0;

    private TrafficModule MadeTrafficModule => m_TrafficModule ??= new TrafficModule(this);

    public void StartTrafficMove(int traffic_id, bool backward, float staTime, int fly_point = 0, Action? eventHandler = null)
        => MadeTrafficModule.StartTrafficMove(traffic_id, backward, staTime);

    public void StopTrafficMove(int traffic_id, bool setPos) => m_TrafficModule?.StopTrafficMove(traffic_id, setPos);

    public void PauseTraffic(bool pause) => m_TrafficModule?.PauseTraffic(pause);

    public void RecoverTrafficByGuide() => m_TrafficModule?.RecoverTrafficByGuide();

    public void CheckTrafficAttachClientNpc() => m_TrafficModule?.CheckTrafficAttachClientNpc();
}

/*
 * Registers a behaviour through AddLuaBehaviour, which returns the existing id if it is already
 * listed and otherwise lets PidOnly choose how a slot is found. DestroyLuaBehaviour empties that
 * slot, and looking up the id then gives null until the slot is filled again. The state is static,
 * so all callers share one numbering.
 */
namespace Client.UI;

/// <summary>
/// The list of panels with scripts. A panel's id is its index in the list. Free ids are used again, or, if the configuration says so, stay reserved
/// for the panel's name.
/// </summary>
public sealed partial class PanelCoreManager
{
    private static readonly List<LuaBehaviour?> m_UIWindows = [];
    private static readonly Dictionary<string, int> m_UIPanelPids = [];
    /// <summary>
    /// Goes up when a slot is emptied and down when one is refilled. At 0, AddToFreeSlot appends
    /// without searching.
    /// </summary>
    private static int nullNumber;

    private static bool PidOnly => Configuration.pid_only;

    /// <summary>Returns the panel's id, or -1 if there is no behaviour.</summary>
    public static int AddLuaBehaviour(LuaBehaviour? behaviour)
    {
        if (behaviour == null)
            return -1;
        int present = m_UIWindows.IndexOf(behaviour);
        if (present >= 0)
            return present;
        return PidOnly ? AddUnderItsName(behaviour) : AddToFreeSlot(behaviour);
    }

    public static void DestroyLuaBehaviour(LuaBehaviour? behaviour)
    {
        int slot = behaviour == null ? -1 : m_UIWindows.IndexOf(behaviour);
        if (slot < 0)
            return;
        // The entry is set to null, not removed, because removal would shift later ids: id 2 would
        // become 1.
        m_UIWindows[slot] = null;
        if (!PidOnly)
            nullNumber++;
    }

    /// <summary>
    /// The cast turns -1 into 4294967295, so one comparison rejects negative and too large ids.
    /// </summary>
    public static LuaBehaviour? GetLuaBehaviourByID(int id) => (uint)id < (uint)m_UIWindows.Count ? m_UIWindows[id].OrNull() : null;

    public static LuaBehaviour? GetLuaBehaviourByName(string? panelName) =>
        string.IsNullOrEmpty(panelName) ? null : m_UIWindows.Find(window => window.IsAlive() && window.Owner.Name == panelName);

    private static int AddUnderItsName(LuaBehaviour behaviour)
    {
        string name = behaviour.Owner.Name;
        if (m_UIPanelPids.TryGetValue(name, out int id))
        {
            if ((uint)id < (uint)m_UIWindows.Count && !m_UIWindows[id].IsAlive())
            {
                m_UIWindows[id] = behaviour;
                return id;
            }
            Log.Warning($"AddLuaBehaviour:{name} error pid:{id}  m_UIWindows.Count:{m_UIWindows.Count}");
        }
        // Reached for a new name, or when the name's slot is still occupied. The name then points
        // to the new id.
        return m_UIPanelPids[name] = Append(behaviour);
    }

    private static int AddToFreeSlot(LuaBehaviour behaviour)
    {
        int free = nullNumber > 0 ? m_UIWindows.FindIndex(window => !window.IsAlive()) : -1;
        if (free < 0)
            return Append(behaviour);
        nullNumber--;
        m_UIWindows[free] = behaviour;
        return free;
    }

    private static int Append(LuaBehaviour behaviour)
    {
        m_UIWindows.Add(behaviour);
        return m_UIWindows.Count - 1;
    }
}

using System.Numerics;
using Engine.Device;

namespace Client.Presentation;

/// <summary>
/// One of the camera's named states, with field of view, distance and angles. The distance that the player has chosen in it is saved in the preferences.
/// </summary>
[Authored]
public sealed class CameraStateInfo
{
    public static string ViewDisPrefsName = "ZK.T9.CameraViewDis";

    public string m_Name = "";
    public float m_FieldOfView;
    public float m_Distance = 10;
    public float m_MinDis = 3.7f;
    public float m_MaxDis = 15;

    /// <summary>The pitch.</summary>
    public float angle_x = 60;

    /// <summary>The yaw.</summary>
    public float angle_y = 45;

    public Vector3 targetPosOffset;

    /// <summary>True when the offset is in the local space of the pivot's parent, false for world space.</summary>
    public bool local;

    /// <summary>The longest time in seconds for a tween to this state; 0 for that of <see cref="CameraParameters"/>.</summary>
    public float smooth_time_max;

    private bool m_HasSetReallyViewDis;
    private float m_ReallyViewDistance;

    public CameraStateInfo() { }

    public CameraStateInfo(string name) => m_Name = name;

    public float viewDistance
    {
        get
        {
            if (!m_HasSetReallyViewDis)
                (m_ReallyViewDistance, m_HasSetReallyViewDis) = (StoredDistance() ?? m_Distance, true);
            return m_ReallyViewDistance;
        }
        set
        {
            if (!float.IsFinite(value) || m_HasSetReallyViewDis && value == m_ReallyViewDistance)
                return;
            (m_ReallyViewDistance, m_HasSetReallyViewDis) = (value, true);
            Preferences.Write(PreferenceKey, value);
        }
    }

    /// <summary>
    /// The distance saved in the preferences, or null if there is none. It is clamped to the limits, because they may have changed
    /// since, and somebody may have edited the file.
    /// </summary>
    private float? StoredDistance()
    {
        float stored = Preferences.ReadFloat(PreferenceKey, float.NaN);
        return float.IsFinite(stored) ? CameraStateExtensions.Hold(stored, m_MinDis, m_MaxDis) : null;
    }

    private string PreferenceKey => $"{ViewDisPrefsName}.{m_Name}";
}

/*
 * Holds a trigger area's shape, none by default, with its radii, length and width, and a count
 * shared by all triggers.
 */
namespace Client.Scene;

/// <summary>Places that set something off.</summary>
[Pending("scene")]
public sealed partial class DynamicTrigger : Component
{
    public enum ETriggerType { ETrigger_None, ETrigger_Circle, ETrigger_Sector, ETrigger_Rect }

    public static int s_DynamicTriggerCount;

    public ETriggerType m_TriggerType;

    public float m_InnerRadius, m_OuterRadius, m_Length, m_Width;
}

namespace Client.Actor;

/// <summary>The mount that a character rides.</summary>
[Pending("actor/appearance")]
public partial class MountModule
{
    public bool m_IsRide;

    public CharacterInstance? m_MountInstance;
}

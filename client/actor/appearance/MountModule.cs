namespace Client.Actor;

/// <summary>The mount of a character.</summary>
[Pending("actor/appearance")]
public partial class MountModule
{
    public CharacterInstance? m_MountInstance;
}

namespace Client.Actor;

/// <summary>Names the bones that a part's mesh hangs on, in the mesh's order, so that it fits every skeleton with such bones.</summary>
public sealed class BoneInfo : Component
{
    [Authored] public string[] m_BoneNames = [];
    [Authored] public string m_RootBone = "";
}

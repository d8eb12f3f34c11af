namespace Client.Actor;

/// <summary>The named bones of a model.</summary>
[Pending("actor")]
public static partial class CharacterBoneInfo
{
    public static int s_AutoCreateBone1;
}

namespace Client.Actor;

/// <summary>Whether hair and clothes swing by themselves on this device. Set by its grade.</summary>
public static class MotionBones
{
    /// <summary>Counts for the models that are built from now on.</summary>
    public static bool s_EnableAll = true;

    /// <summary>Asked when the meshes of a player's fashions are chosen.</summary>
    public static bool s_EnablePlayer = true;
}

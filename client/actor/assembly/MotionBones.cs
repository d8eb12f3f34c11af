namespace Client.Actor;

/// <summary>Whether hair and clothes of models swing by themselves.</summary>
[Pending("actor")]
public static partial class MotionBones
{
    public static bool s_EnableAll = true;
    public static bool s_EnablePlayer = true;
}

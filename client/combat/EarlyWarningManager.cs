namespace Client.Combat;

/// <summary>The marks on the ground where a skill will strike.</summary>
[Pending("combat")]
public sealed partial class EarlyWarningManager : Singleton<EarlyWarningManager>
{
    public void RemoveEarlyWarning(int entityId) { }
}

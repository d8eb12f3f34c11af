/*
 * Marks itself as initialised in OnInit, and answers for every entity id that it is not selected.
 */
namespace Client.Homeland;

/// <summary>Places buildings in the homeland.</summary>
[Pending("homeland")]
public sealed partial class HomelandBuildModeManager : BaseSingle<HomelandBuildModeManager>
{
    public override void OnInit() => isInited = true;

    public bool IsLogicSelected(int entityId) => false;
}

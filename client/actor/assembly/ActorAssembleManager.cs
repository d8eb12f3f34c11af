namespace Client.Actor;

/// <summary>Assembles models from their parts, a few at a time.</summary>
[Pending("actor")]
public sealed partial class ActorAssembleManager : BaseSingle<ActorAssembleManager>
{
    public static float s_check_assemble_interval;

    public override void OnInit() => isInited = true;
}

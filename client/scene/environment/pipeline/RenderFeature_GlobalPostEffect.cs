/*
 * AddPasses queues the pass only while at least one of the two chosen materials is alive. Execute
 * then draws the camera's picture to a temporary target with the first and back with the second.
 */
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Changes the picture with two materials: its own, or those that a cutscene has set for all cameras.</summary>
public sealed class RenderFeature_GlobalPostEffect : RenderFeature
{
    public static Material? s_Material;
    public static Material? s_Material2;
    public static int s_DownSamples;

    [Authored] public RenderMoment renderPassEvent = RenderMoment.AfterTransparents;
    [Authored] public bool _UseGlobalParam;
    [Authored] public Material? _Material;
    [Authored] public Material? _Material2;
    [Authored] public int downSample = 2;

    private ActionPass m_ScriptablePass = null!;

    /// <summary>
    /// Evaluated at each use, so a change to the static fields takes effect without calling Create
    /// again. The shared halvings start at 0, the feature's own at 2.
    /// </summary>
    private (Material? First, Material? Second, int Halvings) Effect
        => _UseGlobalParam ? (s_Material, s_Material2, s_DownSamples) : (_Material, _Material2, downSample);

    public override void Create() => m_ScriptablePass = new ActionPass(renderPassEvent, Execute);

    public override void AddPasses(RenderContext context)
    {
        if (Effect.First.IsAlive() || Effect.Second.IsAlive())
            context.Add(m_ScriptablePass);
    }

    private void Execute(RenderContext context) => ActionPass.Filter(context, context.GetTemporary(Effect.Halvings), Effect.First, Effect.Second);
}

/*
 * Gives the post effect one or two materials through static fields of
 * RenderFeature_GlobalPostEffect. A clip's Enter calls Refresh, which sets copies of the clip's
 * materials there, and no Leave takes them away. On destruction the clips kill their tweens, and
 * the mixer empties the fields and destroys the copies.
 */
using Engine.Animation;
using Engine.Rendering;
using Zk.ShaderUtils;

namespace Client.Cinema;

/// <summary>Draws the whole picture through the materials of its clips.</summary>
public sealed class ZkGlobalEffectTrack(string name = "") : TimelineTrack(name)
{
    public override bool Accepts(TimelineClipAsset asset) => asset is ZkGlobalEffectPlayableAsset;

    public override TimelineNode CreateTrackMixer(TimelineGraph graph, SceneObject owner, int inputCount)
        => graph.Add(new ZkGlobalEffectBehaviour(), inputCount);
}

public sealed class ZkGlobalEffectBehaviour : TimelineBehaviour
{
    protected override void OnDestroyed()
    {
        (RenderFeature_GlobalPostEffect.s_Material, RenderFeature_GlobalPostEffect.s_Material2) = (null, null);
        // The static fields are emptied first, so that they never hold a destroyed copy.
        ZkGlobalEffectPlayableAsset.ClearUsedMaterial();
    }
}

/// <summary>Sets the post effect, which stays until the next clip or the timeline's end. Clips with the same material work on one copy of it.</summary>
public sealed class ZkGlobalEffectPlayableAsset(string name = "") : TimelineClipAsset(name)
{
    /// <summary>
    /// Leads from a source material to its copy, and is shared by the clips of all such tracks
    /// until ClearUsedMaterial runs.
    /// </summary>
    private static readonly Dictionary<Material, Material> s_UseMats = [];

    [Authored] public int downSample = 1;
    [Authored] public Material? mat, mat2;
    [Authored] public List<ShaderPropertyInfo> shaderPropertyInfos = [], shaderPropertyInfos2 = [];

    /// <summary>
    /// Handed to Replace for both materials, and emptied by Clear when the playable is destroyed.
    /// </summary>
    private readonly List<Tween> m_TweenerList = [];

    public override double Duration => 0.5;

    public override TimelineNode CreateNode(TimelineGraph graph, SceneObject owner) => graph.Add(new ZkGlobalEffectPlayable(this));

    /// <summary>
    /// Makes the copy at the first request, so that the source keeps its values. A second clip with
    /// that material gets the same copy, with whatever the first one set on it.
    /// </summary>
    public static Material? GetUsedMaterial(Material? mat) => !mat.IsAlive() ? null : s_UseMats.GetValueOrDefault(mat) ?? (s_UseMats[mat] = mat.Copy());

    public static void ClearUsedMaterial()
    {
        foreach (var copy in s_UseMats.Values)
            copy.Destroy();
        s_UseMats.Clear();
    }

    /// <summary>
    /// A slot without a material is set to null, which removes what an earlier clip put there.
    /// </summary>
    public void Refresh()
    {
        RenderFeature_GlobalPostEffect.s_Material = Prepare(mat, shaderPropertyInfos);
        RenderFeature_GlobalPostEffect.s_Material2 = Prepare(mat2, shaderPropertyInfos2);
        RenderFeature_GlobalPostEffect.s_DownSamples = downSample;
    }

    private Material? Prepare(Material? source, List<ShaderPropertyInfo> properties)
    {
        var copy = GetUsedMaterial(source);
        if (copy != null)
            ShaderPropertyInfo.Replace(copy, copy.Shader, properties, m_TweenerList);
        return copy;
    }

    public void Clear()
    {
        m_TweenerList.ForEach(static tween => tween.Kill());
        m_TweenerList.Clear();
    }
}

public sealed class ZkGlobalEffectPlayable(ZkGlobalEffectPlayableAsset asset) : TriggeredPlayable
{
    protected override void Enter(object? playerData) => asset.Refresh();

    protected override void OnDestroyed() => asset.Clear();
}

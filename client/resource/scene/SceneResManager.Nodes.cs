using Engine.Audio;
using Engine.Rendering;

namespace Solen.Common.Resource;

// The objects of the scene: their quality level, their sounds, and the objects that are hidden by the scene's row.
public sealed partial class SceneResManager
{
    public const string s_DynamicTag = "Dynamic_Obj";
    public const int s_CombineVertexCount = 1024;
    private const string MovingGroundTag = "MobileGround";

    public static EDeviceLevel s_QualityLevel = EDeviceLevel.Gao;

    private NodeLevelInfo? m_NodeLevelInfo;

    /// <summary>The sounds that belong to the scene, with their original volumes.</summary>
    private readonly List<(AudioSource Source, float Volume)> m_AudioSourceList = [];

    /// <summary>The root of the current scene.</summary>
    public NodeLevelInfo? NodeLevelInfo => m_NodeLevelInfo.OrNull();

    /// <summary>Takes over the root of a scene that was just loaded.</summary>
    public void HandleLoadRes()
    {
        if (SceneObject.Find(ResourceConst.SceneInfo_Root) is not { } root)
            return;
        FollowVolume(root);

        m_NodeLevelInfo = root.GetComponent<NodeLevelInfo>();
        if (m_NodeLevelInfo == null)
            return;
        m_NodeLevelInfo.SetSceneQualityLevel(s_QualityLevel);
        m_NodeLevelInfo.StartDynamicLoadNode(enable_fx: true);
    }

    public void SetSceneQuality(EDeviceLevel qualityType)
    {
        if (qualityType == s_QualityLevel)
            return;
        s_QualityLevel = qualityType;
        NodeLevelInfo?.SetSceneQualityLevel(qualityType);
    }

    /// <summary>Makes the sounds below a scene's root follow the volume of all sounds, including those of objects that are shown later.</summary>
    internal void FollowVolume(SceneObject root)
    {
        m_AudioSourceList.RemoveAll(static sound => !sound.Source.IsAlive());
        foreach (var source in root.GetComponentsInChildren<AudioSource>(includeInactive: true))
            m_AudioSourceList.Add((source, source.Volume));
        OnMusicVolumeChange(SoundManager.GetInstance().HeardSoundVolume);
    }

    public void OnMusicVolumeChange(float volume)
    {
        foreach (var (source, authored) in m_AudioSourceList)
            if (source.IsAlive())
                source.Volume = authored * volume;
    }

    /// <summary>Switches objects below the root, by their paths.</summary>
    public void DisableObjs(IReadOnlyList<string>? paths, bool disable)
    {
        foreach (string path in paths ?? [])
            FindBelowRoot(path)?.SetActive(!disable);
    }

    /// <summary>Combines the small static objects of the scene that share a material, so that they are drawn together.</summary>
    public void CombineMesh()
    {
        if (NodeLevelInfo is { } root)
            StaticBatch.Combine(root.Owner.GetComponentsInChildren<MeshRenderer>().Where(IsSmallAndStatic), root.Owner);
    }

    private static bool IsSmallAndStatic(MeshRenderer renderer)
        => renderer is { IsStatic: true, MaterialCount: 1, Owner.Tag: not (s_DynamicTag or MovingGroundTag) } && (renderer.Mesh?.VertexCount ?? 0) <= s_CombineVertexCount;

    private SceneObject? FindBelowRoot(string path) => NodeLevelInfo?.Transform.Find(path)?.Owner;
}
